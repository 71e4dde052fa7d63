import { expect, it } from 'vitest';
import { createBackend } from '../backend';

const linkIn = (page: string, label: string) =>
  new RegExp(`href="([^"]+)">${label}<`).exec(page)?.[1]?.replaceAll('&#38;', '&') ?? '';

it('takes a person through login, time-out and logout', async () => {
  const { app } = createBackend();
  const get = async (path: string, token = '') =>
    app.request(path, { headers: { authorization: `QELToken ${token}` } });
  const post = async (path: string, body: object, token = '') =>
    app.request(path, {
      method: 'POST',
      body: JSON.stringify(body),
      headers: { authorization: `QELToken ${token}`, 'content-type': 'application/json' },
    });
  const levelOf = async (token: string) =>
    (await (await get('/auth-forwarder/api/auth-user/check-token/v3', token)).json()).data.authLevel;

  const loginPage = (await get('/login/api/v1/consent/?device=d')).headers.get('location') ?? '';
  const state = new URL(loginPage, 'http://localhost').searchParams.get('state');
  const consent = await (await get(`/identity/consent?state=${state}&person=parent`)).text();
  // The app's login modal recognises a cancelled login by the address, the web view by the page's message.
  const cancelled = linkIn(consent, 'Cancel');
  expect(cancelled).toContain('error=access_denied');
  expect(await (await get(cancelled)).text()).toContain("toApp('dismissWebview')");
  const authCode = new URL(linkIn(consent, 'Agree'), 'http://localhost').searchParams.get('code');
  const answer = await post('/login/api/v1/resume-consent', { authCode, deviceId: 'd' });
  const { encryptedQELToken: token } = (await answer.json()).data;
  expect(answer.headers.get('set-cookie')).toMatch(new RegExp(`^QELToken=${token};(?!.*HttpOnly)`));
  expect((await post('/login/api/v1/resume-consent', { authCode })).status).toBe(400);

  expect(await levelOf(token)).toBe(2);
  await post('/auth-forwarder/api/v1/session-timeout', {}, token);
  expect(await levelOf(token)).toBe(1);
  await get('/auth-forwarder/api/v1/logout', token);
  expect(await levelOf(token)).toBe(0);
});

it('preselects the person who is known on the phone', async () => {
  const { app, state } = createBackend();
  const senior = state.sessions.person('senior');
  const cookie = `QELToken=${senior && state.sessions.start(senior).token}`;
  state.sessions.endAll();
  const page = await (await app.request('/identity/login', { headers: { cookie } })).text();
  expect(/value="(\w+)" checked/.exec(page)?.[1]).toBe('senior');
});
