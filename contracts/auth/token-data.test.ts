import { describe, expect, it } from 'vitest';
import { sampleJwdxqb } from '../core';
import { CheckToken, CheckTokenUnified, GuestAuthState, QELGuestTokenData, QELUserTokenData, ZibAadAuthState } from '.';

const user = {
  ktwx: sampleJwdxqb(),
  qelUserId: 'u'.repeat(512),
  platform: 'MOBILE',
  uniqueDeviceId: 'device',
} as const;
const guest = { email: 'mei@example.com', qelUserId: 'guest' };

describe('token data', () => {
  it('contains only declared members, and the current time by default', async () => {
    const before = Date.now();
    const made = await QELUserTokenData.create({ ...user, timestamp: 0, ...{ extra: 1 } });
    expect(made.timestamp).toBeGreaterThanOrEqual(before);
    expect(made).not.toHaveProperty('extra');
    await expect(QELUserTokenData.create({ ...user, timestamp: 5 })).resolves.toMatchObject({ timestamp: 5 });
    await expect(QELGuestTokenData.create({ ...guest, timestamp: 5 })).resolves.toEqual({ ...guest, timestamp: 5 });
  });

  it.each([
    ['ktwx', { ktwx: 'S0000000X' }],
    ['qelUserId', { qelUserId: 'u'.repeat(513) }],
    ['platform', { platform: 'mobile' }],
    ['userRole', { userRole: '' }],
    ['qkr', { qkr: '' }],
  ])('is rejected with an invalid %s', async (path, fault: object) => {
    await expect(QELUserTokenData.create(Object.assign({ ...user }, fault))).rejects.toMatchObject([{ path }]);
  });

  it('of a guest is rejected with an invalid e-mail address', async () => {
    await expect(QELGuestTokenData.create({ ...guest, email: 'mei' })).rejects.toMatchObject([{ path: 'email' }]);
  });
});

describe('token checks', () => {
  it('read responses of versions 1 and 2', () => {
    const read = CheckToken.Transformers.transformCheckTokenResponseApiDtoToDomain;
    expect(read({ data: { authLevel: 1 } }).data).toMatchObject({ authLevel: 1, tokenData: undefined });
    const { data } = read({ data: { authLevel: 2, tokenData: { ktwx: 'unchecked' } } });
    expect(data.tokenData).toBeInstanceOf(QELUserTokenData);
    expect(data.tokenData?.ktwx).toBe('unchecked');
  });

  it('read one state for each kind of login', () => {
    const read = CheckTokenUnified.Transformers.transformCheckTokenUnifiedResponseApiDtoToDomain;
    const { data } = read({ data: { guest: { level: 1 } } });
    expect(data.guest).toBeInstanceOf(GuestAuthState);
    expect(data.guest).toEqual({ authType: 'GUEST', level: 1 });
    expect(data.auvent).toBeUndefined();
    expect(new ZibAadAuthState({ authType: 'GUEST' }).authType).toBe('ZIBAAD');
  });
});
