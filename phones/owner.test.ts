import { expect } from 'vitest';
import { onPhones, type Phone, startAs } from './journey';

const SECRET = 'For my eyes only';

const openSecretPage = async (phone: Phone) => {
  await startAs(phone, 'parent');
  await phone.atHome();
  phone.extras.openSecretPage();
};

onPhones('a protected page asks for a fingerprint, face or PIN, and again only after a long absence', async (phone) => {
  await openSecretPage(phone);
  await phone.findCover();
  await phone.proveOwner({ success: true });
  await phone.find(SECRET);

  phone.leave();
  await phone.findCover();
  phone.comeBack({ afterMinutes: 14 });
  await phone.find(SECRET);
  expect(phone.isOwnerAsked).toBe(false);

  phone.leave();
  phone.comeBack({ afterMinutes: 16 });
  await phone.findCover();
  await phone.proveOwner({ success: false, error: 'user_cancel' });
  await phone.gone(SECRET);
  await phone.find(/^Account/, { role: 'tab', selected: true });
});

onPhones('a protected page that opens in the background asks when the user returns', async (phone) => {
  await startAs(phone, 'parent');
  await phone.atHome();
  phone.leave();
  phone.extras.openSecretPage();
  await phone.findCover();
  await new Promise((resolve) => setTimeout(resolve, 100));
  phone.comeBack();
  await phone.proveOwner({ success: true });
  await phone.find(SECRET);
});

onPhones(
  'a protected page closes if the phone closes the prompt without an answer',
  async (phone) => {
    await openSecretPage(phone);
    await phone.proveOwner();
    await phone.find(/^Account/, { role: 'tab', selected: true });
    phone.extras.openSecretPage();
    await phone.proveOwner({ success: true });
    await phone.find(SECRET);
  },
  ['android'],
);
