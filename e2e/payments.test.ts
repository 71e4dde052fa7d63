/*
 * Pays, transfers and pays out from wallets, and checks the balance that is shown afterwards. A
 * payment runs from the wallet page through the scanner, where a fake camera shows a merchant's
 * code, to the slider and its dialog. Scenario rules make the backend lose or refuse answers on
 * the way, and errors that follow from them are announced with `expectErrors`. The amounts in the
 * tests build on each other, so a changed price or starting balance changes the later figures,
 * too.
 */
import type { Page } from 'playwright-core';
import { expect, test } from 'vitest';
import { atHome, controlTime, goBack, type Journey, openRoute, passTime, phones } from './journey';

const phone = phones();

/** Replaces the phone's camera. The new one shows the merchant's code that `hold` has sent. */
const playCamera = ({ page }: Journey) =>
  page.addInitScript(() => {
    const canvas = Object.assign(document.createElement('canvas'), { width: 480, height: 640 });
    const code = new Image();
    // Runs before the page's own scripts, so the app finds this version whenever it asks for the
    // camera.
    navigator.mediaDevices.getUserMedia = async () => {
      // Draws again every 50 ms, so the stream keeps delivering frames and a newly held code
      // appears without a restart.
      setInterval(() => {
        const context = canvas.getContext('2d');
        if (!context) return;
        context.fillStyle = 'white';
        context.fillRect(0, 0, 480, 640);
        // An image without a source also counts as complete, hence the second condition. The code
        // sits in the middle: 120 + 240 + 120 = 480 wide, 200 + 240 + 200 = 640 high.
        if (code.complete && code.src) context.drawImage(code, 120, 200, 240, 240);
      }, 50);
      return canvas.captureStream();
    };
    window.addEventListener('message', ({ data }) => {
      if (data.code) code.src = data.code;
    });
  });
/**
 * A path without a host: the browser resolves it against the page, while a fetch from the test has
 * to put the address in front.
 */
const addressOf = (merchant: string) => `/benefit-pages/codes/QZQR:${merchant}.png`;
const hold = (page: Page, merchant: string) =>
  page.evaluate((code) => window.postMessage({ code }), addressOf(merchant));

async function openWallet(journey: Journey, route: string, benefitId: string, balance: string) {
  await atHome(journey.page);
  await openRoute(journey, `${route}?benefitId=${benefitId}`);
  // The home page below shows balances, too. So wait for the wallet's own page first.
  await journey.page.getByTestId(`${benefitId}-banner`).waitFor();
  await balanceIs(journey.page, balance);
}
/**
 * Matches the whole text, so '$ 0' isn't found in '$ 0.80'. Takes the last match, because pages
 * underneath may show the same amount.
 */
const balanceIs = (page: Page, balance: string) => page.getByText(balance, { exact: true }).last().waitFor();

async function openScanner(journey: Journey, benefitId: string) {
  await journey.page.context().grantPermissions(['camera']);
  await openRoute(journey, `pursavoQrCodeScannerPage?benefitId=${benefitId}`);
  await journey.page.getByTestId('targetBox').waitFor();
}

async function slideToConfirm(page: Page) {
  const knob = page.getByTestId('swipe-knob').last();
  // Waits without clicking until the knob stands still and nothing covers it. Measured earlier,
  // its position could be out of date by the time of the drag.
  await knob.click({ trial: true });
  const { x = 0, y = 0 } = (await knob.boundingBox()) ?? {};
  await page.mouse.move(x + 40, y + 20);
  await page.mouse.down();
  // Drags 360 pixels to the right in ten steps, so the slider sees a movement and not a single
  // jump.
  await page.mouse.move(x + 400, y + 20, { steps: 10 });
  await page.mouse.up();
  await page.getByRole('alertdialog').getByRole('button', { name: 'Confirm' }).click();
}

const VALIDATION = 'ZkValidateQzqr';
const PAYMENT = 'ZkPayment';
const OVERVIEW = '/benefits/api/v2';

async function buyCoffee(journey: Journey) {
  const { page } = journey;
  await openScanner(journey, 'mvf');
  await hold(page, 'harbour-kopi');
  await page.getByLabel('Enter amount').fill('4.2');
  await page.getByRole('button', { name: 'Next' }).click();
  await slideToConfirm(page);
}

/** The backend books the payments, but its responses get lost. */
const loseAnswers = ({ expectErrors, scenario }: Journey, times: number) => {
  expectErrors(PAYMENT);
  // After `times` requests the rule is used up, and later payments get their answers again.
  return scenario({ rules: [{ route: `/benefits/api/v1/${PAYMENT}`, afterwards: true, status: 0, times }] });
};

/**
 * Expects the message about a failed payment to be open. Closes it, goes back and confirms
 * leaving, which drops the payment in the app but not at the backend.
 */
async function leaveConfirmation(page: Page) {
  await page.getByRole('button', { name: 'Try again' }).click();
  await goBack(page);
  await page.getByRole('button', { name: 'Yes' }).click();
}

async function finish(page: Page) {
  await page.getByText('Your payment was successful.').waitFor();
  await page.getByRole('button', { name: 'Done' }).click();
}

test('a payment whose answer was lost is made once, and once more when the same is bought after it', async () => {
  const journey = await phone({ as: 'parent', before: playCamera });
  const { page } = journey;
  await openWallet(journey, 'pursavoMVZBenefits', 'mvf', '$ 100');
  // The app loads its QR code reader when the camera first needs it. Here the network fails at that moment.
  journey.expectErrors('/jsQR-');
  // Only the first two requests fail, so a later attempt can still load the reader.
  await page.route('**/jsQR-*', (route) => route.abort(), { times: 2 });
  // Covers both the first slide and the second one below, so the app hears of neither.
  await loseAnswers(journey, 2);
  await buyCoffee(journey);
  await page.getByRole('button', { name: 'Try again' }).click();
  // The app asks for the phone's owner again only when two seconds have passed.
  await page.waitForTimeout(2000);
  await slideToConfirm(page);
  await leaveConfirmation(page);
  // 100 - 4.20 = 95.80: two requests were sent, but the money left once.
  await balanceIs(page, '$ 95.80');

  await openRoute(journey, 'pursavoQrCodeScannerPage?benefitId=mvf');
  // Nothing is scanned here: the scanner page itself has to report that the earlier payment
  // succeeded.
  await finish(page);
  await buyCoffee(journey);
  await finish(page);
  // 95.80 - 4.20 = 91.60: the same purchase counts as a new one now that the earlier one is
  // settled.
  await balanceIs(page, '$ 91.60');
});

test('a payment whose answer was lost is made once when the wallet can not tell of it', async () => {
  const journey = await phone({ as: 'parent', before: playCamera });
  const { page } = journey;
  await openWallet(journey, 'pursavoMVZBenefits', 'mvf', '$ 100');
  await loseAnswers(journey, 1);
  await buyCoffee(journey);
  journey.expectErrors(OVERVIEW, 'Loading the wallet failed');
  // Set only after the payment, so that the wallet had loaded before and now can't learn the new
  // balance.
  await journey.scenario({ rules: [{ route: OVERVIEW, status: 500 }] });
  await leaveConfirmation(page);
  await page.getByText('Something went wrong').waitFor();
  await goBack(page);
  // The old balance: the backend has booked the coffee, but the app couldn't load that.
  await balanceIs(page, '$ 100');

  journey.expectErrors('ZkTransactionHistory', 'Looking for an earlier payment failed');
  // Lifts the failure of the overview, and makes the history fail in its place.
  await journey.scenario({ clear: true, rules: [{ route: '/benefits/api/v1/ZkTransactionHistory', status: 500 }] });
  await buyCoffee(journey);
  await finish(page);
  // One coffee is paid, not two: a second booking would leave 91.60.
  await balanceIs(page, '$ 95.80');
});

test('a code comes from a photo, too, and may say how much', async () => {
  const journey = await phone({ as: 'serviceman' });
  const { page, address } = journey;
  await openWallet(journey, 'pursavoQjBenefits', 'qjExcellenceAward', '$ 100');
  // This machine has no camera, so the user has to pick a photo.
  await openRoute(journey, 'pursavoQrCodeScannerPage?benefitId=qjExcellenceAward');
  const picking = page.waitForEvent('filechooser');
  await page.getByRole('button', { name: 'Select from photo gallery' }).click();
  const photo = await fetch(`${address}${addressOf('mill-bakery')}`);
  await (await picking).setFiles({
    name: 'code.png',
    mimeType: 'image/png',
    buffer: Buffer.from(await photo.arrayBuffer()),
  });
  await page.getByText('will be subject to income tax').last().waitFor();
  await slideToConfirm(page);
  await page.getByRole('button', { name: 'Done' }).click();
  // 100 - 6.85 = 93.15. The test enters no amount, so it has to come from the code.
  await balanceIs(page, '$ 93.15');
});

test('a code that the wallet can not pay by tells why', async () => {
  const journey = await phone({ as: 'serviceman', before: playCamera });
  const { page } = journey;
  journey.expectErrors(VALIDATION);
  await openWallet(journey, 'pursavoQjBenefits', 'qjHome', '$ 0.80');
  await openScanner(journey, 'qjHome');
  await hold(page, 'windmill-cinema');
  await page.getByText('Unsupported QR code').waitFor();
  // Held up before the click, so the camera already shows the next code when scanning goes on.
  await hold(page, 'cedar-pharmacy');
  await page.getByRole('button', { name: 'Scan again' }).click();
  await page.getByText('Insufficient balance').waitFor();
  await page.getByRole('button', { name: 'OK' }).click();

  // A start and an end, separated by a comma, that enclose the present day.
  const now = '2024-01-01T00:00Z,2099-01-01T00:00Z';
  await journey.scenario({ flags: { PAYNOW_MAINTENANCE_DATETIME_RANGE: now } });
  await hold(page, 'lantern-books');
  await openScanner(journey, 'qjHome');
  await page.getByText('PayNow QR is down').waitFor();
  await page.getByRole('button', { name: 'OK' }).click();
  // None of the three refused codes has cost anything.
  await balanceIs(page, '$ 0.80');
});

test('a cash payout goes to the own account', async () => {
  const journey = await phone({ as: 'senior' });
  const { page } = journey;
  await openWallet(journey, 'pursavoRvzbBenefits', 'labrovaIncomeSupplement', '$ 420.75');
  await openRoute(journey, 'pursavoRvzbSelectTransactionPage?benefitId=labrovaIncomeSupplement');
  await page.getByRole('button', { name: 'Transfer via PayNow-KTWX' }).click();
  await page.getByRole('button', { name: 'Next' }).click();
  await slideToConfirm(page);
  await page.getByText('Processing').waitFor();
  await page.getByRole('button', { name: 'Done' }).click();
  // No amount is entered: the payout takes the whole 420.75.
  await balanceIs(page, '$ 0');
});

/** Accepts credits as the receiver, on another phone. */
async function acceptCredits({ backend: { app, state } }: Journey, key: string, id: string) {
  const receiver = state.sessions.person(key);
  const headers = { authorization: `QELToken ${receiver && state.sessions.start(receiver).token}` };
  const { status } = await app.request(`/benefits/api/v1/transfer/accept/${id}`, { method: 'POST', headers });
  // This request goes straight to the backend and not through the browser, so its status has to be
  // checked here.
  expect(status).toBe(200);
}

test('credits are shared by a link, which expires, and leave the wallet once they are accepted', async () => {
  // The clock must be under control from the start, so that the link can expire without a real
  // wait.
  const journey = await phone({ as: 'serviceman', before: controlTime });
  const { page } = journey;
  await openWallet(journey, 'pursavoQjBenefits', 'qj55Qorval', '$ 100');
  await openRoute(journey, 'pursavoCreditTransferAmountPage?benefitId=qj55Qorval');
  await page.getByLabel('Amount to transfer').fill('12.5');
  await page.getByRole('button', { name: 'Next' }).click();
  await page.getByRole('button', { name: 'Generate link' }).click();
  await page.getByText('Your transfer link expires in').waitFor();
  await page.context().grantPermissions(['clipboard-read', 'clipboard-write']);
  await page.getByRole('button', { name: /^Copy http/ }).click();
  await page.getByText('Transfer link copied').waitFor();
  // The link is read from the clipboard, and its id is what the receiver needs.
  const [, id = ''] =
    (await page.evaluate(() => navigator.clipboard.readText())).match(/credit-transfer\?id=(\w+)/) ?? [];
  await acceptCredits(journey, 'senior', id);
  // Moves the clock on by 600,000 ms, which is ten minutes.
  await passTime(page, 600_000);
  await page.getByText('Your transfer link has expired').waitFor();
  await page.getByRole('button', { name: 'Done' }).click();
  // 100 - 12.50 = 87.50: the credits were accepted before the link expired, so they stay gone.
  await balanceIs(page, '$ 87.50');
});
