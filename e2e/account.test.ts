import type { Page } from 'playwright-core';
import { expect, test } from 'vitest';
import { en } from '../src/i18n/en';
import { ms } from '../src/i18n/ms';
import { ta } from '../src/i18n/ta';
import { zh } from '../src/i18n/zh';
import { atHome, button, goBack, phones, saveDisplayName, tab, withoutAnnouncements } from './journey';
import { logIn } from './signed-in';

const phone = phones();

async function openAccount(page: Page) {
  await atHome(page);
  await tab(page, 'Account').click();
  await page.getByRole('heading', { name: 'Account' }).first().waitFor();
}

/** Opens the profile's summary, with the part that needs a login with full consent. */
async function openFullProfile(page: Page) {
  await button(page, 'Profile').click();
  await button(page, 'Refresh').click();
  await logIn(page, 'Maren Solvik');
  await page.getByTestId('finances-card').waitFor();
}

test('an amount that was revealed is hidden again after a change of tab', async () => {
  const { page } = await phone({ as: 'parent', before: withoutAnnouncements });
  const finances = page.getByTestId('finances-card');
  await openAccount(page);
  await openFullProfile(page);
  await finances.getByText('$ ••••••••••').waitFor();
  await finances.getByText('Show').click();
  await finances.getByText('$ 135,671.15').waitFor();

  await goBack(page);
  await tab(page, 'Home').click();
  await tab(page, 'Account').click();
  await openFullProfile(page);
  await finances.getByText('$ ••••••••••').waitFor();
  expect(await page.getByText('135,671').count()).toBe(0);
});

test('a new language applies to every text immediately', async () => {
  const { page } = await phone({ as: 'senior', before: withoutAnnouncements });
  await openAccount(page);
  let known = en;
  const spoken: (string | null)[] = [];
  for (const [name, texts] of Object.entries({ 中文: zh, Melayu: ms, தமிழ்: ta, English: en })) {
    await button(page, known.ProfileAndSettings['language-preference']).click();
    await page.getByRole('radio', { name }).click();
    await page.getByRole('heading', { name: texts.ProfileAndSettings['language-preference'] }).waitFor();
    await page.getByText(texts.Onboarding['alert-language-selection']).waitFor();
    await goBack(page);
    await page.getByRole('heading', { name: texts.ProfileAndSettings.account }).first().waitFor();
    await tab(page, texts.BottomTabs['tab-home']).waitFor();
    await button(page, texts.ProfileAndSettings['title-profile']).click();
    await page.getByText(texts.Profile['description-sensitive-info'].split('\n')[0] ?? '').waitFor();
    await goBack(page);
    known = texts;
    spoken.push(await page.locator('html').getAttribute('lang'));
  }
  expect(spoken).toEqual(['zh', 'ms', 'ta', 'en']);
});

test('the display name is restored by the login after a logout', async () => {
  const { page } = await phone({ as: 'parent', before: withoutAnnouncements });
  await openAccount(page);
  await saveDisplayName(page, 'Captain Maren');
  await page.getByTestId('display-name-text').getByText('Captain Maren').waitFor();

  await button(page, 'Log out').click();
  await button(page, 'Yes').click();
  await page.getByText("Let's get started").waitFor();
  expect((await page.context().cookies()).map(({ name }) => name)).not.toContain('QELToken');

  await page.getByText("Let's get started").click();
  await logIn(page, 'Maren Solvik');
  await openAccount(page);
  await page.getByText('Captain Maren').last().waitFor();
});
