import { expect } from 'vitest';
import { logIn, onPhones, startAs } from './journey';

onPhones(
  'the first start opens the onboarding, a login and the home page, the next one only the home page',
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

onPhones('screen readers find nothing behind the introduction to the tabs', async (phone) => {
  phone.backend.state.configuration.changeFlags({ FEATURE_ANNOUNCEMENT: true });
  await startAs(phone, 'student');
  await phone.find('close');
  expect(phone.sees(/^Inbox|^Services/)).toBe(false);
  await phone.press('close');
  await phone.find(/^Inbox/);
});

onPhones('a link opens its page, whether or not the app is running', async (phone) => {
  await startAs(phone, 'parent', { link: await phone.linkTo('dsButtonsPage') });
  await phone.find('Tertiary');
  phone.openLink(await phone.linkTo('dsLabelsPage'));
  await phone.find('H4');
});

onPhones('a link opens its page even while a dialog is open', async (phone) => {
  await startAs(phone, 'parent', { link: await phone.linkTo('accountPage') });
  await phone.press('Log out');
  await phone.find('Logging out?');
  phone.openLink(await phone.linkTo('dsLabelsPage'));
  await phone.find('H4');
});

onPhones('the app restarts after an unexpected error, without the link that may have caused it', async (phone) => {
  phone.expectErrors('Mock Crash');
  await startAs(phone, 'parent', { link: await phone.linkTo('developerMenu') });
  await phone.press('Mock Script Crash');
  await phone.answerDialog('Unexpected error occurred', 'Restart');
  await phone.atHome();
});

onPhones(
  'a start without a connection shows an error page, whose button continues once there is one',
  async (phone) => {
    phone.device.isOnline = false;
    phone.start();
    await phone.find('No connection found');
    phone.setOnline(true);
    // The button works once the backend has answered.
    await phone.pressUntil('Try again', "Let's get started");
  },
);

onPhones('the app works in a network from which only the backend can be reached', async (phone) => {
  phone.device.isValidated = false;
  phone.start();
  await phone.find("Let's get started");
  phone.setOnline(false);
  phone.setOnline(true);
  await phone.press("Let's get started");
  await phone.page('Who are you?');
});

onPhones(
  'the back key closes one page after another, and then the app',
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
  'the app restarts after a change of the display size, and opens the link with which the user returns',
  async (phone) => {
    await startAs(phone, 'parent', { link: await phone.linkTo('dsLabelsPage') });
    await phone.find('H4');
    const { views } = phone;
    phone.changeSizes();
    await expect.poll(() => phone.views).not.toBe(views);
    await phone.atHome();
    phone.changeSizes({ link: await phone.linkTo('dsButtonsPage') });
    await phone.find('Tertiary');
  },
  ['android'],
);
