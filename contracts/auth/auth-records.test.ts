import { ZonedDateTime } from '@js-joda/core';
import { describe, expect, it } from 'vitest';
import { type Class, requestPath, validateRecord } from '../core';
import * as Auth from '.';

const id = '0b9d5c1e-6f3a-4d27-9c58-2f1e7a6b8c90';
const assignment = { appId: id, roleId: id, scopeId: id, identifier: '', identifierType: 'zib-user-id' };
const without = (...names: string[]) =>
  Object.fromEntries(Object.entries(assignment).filter(([name]) => !names.includes(name)));

const failedPaths = async (type: Class, plain: object) => {
  const failures = await validateRecord(Object.assign(new type(), plain));
  return [...new Set(failures.map(({ path }) => path))];
};

const guestRequest = { email: 'mei@example.com', transactionId: 't', otp: '123456' };

it.each<[string, Class, object, string[]]>([
  ['a one-time password of six', Auth.CompleteGuestLoginRequestBodyApiDomain, guestRequest, []],
  ['one of seven', Auth.CompleteGuestLoginRequestBodyApiDomain, { ...guestRequest, otp: '1234567' }, ['otp']],
  ['an enhanced login of no kind', Auth.CompleteGuestEnhancedLoginRequestBodyApiDomain, guestRequest, ['type']],
  ['an answer without options', Auth.CompleteGuestLoginResponseDataApiDomain, { authenticated: false }, []],
  ['a bad answer', Auth.CompleteGuestLoginResponseDataApiDomain, { attempts: 7 }, ['authenticated', 'attempts']],
  ['a logout of nobody', Auth.SystemLogoutRequestBodyApiDomain, {}, []],
  ['a logout by number', Auth.SystemLogoutRequestBodyApiDomain, { jwdxqbs: ['', 1], qelUserIds: [''] }, ['jwdxqbs']],
  ['a link without action', Auth.GenerateDynamicLinkRequestApiDomain, { fallbackUrl: 'x' }, ['action', 'fallbackUrl']],
  ['an empty user-role query', Auth.GetUserRoleRequestQueryApiDomain, {}, []],
  ['a single identifier', Auth.GetUserRoleRequestQueryApiDomain, { identifiers: 'a' }, []],
  ['a number among identifiers', Auth.GetUserRoleRequestQueryApiDomain, { identifiers: ['a', 1] }, ['identifiers']],
])('checks %s', async (_name, type, plain, paths) => {
  expect(await failedPaths(type, plain)).toEqual(paths);
});

describe('saving user roles', () => {
  it.each([
    ['a batch, its elements unchecked', { userRoles: [assignment, { roleId: 'none' }] }, []],
    ['an empty batch', { userRoles: [] }, []],
    ['a batch with a wrong single field', { userRoles: [], appId: 'none' }, ['appId']],
    ['one assignment', { userRoles: null, ...assignment }, []],
    ['an incomplete assignment', without('scopeId', 'identifier'), ['scopeId', 'identifier']],
    ['a wrong kind of identifier', { ...assignment, identifierType: 'ZIB_USER' }, ['identifierType']],
  ])('checks %s', async (_name, plain, paths) => {
    expect(await failedPaths(Auth.SaveUserRoleRequestDataApiDomain, plain)).toEqual(paths);
  });

  it('says what a body without batch and assignment lacks', async () => {
    const [failure] = await validateRecord(new Auth.SaveUserRoleRequestDataApiDomain());
    expect(failure?.message).toMatch(/^Either `userRoles` or /);
  });
});

it('converts the records inside a stored user role, and back', () => {
  const {
    transformGetUserRoleResponseDataApiDtotoToDomain: read,
    transformGetUserRoleResponseDataApiDomainToDto: write,
  } = Auth.GetUserRole.Transformers;
  const times = { createdAt: '2023-05-01T10:00+08:00[Etc/GMT-8]', updatedAt: '2023-05-02T10:00+08:00[Etc/GMT-8]' };
  const entity = { id, name: 'clinic-desk', description: '', ...times };
  const scope = { ...entity, appId: id };
  const wire = { userRoles: [{ id, app: entity, role: scope, scope, ...times }], size: 1, offset: 0, totalRows: 1 };
  const { data } = read({ data: wire });
  expect(data.userRoles[0]?.scope).toBeInstanceOf(Auth.ScopeData);
  expect(data.userRoles[0]?.app.createdAt).toBeInstanceOf(ZonedDateTime);
  expect(write(data)).toEqual(wire);
});

it.each(['ab', 'a1', 'a-_-b'])('takes the name %s', (name) => expect(name).toMatch(Auth.AuthRoleEntityNameRegex));
it.each(['a', '1a', '_a', 'a-', 'a b', 'a.b', 'aéb', 'ab\n'])('refuses the name %j', (name) =>
  expect(name).not.toMatch(Auth.AuthRoleEntityNameRegex),
);

it('keeps an id within its part of the path', () => {
  expect(requestPath(Auth.GetScope, id)).toBe(`auth-forwarder/api/auth-roles/applications/${id}/scopes`);
  expect(requestPath(Auth.SaveRole, '../x')).toBe('auth-forwarder/api/auth-roles/applications/..%2Fx/roles');
});

describe('the headers of a user', () => {
  it.each([
    [{ 'qel-user-auth-level': '2', 'qel-user-platform': 'mobile' }, 2, 'MOBILE'],
    [{ 'qel-user-auth-level': 'L2', 'qel-user-platform': 'phone' }, undefined, undefined],
    [{ 'qel-user-auth-level': '' }, undefined, undefined],
    [{ 'Qel-User-Auth-Level': '2' }, undefined, undefined],
  ])('are read leniently: %o', (headers, level, platform) => {
    const user = Auth.QELUserAuthHeaders.from(headers);
    expect(user['qel-user-auth-level']).toBe(level);
    expect(user['qel-user-platform']).toBe(platform);
  });
});
