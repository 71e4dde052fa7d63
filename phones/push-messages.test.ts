import { expect } from 'vitest';
import { logIn, onPhones, startAs } from './journey';

const about = (route: string) => ({ title: 'News', body: 'Have a look', data: { route } });

onPhones('a pressed push message opens its page, whether or not the app is running', async (phone) => {
  await startAs(phone, 'parent', { message: about('dsButtonsPage') });
  await phone.find('Tertiary');
  phone.leave();
  phone.pressMessage(about('dsLabelsPage'));
  phone.comeBack();
  await phone.find('H4');
});

onPhones('a push message that starts the app before the first login opens its page after the login', async (phone) => {
  phone.start({ message: about('dsButtonsPage') });
  await phone.press("Let's get started");
  await logIn(phone);
  await phone.find('Tertiary');
  await expect.poll(() => [...phone.backend.state.push.owners]).toEqual([['a-push-token', 'parent']]);
});

onPhones('the app itself shows a push message that arrives in the foreground', async (phone) => {
  // Android asks for the permission at the first start, an iPhone only some days later.
  if (phone.system === 'ios') phone.device.permissions.set('notifications', 'granted');
  await startAs(phone, 'parent');
  await phone.atHome();
  phone.receive(about('dsLabelsPage'));
  const shown = () => phone.device.log.find(([what]) => what === 'notification')?.[1];
  await expect.poll(shown).toMatchObject({ title: 'News', data: { route: 'dsLabelsPage' } });
});
