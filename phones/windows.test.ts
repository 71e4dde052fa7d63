/*
 * Checks how lists, dialogs, alerts and the system's photo gallery behave when another window or
 * page gets in their way. The tests open such a window, cause the interruption, and then look for
 * the window again or answer it. What decides is the order: a window may have to close before the
 * next opens, or to survive underneath.
 */
import { expect } from 'vitest';
import { documents } from '../dev-backend/configuration/documents';
import { ADDRESS } from './address';
import { onPhones, type Phone, startAs } from './journey';
import { until } from './phone';

const FIELD = 'Select Preschool Level';

const openList = async (phone: Phone) => {
  await startAs(phone, 'parent', { link: await phone.linkTo('psPrefilterLevelPage') });
  await phone.press(FIELD);
  await phone.find(/^Kindergarten/);
};

/**
 * Polls until no modal view is left. A phone without any views counts as done too, and the second
 * function supplies the message for a timeout.
 */
const listHasGone = (phone: Phone) =>
  until(
    () => !phone.views?.modal,
    () => 'The list is still there',
  );

onPhones(
  'an open list closes when a push message opens another page, and opens again with its own page',
  async (phone) => {
    await openList(phone);
    phone.pressMessage({ title: 'News', data: { route: 'contactUs' } });
    await phone.find('Technical Issues');
    await listHasGone(phone);
    await phone.press('back');
    // Nobody has pressed the field again, so this option can be there only if the list reopened
    // with its page.
    await phone.press(/^Kindergarten/);
    await listHasGone(phone);
  },
);

onPhones('a list opens again right after it has closed', async (phone) => {
  await openList(phone);
  await phone.press(/^Kindergarten/);
  await listHasGone(phone);
  // Follows without a pause, so the list has to open even directly after closing.
  await phone.press(FIELD);
  await phone.press(/^Infant/);
});

onPhones('the scanner asks for the camera again if the user selects no photo', async (phone) => {
  phone.device.refuses.add('camera');
  await startAs(phone, 'parent', { link: await phone.linkTo('pursavoQrCodeScannerPage?benefitId=mvf') });
  await phone.press('Select from photo gallery');
  // Without this wait, the next line could find the button that was just pressed.
  await phone.gone('Select from photo gallery');
  await phone.find('Select from photo gallery');
});

onPhones(
  'a dialog below the photo gallery opens when the gallery has closed',
  async (phone) => {
    const dialog = /^You do not qualify/;
    await startAs(phone, 'islander', { link: await phone.linkTo('tqxBenefits') });
    await phone.find(dialog);
    phone.openLink(await phone.linkTo('pursavoQrCodeScannerPage?benefitId=mvf'));
    await phone.press('Select from photo gallery');
    // Going back earlier could close the scanner before the gallery has come up, and the case
    // would go untested.
    await until(
      () => phone.device.systemWindowGone > 0,
      () => 'The gallery never opened',
    );
    await phone.press('back');
    await phone.find(dialog);
  },
  ['ios'],
);

onPhones('a link in a dialog shows the notice that another website opens', async (phone) => {
  const name = 'app-config/prod.json';
  // Copies the settings and empties only the list of internal paths, so the link in the dialog
  // counts as external. This happens before the app starts.
  const { settings } = documents(ADDRESS)[name] as { settings: object };
  phone.backend.state.configuration.changeDocuments({ [name]: { settings: { ...settings, internalUrlPaths: [] } } });
  await startAs(phone, 'serviceman', { link: await phone.linkTo('tqxBenefits') });
  await phone.press(/Tollvane website/);
  await phone.find(/^Redirecting you/);
});

onPhones('an alert stays open until it has an answer, even if another one covers it', async (phone) => {
  phone.device.refuses.add('camera');
  await startAs(phone, 'parent', { link: await phone.linkTo('swipeVerifyPage') });
  await phone.drag('Confirm', 400);
  await expect.poll(() => phone.dialogs).toEqual(['Confirmed!']);
  // Opens a page that needs the refused camera while "Confirmed!" is still unanswered. The answers
  // then go from the upper alert to the lower.
  phone.openLink(await phone.linkTo('qrCodeDetailsPage'));
  await phone.answerDialog('Unable to access camera', 'Cancel');
  await phone.answerDialog('Confirmed!', 'OK');
});

onPhones(
  'an offer of a new version opens again after a change of the display size',
  async (phone) => {
    const name = 'upgrade/prod.json';
    // A high latest version with a low minimum gives an offer that the user can put off.
    const android = { latest: '9.0.0', minimum: '1.0.0', unsupported: [], url: ADDRESS };
    phone.backend.state.configuration.changeDocuments({
      [name]: { ...(documents(ADDRESS)[name] as object), platform: { android } },
    });
    await startAs(phone, 'parent');
    await expect.poll(() => phone.dialogs).toHaveLength(1);
    // The answer below works only if the offer is open again after this change.
    phone.changeSizes();
    await phone.answerDialog('A new version is here', 'Not Now');
    await phone.atHome();
  },
  ['android'],
);
