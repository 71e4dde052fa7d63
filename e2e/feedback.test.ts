/*
 * Checks that input survives a failed request, once for the feedback form and once for the chosen
 * interests. Both tests make the backend fail through `scenario`, look at what the app has kept,
 * and then let the same request succeed. The feedback is sent again by the user, the interests by
 * the app after a reload.
 */
import { expect, test, vi } from 'vitest';
import { atHome, goBack, openRoute, phones } from './journey';

const phone = phones();

test('feedback that could not be sent stays in the form, and can be sent again', async () => {
  const journey = await phone({ as: 'parent' });
  const { page, scenario, expectErrors } = journey;
  await atHome(page);
  await openRoute(journey, 'contactUs');
  await page.getByText('Technical Issues').click();
  await page.getByRole('button', { name: 'Next' }).last().click();
  const message = page.getByRole('textbox', { name: 'Message' });
  await message.fill('The search finds nothing.');
  // The text is debounced: the button reacts when the typing pauses.
  await page.waitForTimeout(500);
  await page.getByRole('button', { name: 'Next' }).last().click();
  // `exact` also makes the match case-sensitive, so only the name in capitals counts as a sign
  // that the next step is open.
  await page.getByText('MAREN SOLVIK', { exact: true }).last().waitFor();

  expectErrors('net::ERR');
  // Status 0 makes the request fail on the network, hence the `net::ERR` in the console. The rule
  // applies once, so the second attempt gets through.
  await scenario({ rules: [{ route: '/notification/app-feedback', status: 0, times: 1 }] });
  const submit = page.getByRole('button', { name: 'Submit' });
  await submit.click();
  await page.getByRole('button', { name: 'Try again' }).waitFor();
  const back = page.getByLabel('back').last();
  await back.click();
  // The first press leads back to the step with the Submit button, the second to the form. Without
  // the wait between them, the second could hit the page that is still closing.
  await submit.waitFor();
  await back.click();
  expect(await message.inputValue()).toBe('The search finds nothing.');

  await page.getByRole('button', { name: 'Next' }).last().click();
  await page.getByText('MAREN SOLVIK', { exact: true }).last().waitFor();
  await submit.click();
  await page.getByText('Thank you!').waitFor();
  await page.getByRole('button', { name: 'Done' }).click();
  await atHome(page);
});

test('interests that could not be saved stay selected, and are saved after a restart', async () => {
  const journey = await phone({ as: 'parent' });
  const { page, scenario, expectErrors, backend } = journey;
  const housing = page.getByRole('button', { name: 'Housing', exact: true });
  // Filters the backend's log anew on each call, so `vi.waitFor` sees uploads that arrive while it
  // waits.
  const uploads = () =>
    backend.state.requests.filter(({ method, path }) => method === 'PUT' && path.endsWith('/user-preference'));
  const lastUpload = () => uploads().at(-1)?.status;
  const openInterests = async () => {
    await openRoute(journey, 'customiseInterestsPage');
    await page.getByText('Choose your interests').waitFor();
  };

  await atHome(page);
  await openInterests();
  expectErrors('500');
  // Without `times`, the rule holds until it is cleared, so repeated uploads fail as well.
  await scenario({ rules: [{ route: '/recordia/api/v1/user-preference', method: 'PUT', status: 500 }] });
  await housing.click();
  await page.getByText('Changes saved').waitFor();
  await goBack(page);
  // The failure must have happened before the rule is cleared. Otherwise the first upload might
  // succeed, and the restart would prove nothing.
  await vi.waitFor(() => expect(lastUpload()).toBe(500), 5000);

  await scenario({ clear: true });
  await page.reload();
  await atHome(page);
  await vi.waitFor(() => expect(lastUpload()).toBe(200), 5000);
  await openInterests();
  expect(await housing.getAttribute('aria-pressed')).toBe('true');
});
