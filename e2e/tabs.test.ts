import { expect, test } from 'vitest';
import { atHome, openRoute, phones, tab } from './journey';
import { logIn } from './signed-in';

const phone = phones();

test('a login as another user in one browser tab applies to all tabs', async () => {
  const { page, address } = await phone({ as: 'parent' });
  await atHome(page);
  const other = await page.context().newPage();
  await other.goto(`${address}?phone`);
  await tab(other, 'Account').click();
  await other.getByRole('button', { name: 'Log out' }).click();
  await other.getByRole('button', { name: 'Yes' }).click();
  await other.getByText("Let's get started").click();
  await page.getByText("Let's get started").waitFor();
  await logIn(other, 'Dario Lindqvale');
  for (const each of [other, page]) {
    await atHome(each);
    await each.getByText('Welcome').locator('..').getByText(/Dario/i).waitFor();
    expect(await each.getByText(/Maren|Solvik/i).count()).toBe(0);
  }
});

test('interests chosen in two browser tabs are all kept', async () => {
  const journey = await phone({ as: 'parent' });
  const { page, address } = journey;
  const other = await page.context().newPage();
  await other.goto(`${address}?phone`);
  for (const each of [page, other]) {
    await atHome(each);
    await openRoute({ ...journey, page: each }, 'customiseInterestsPage');
    await each.getByText('Choose your interests').waitFor();
  }
  const tile = (each: typeof page, name: string, pressed: boolean) =>
    each.getByRole('button', { name, exact: true, pressed });
  await tile(page, 'Housing', false).click();
  await tile(other, 'Housing', true).waitFor();
  await tile(other, 'Technology', false).click();
  await tile(page, 'Technology', true).waitFor();
  await tile(page, 'Housing', true).waitFor();
});
