import { beforeEach, describe, expect, it } from 'vitest';
import { clearAll, get, getCookie, remove, removeSessionCookies, set } from './cookies';

const inAYear = new Date(Date.now() + 365 * 86_400_000).toISOString();

beforeEach(clearAll);

describe.each([
  ["the page's own host", 'localhost', 'localhost:3000'],
  ['another host', '.login.example', 'www.login.example'],
])('cookies of %s', (_, domain, reader) => {
  it('are found by name, with their expiry', async () => {
    await set({ domain, name: 'QELToken', value: 'a=b==', expires: inAYear });
    await set({ domain, name: 'other', value: '1' });
    expect(await get(reader)).toEqual({ QELToken: 'a=b==', other: '1' });
    expect(await getCookie(reader, 'QELToken')).toMatchObject({ value: 'a=b==', expires: inAYear });
    expect(await getCookie(reader, 'missing')).toBeUndefined();
  });

  it('end with the session unless they have an expiry, and can be removed', async () => {
    await set({ domain, name: 'lasting', value: '1', expires: inAYear });
    await set({ domain, name: 'session', value: '1' });
    await removeSessionCookies();
    expect(await get(reader)).toEqual({ lasting: '1' });
    await remove(reader, 'lasting');
    expect(await get(reader)).toEqual({});
  });

  it('are not returned after their expiry', async () => {
    await set({ domain, name: 'old', value: '1', expires: '2020-01-01T00:00:00.000Z' });
    expect(await get(reader)).toEqual({});
  });
});

it('keeps the domains apart, even if one name ends with the other', async () => {
  await set({ domain: 'login.example', name: 'session', value: '1' });
  await set({ domain: 'localhost', name: 'QELToken', value: '1' });
  expect(await get('evillogin.example')).toEqual({});
  expect(await get('example')).toEqual({});
  expect(await get('login.example')).toEqual({ session: '1' });
  expect(await get('localhost')).toEqual({ QELToken: '1' });
});

it('rejects a value that would add attributes', async () => {
  await expect(set({ domain: 'localhost', name: 'a', value: '1; Domain=example' })).rejects.toThrow('Not a valid');
});
