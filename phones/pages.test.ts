import { type Browser, chromium } from 'playwright-core';
import { afterAll, beforeAll, describe, expect } from 'vitest';
import { chromiumOptions } from '../e2e/phone';
import { ADDRESS } from './address';
import { Display } from './display/display';
import { onPhones, type Phone, startAs } from './journey';
import type { Size } from './system/device';

let browser: Browser;
beforeAll(async () => {
  browser = await chromium.launch(chromiumOptions);
});
afterAll(() => browser.close());

interface Stop {
  route: string;
  press?: string | RegExp;
  /** The page is open once something has this text or label. */
  shows: string | RegExp;
}

const home: Stop = { route: 'citizenHomepage', shows: "Your To-do's" };
const account: Stop = { route: 'accountPage', shows: 'Display name' };
const eventFilter: Stop = { route: 'events', press: /^Edit filters/, shows: 'Apply' };

/** One page of every kind. */
const everyKind: Stop[] = [
  home,
  { route: 'digitalServiceLandingPage', shows: 'For key moments in life' },
  { route: 'explorePage', shows: 'On this page' },
  account,
  { route: 'inboxListingPage', shows: /^Birth registration/ },
  { route: 'appointmentListingPage', shows: 'Viewing as' },
  { route: 'profileSummaryPage', shows: 'Identity' },
  { route: 'events', press: /^Storytime for toddlers/, shows: 'Add to calendar' },
  // Comes after the event: a link closes this modal a moment before it opens its own page. A press in between on the
  // list below would open an event, and the link would close it again.
  eventFilter,
  { route: 'pursavoMVZBenefits?benefitId=mvf', shows: 'View FAQ' },
  { route: 'contactUs', press: 'Technical Issues', shows: 'Next' },
  { route: 'expectedDeliveryPage', shows: 'Find out more' },
  { route: 'noSuchPage', shows: 'Page not found' },
  { route: `webViewPage?url=${ADDRESS}/services/family-grant`, shows: 'Family grant' },
  { route: 'psPrefilterLevelPage', press: 'Select Preschool Level', shows: /^Kindergarten/ },
  { route: 'accountPage', press: 'Log out', shows: 'Cancel' },
];

async function visit(phone: Phone, { route, press, shows }: Stop) {
  phone.openLink(await phone.linkTo(route));
  if (press) await phone.press(press);
  await phone.find(shows);
}

describe.concurrent('every button is in reach and read out, and no text is cut', { timeout: 300_000 }, () => {
  onPhones('before and during the login', async (phone) => {
    const display = await Display.open(browser, phone);
    phone.start();
    await phone.find("Let's get started");
    expect(await display.findings()).toEqual([]);
    await phone.press("Let's get started");
    await phone.page('Who are you?');
    expect(await display.findings()).toEqual([]);
  });

  const visitors: [who: string, person: string, stops: Stop[], phone?: { size?: Size; language?: string }][] = [
    ['for a parent', 'parent', everyKind],
    // Seniors have the largest texts, and here they have the least room.
    ['for a senior on a small phone', 'senior', [home], { size: { width: 320, height: 568 } }],
    [
      'for a senior in Tamil',
      'senior',
      [
        { route: 'accountPage', shows: 'திருத்துக' },
        { route: 'inboxListingPage_New', shows: 'படிக்காதது' },
      ],
      { language: 'TA' },
    ],
  ];
  for (const [who, person, stops, { size, language } = {}] of visitors) {
    onPhones(who, async (phone) => {
      Object.assign(phone.device.screen, size);
      const display = await Display.open(browser, phone);
      await startAs(phone, person, { language });
      await display.settle();
      const found: Record<string, string[]> = {};
      for (const stop of stops) {
        await visit(phone, stop);
        const findings = await display.findings();
        if (findings.length > 0) found[`${stop.route}, ${stop.shows}`] = findings;
      }
      expect(found).toEqual({});
    });
  }

  onPhones('when the window changes its width', async (phone) => {
    const display = await Display.open(browser, phone);
    await startAs(phone, 'parent');
    for (const stop of [home, account, eventFilter]) {
      await visit(phone, stop);
      for (const width of [800, 320]) {
        phone.resize(width);
        expect(await display.findings()).toEqual([]);
      }
    }
  });
});

onPhones('a carousel stays at its slide when the window changes its width', async (phone) => {
  const display = await Display.open(browser, phone);
  await startAs(phone, 'parent', { link: await phone.linkTo('dsCarouselPage') });
  await phone.find('2/3');
  await display.settle();
  await phone.press('2/3');
  await phone.find('2/3', { selected: true });
  phone.resize(800);
  await display.settle();
  // A slide takes three quarters of the window.
  expect([...(phone.views?.scrolled.values() ?? [])]).toEqual([{ x: 600, y: 0 }]);
});
