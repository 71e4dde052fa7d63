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
  ['a one-time password with six digits', Auth.CompleteGuestLoginRequestBodyApiDomain, guestRequest, []],
  [
    'a one-time password with seven digits',
    Auth.CompleteGuestLoginRequestBodyApiDomain,
    { ...guestRequest, otp: '1234567' },
    ['otp'],
  ],
  ['an enhanced login without a type', Auth.CompleteGuestEnhancedLoginRequestBodyApiDomain, guestRequest, ['type']],
  ['a response without optional fields', Auth.CompleteGuestLoginResponseDataApiDomain, { authenticated: false }, []],
  [
    'a response with invalid fields',
    Auth.CompleteGuestLoginResponseDataApiDomain,
    { attempts: 7 },
    ['authenticated', 'attempts'],
  ],
  ['a logout without users', Auth.SystemLogoutRequestBodyApiDomain, {}, []],
  [
    'a logout with invalid identity numbers',
    Auth.SystemLogoutRequestBodyApiDomain,
    { jwdxqbs: ['', 1], qelUserIds: [''] },
    ['jwdxqbs'],
  ],
  [
    'a link without an action',
    Auth.GenerateDynamicLinkRequestApiDomain,
    { fallbackUrl: 'x' },
    ['action', 'fallbackUrl'],
  ],
  ['an empty user-role query', Auth.GetUserRoleRequestQueryApiDomain, {}, []],
  ['a single identifier', Auth.GetUserRoleRequestQueryApiDomain, { identifiers: 'a' }, []],
  ['a number among the identifiers', Auth.GetUserRoleRequestQueryApiDomain, { identifiers: ['a', 1] }, ['identifiers']],
])('validates %s', async (_name, type, plain, paths) => {
  expect(await failedPaths(type, plain)).toEqual(paths);
});

describe('saving user roles', () => {
  it.each([
    ['a batch, without checking its elements', { userRoles: [assignment, { roleId: 'none' }] }, []],
    ['an empty batch', { userRoles: [] }, []],
    ['a batch with an invalid app id', { userRoles: [], appId: 'none' }, ['appId']],
    ['one assignment', { userRoles: null, ...assignment }, []],
    ['an incomplete assignment', without('scopeId', 'identifier'), ['scopeId', 'identifier']],
    ['an unknown identifier type', { ...assignment, identifierType: 'ZIB_USER' }, ['identifierType']],
  ])('validates %s', async (_name, plain, paths) => {
    expect(await failedPaths(Auth.SaveUserRoleRequestDataApiDomain, plain)).toEqual(paths);
  });

  it('explains what an empty body lacks', async () => {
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

it.each(['ab', 'a1', 'a-_-b'])('accepts the name %s', (name) => expect(name).toMatch(Auth.AuthRoleEntityNameRegex));
it.each(['a', '1a', '_a', 'a-', 'a b', 'a.b', 'aéb', 'ab\n'])('rejects the name %j', (name) =>
  expect(name).not.toMatch(Auth.AuthRoleEntityNameRegex),
);

it('encodes ids in paths', () => {
  expect(requestPath(Auth.GetScope, id)).toBe(`auth-forwarder/api/auth-roles/applications/${id}/scopes`);
  expect(requestPath(Auth.SaveRole, '../x')).toBe('auth-forwarder/api/auth-roles/applications/..%2Fx/roles');
});

describe('the headers of a user', () => {
  it.each([
    [{ 'qel-user-auth-level': '2', 'qel-user-platform': 'mobile' }, 2, 'MOBILE'],
    [{ 'qel-user-auth-level': 'L2', 'qel-user-platform': 'phone' }, undefined, undefined],
    [{ 'qel-user-auth-level': '' }, undefined, undefined],
    [{ 'Qel-User-Auth-Level': '2' }, undefined, undefined],
  ])('ignore invalid values: %o', (headers, level, platform) => {
    const user = Auth.QELUserAuthHeaders.from(headers);
    expect(user['qel-user-auth-level']).toBe(level);
    expect(user['qel-user-platform']).toBe(platform);
  });
});
