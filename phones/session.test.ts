import { expect } from 'vitest';
import { RefreshToken } from '../contracts/auth';
import { ADDRESS, COOKIE_DOMAIN } from './address';
import { onPhones, type Phone, startAs } from './journey';

/** From now on, each refresh of the session returns a new token. */
function renewTokens({ backend }: Phone) {
  const { fetch, state } = backend;
  backend.fetch = async (request) => {
    const [session] = state.sessions.all();
    if (!session || !request.url.includes(RefreshToken.route)) return fetch(request);
    const { token } = state.sessions.start(session.person);
    return Response.json({ data: token }, { headers: { 'set-cookie': `QELToken=${token}; Max-Age=86400` } });
  };
}

onPhones("a session continues with its refreshed token, on partners' web pages, too", async (phone) => {
  renewTokens(phone);
  await startAs(phone, 'parent');
  const token = () => phone.device.cookies.at(ADDRESS).find(({ name }) => name === 'QELToken')?.value;
  const first = token() ?? '';
  await phone.atHome();
  await expect.poll(token).not.toBe(first);
  phone.backend.state.sessions.end(first);
  phone.openLink(await phone.linkTo(`webViewPage?url=https://partner${COOKIE_DOMAIN}/services/family-grant`));
  await phone.page('Signed in as Maren Solvik');
});

onPhones(
  'a cookie with an invalid name does not end the session',
  async (phone) => {
    await startAs(phone, 'parent');
    await phone.atHome();
    phone.device.cookies.keep(ADDRESS, `last visit=today; Max-Age=86400; Domain=${COOKIE_DOMAIN}`);
    phone.start();
    await phone.atHome();
  },
  ['android'],
);

onPhones('an alert about a failure waits until the user is back in the app', async (phone) => {
  await startAs(phone, 'parent');
  await phone.atHome();
  await phone.scenario({ rules: [{ route: '/recordia', delay: 1000, status: 500 }] });
  phone.openLink(await phone.linkTo('jxqImmunisation'));
  await phone.gone('Home');
  phone.leave();
  await new Promise((resolve) => setTimeout(resolve, 4000));
  phone.comeBack();
  await phone.answerDialog('Server error', 'Cancel');
});
