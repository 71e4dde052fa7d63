import { expect } from 'vitest';
import { logIn, onPhones, startAs } from './journey';

onPhones(
  'a first start leads through onboarding and a login to the tabs, the next one straight to them',
  async (phone) => {
    phone.start();
    await phone.press("Let's get started");
    await logIn(phone);
    for (const name of [/^Services/, /^Explore/, /^Account/, /^Home/]) {
      await phone.press(name, { role: 'tab' });
      await phone.find(name, { role: 'tab', selected: true });
    }
    phone.start();
    await phone.atHome();
    expect(phone.sees("Let's get started")).toBe(false);
  },
);

onPhones('a link opens its page, at the start of the app as well as while it runs', async (phone) => {
  await startAs(phone, 'parent', { link: await phone.linkTo('dsButtonsPage') });
  await phone.find('Tertiary');
  phone.openLink(await phone.linkTo('dsLabelsPage'));
  await phone.find('H4');
});

onPhones('a link may come while a dialog is open', async (phone) => {
  await startAs(phone, 'parent', { link: await phone.linkTo('accountPage') });
  await phone.press('Log out');
  await phone.find('Logging out?');
  phone.openLink(await phone.linkTo('dsLabelsPage'));
  await phone.find('H4');
});

onPhones('after an unexpected error the app starts anew, but not with the link that has led there', async (phone) => {
  phone.expectErrors('Mock Crash');
  await startAs(phone, 'parent', { link: await phone.linkTo('developerMenu') });
  await phone.press('Mock Script Crash');
  await phone.answerDialog('Unexpected error occurred', 'Restart');
  await phone.atHome();
});

onPhones('a start without a connection says so, and goes on once there is one', async (phone) => {
  phone.device.isOnline = false;
  phone.start();
  await phone.find('No connection found');
  phone.setOnline(true);
  // The button works once the backend has answered.
  await phone.pressUntil('Try again', "Let's get started");
});

onPhones('a network that lets only the backend through is good enough', async (phone) => {
  phone.device.isValidated = false;
  phone.start();
  await phone.find("Let's get started");
  phone.setOnline(false);
  phone.setOnline(true);
  await phone.press("Let's get started");
  await phone.page('Who are you?');
});

onPhones(
  'the back key leaves one page after another, and then the app',
  async (phone) => {
    await startAs(phone, 'parent');
    await phone.atHome();
    phone.openLink(await phone.linkTo('dsLabelsPage'));
    await phone.find('H4');
    phone.pressBack();
    await phone.gone('H4');
    const pressAgain = () => {
      phone.pressBack();
      return phone.device.log;
    };
    await expect.poll(pressAgain, { interval: 500 }).toContainEqual(['exit']);
    await phone.atHome();
  },
  ['android'],
);

onPhones(
  'the app restarts after a change of the display size',
  async (phone) => {
    await startAs(phone, 'parent', { link: await phone.linkTo('dsLabelsPage') });
    await phone.find('H4');
    const { views } = phone;
    phone.changeSizes();
    await expect.poll(() => phone.views).not.toBe(views);
    await phone.atHome();
  },
  ['android'],
);
