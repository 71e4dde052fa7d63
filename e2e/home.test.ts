/*
 * Checks the home page as a whole: which sections each person gets, how it copes with failed or
 * malformed responses, and how campaigns and experiments change it. Rules, documents and flags are
 * mostly set in `before`, because the page sends its requests as soon as the app starts.
 * `headings` scrolls through the page to have the lower sections rendered, and several tests build
 * on it.
 */
import type { Page } from 'playwright-core';
import { expect, test } from 'vitest';
import { activeCampaign } from '../dev-backend/campaign/campaigns';
import { atHome, goBack, phones } from './journey';
import { logIn } from './signed-in';

const phone = phones();

const sections = (page: Page) => page.getByTestId('sequence');

/** Returns the headings of the whole page. Scrolls down first, because only then are the lower sections rendered. */
async function headings(page: Page): Promise<string[]> {
  const isAtEnd = () =>
    sections(page).evaluate((it) => {
      // The element that scrolls is two levels above the sections. A change to this nesting breaks
      // the helper.
      const scroller = it.parentElement?.parentElement;
      if (!scroller) throw new Error('The sections have left the page');
      scroller.scrollTop += 500;
      // The browser stops at the end by itself, and the 1 allows for fractions of a pixel. With
      // 2400 of content in a height of 800, the scroller stops at 1600, and 1600 + 800 reaches
      // 2399.
      return scroller.scrollTop + scroller.clientHeight >= scroller.scrollHeight - 1;
    });
  // The end has to be reached four times in a row. A section that renders late makes the page
  // longer, which sets the count back to 0, so a short pause in loading isn't taken for the end.
  for (let quiet = 0; quiet < 4; quiet = (await isAtEnd()) ? quiet + 1 : 0) await page.waitForTimeout(150);
  return sections(page).getByRole('heading').allTextContents();
}

const forEveryone = ['Your to-dos', 'A home for every family', 'Services', 'Civlane'];
const appointments = 'Upcoming appointments';
const benefits = 'Your benefits';
const wallet = 'Your credit wallet';

test.each([
  ['parent', 'Granivo Credits', [appointments, benefits, wallet]],
  ['senior', 'Discounts for seniors', [appointments, benefits, wallet, 'Your cards', 'Your cards']],
  ['serviceman', 'QJF basic camp training scheme', [appointments, benefits, wallet]],
  ['foreigner', 'Lantern Family Clinic', [appointments, benefits, wallet]],
  ['newcomer', 'Total benefits issued', [benefits]],
])('the home page of the %s has all sections', async (person, ownText, ownSections) => {
  const { page } = await phone({ as: person });
  await atHome(page);
  // Both sides are sorted, so the order doesn't matter here, but the number does: a missing, extra
  // or doubled heading fails. That is why "Your cards" is listed twice for the senior.
  expect((await headings(page)).toSorted()).toEqual([...forEveryone, ...ownSections].toSorted());
  await sections(page).getByText(ownText).first().waitFor();
});

test('a section that has failed loads on a retry, and pulling the page down reloads it', async () => {
  const { page, backend, expectErrors } = await phone({
    as: 'parent',
    before: ({ scenario }) =>
      scenario({ rules: [{ route: '/notification/api/inbox/action-item', status: 500, times: 1 }] }),
  });
  expectErrors('status of 500');
  await page.getByText('Upcoming appointments').waitFor();
  await sections(page).getByRole('button', { name: 'Try again' }).click();
  await page.getByTestId('action-item-0-title').waitFor();
  await page.getByTestId('action-item-touchable-component').first().click();
  await goBack(page);
  await atHome(page);

  const loads = () => backend.state.requests.filter(({ path }) => path.endsWith('/todos')).length;
  // The start itself has already loaded the to-dos, so the test looks for an increase and not for
  // a fixed number.
  const before = loads();
  await page.mouse.move(195, 150);
  // The clicks may have scrolled the page, which can only be pulled down from its top.
  await page.mouse.wheel(0, -1000);
  await page.mouse.down();
  // The steps send intermediate moves, so the app sees a finger dragging down by 350 and not a
  // single jump.
  await page.mouse.move(195, 500, { steps: 10 });
  await page.mouse.up();
  await expect.poll(loads).toBeGreaterThan(before);
});

test('a broken record hides only its row, and an unreadable response only its section', async () => {
  const todos = '/notification/api/inbox/action-item/v1/todos';
  const { page } = await phone({
    as: 'parent',
    before: async ({ backend: { app, state }, scenario }) => {
      // Fetches the person's real to-dos directly from the backend, with a session of its own.
      // This comes before the rules, which replace the response of the same route.
      const parent = state.sessions.person('parent');
      const headers = { authorization: `QELToken ${parent && state.sessions.start(parent).token}` };
      const { data } = await (await app.request(todos, { headers })).json();
      await scenario({
        rules: [
          { route: todos, body: { data: {} }, times: 1 },
          { route: todos, body: { data: [null, ...data] } },
        ],
        documents: {
          'citizen-homepage/digital-services/families/prod.json': {
            keyMoments: { content: [null, { title: {} }, { title: 'A new home' }] },
            dailyLife: null,
          },
        },
      });
    },
  });
  await sections(page).getByRole('button', { name: 'Try again' }).click();
  await page.getByTestId('action-item-0-title').waitFor();
  // Called for its scrolling alone, which renders the section that is checked next.
  await headings(page);
  await sections(page).getByText('A new home').waitFor();
});

test('a campaign is shown once after each start', async () => {
  const { page } = await phone({
    as: 'parent',
    before: ({ scenario }) =>
      scenario({ documents: { 'campaign/prod.json': activeCampaign('a-tree-for-every-street') } }),
  });
  const campaign = page.getByText('A tree for every street');
  await campaign.waitFor();
  await page.getByTestId('campaign-promotion-alert-modal').getByRole('button').first().click();
  await campaign.waitFor({ state: 'detached' });
  // A reload counts as a new start. The campaign must come back although it was closed a moment
  // ago.
  await page.reload();
  await campaign.waitFor();
});

test('an experiment changes the order of the sections', async () => {
  const experiment = { id: 9, variantType: 'TEST', experimentType: 'CHP_SEQUENCE' };
  // Without `as`, the phone starts logged out, so the order is tested right after a fresh login.
  const { page } = await phone({
    before: ({ scenario }) =>
      scenario({
        flags: { PERSONALISE_CHP_SEQUENCE_TOGGLE: true },
        rules: [
          { route: '/experiment/api/v1/experiments', body: { data: { experiments: { CHP_SEQUENCE: experiment } } } },
        ],
      }),
  });
  await page.getByText("Let's get started").click();
  await logIn(page, 'Maren Solvik');
  await atHome(page);
  await page.getByText('Upcoming appointments').waitFor();
  // Unlike the test of all sections, this compares the headings unsorted, because their order is
  // the point.
  expect((await headings(page)).slice(0, 3)).toEqual(['Your benefits', 'Your credit wallet', 'Upcoming appointments']);
});
