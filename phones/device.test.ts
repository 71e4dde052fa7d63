import { expect } from 'vitest';
import { onPhones, startAs } from './journey';

onPhones('the camera takes a photo, which the app can resize', async (phone) => {
  phone.device.permissions.set('camera', 'granted');
  phone.start();
  const { images } = phone.extras;
  expect(await images.takePhoto()).toEqual({ kind: 'cancelled' });
  phone.picture = { width: 4000, height: 3000, content: Buffer.from('a receipt') };
  const taken = await images.takePhoto();
  if (taken.kind !== 'picked') throw new Error(`The camera gave: ${JSON.stringify(taken)}`);
  const [{ uri = '' } = {}] = taken.assets;
  expect(await images.resize(uri, { width: 800, height: 800 }, 'JPEG', 80)).toMatchObject({
    width: 800,
    height: 600,
    size: 9,
  });
});

onPhones('the scanner reads QR codes once the camera is allowed', async (phone) => {
  phone.device.refuses.add('camera');
  await startAs(phone, 'parent', { link: await phone.linkTo('qrCodeDetailsPage') });
  await phone.answerDialog('Unable to access camera', 'Go to Settings');
  await phone.press('Apply Ratio');
  await phone.find('Scan QR Code');
  phone.leave();
  phone.device.permissions.set('camera', 'granted');
  phone.comeBack();
  await phone.showCode('payment:17');
  await phone.find('payment:17');
  await phone.press('OK');
  await phone.gone('payment:17');
  await phone.showCode('payment:18');
  await phone.find('payment:18');
});

onPhones('sliding the knob to the end confirms, and again only after a reset', async (phone) => {
  await startAs(phone, 'parent', { link: await phone.linkTo('swipeVerifyPage') });
  await phone.drag('Confirm', 100);
  await phone.drag('Confirm', 400);
  await phone.answerDialog('Confirmed!', 'OK');
  await phone.drag('Confirm', 400);
  expect(phone.dialogs).toEqual([]);
  await phone.press('RESET');
  await phone.drag('Confirm', 400);
  await phone.answerDialog('Confirmed!', 'OK');
  expect(phone.dialogs).toEqual([]);
});

const message = { title: 'New benefit', body: 'Have a look', data: { id: '17' } };
const arrived = { notification: { title: 'New benefit', body: 'Have a look' }, data: { id: '17' } };

onPhones('push messages reach the app in the foreground, and when they are pressed', async (phone) => {
  phone.start({ message });
  const { messages } = phone.extras;
  // Android has displayed this message itself. The app doesn't get its title and text then.
  const { data } = arrived;
  expect(await messages.getInitialNotification()).toMatchObject(phone.system === 'ios' ? arrived : { data });
  const heard: unknown[] = [];
  messages.onMessage((it) => heard.push(['arrived', it.data]));
  messages.onNotificationOpened((it) => heard.push(['opened', it.data]));
  phone.receive({ data: { id: '18' } });
  phone.pressMessage({ data: { id: '19' } });
  expect(heard).toMatchObject([
    ['arrived', { id: '18' }],
    ['opened', { id: '19' }],
  ]);
});

onPhones('the maps app shows the place of an event', async (phone) => {
  await startAs(phone, 'parent', { link: await phone.linkTo('events') });
  await phone.press(/^Storytime for toddlers/);
  await phone.press('View location in maps');
  const opened = () => phone.device.log.find(([what]) => what === 'link')?.[1];
  await expect.poll(() => decodeURI(String(opened()))).toMatch(/^(geo|maps):.*Granary Public Library/);
});

onPhones(
  'events load even if the user has locked the phone instead of allowing the position',
  async (phone) => {
    phone.device.ignores.add('location');
    await startAs(phone, 'senior', { link: await phone.linkTo('events') });
    await expect.poll(() => phone.device.ignores.size).toBe(0);
    phone.comeBack();
    await phone.find(/^Edit filters/);
  },
  ['ios'],
);

onPhones('the system shares a text together with its address', async (phone) => {
  phone.start();
  await phone.extras.share({ message: 'Come along', url: 'https://kindora.example/17' });
  const [, shared] = phone.device.log.find(([what]) => what === 'share') ?? [];
  expect(JSON.stringify(shared)).toMatch(/Come along.*https:\/\/kindora\.example\/17/);
});
