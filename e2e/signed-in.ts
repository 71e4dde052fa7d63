import type { Browser, Page } from 'playwright-core';
import { openPhone, type SignedIn, webPage } from './phone';

export async function choosePerson(page: Page, name: string) {
  // The frame may still be sliding in, and clicks would miss.
  await webPage(page).getByLabel(name).press('Space');
  await webPage(page).getByRole('button', { name: 'Log in' }).press('Enter');
}

export async function logIn(page: Page, name: string) {
  await choosePerson(page, name);
  await webPage(page).getByRole('button', { name: 'Agree' }).press('Enter');
}

/** Logs a person in through the app's pages. Returns what the app has stored, for use on other phones. */
export async function signIn(browser: Browser, person: string): Promise<SignedIn> {
  const { journey, open, close } = await openPhone(browser);
  try {
    const name = journey.backend.state.sessions.person(person)?.name;
    if (!name) throw new Error(`Nobody has the key "${person}"`);
    await open();
    await journey.page.getByText("Let's get started").click();
    await logIn(journey.page, name);
    // Seniors choose their language first.
    const next = journey.page.getByRole('button', { name: 'Next' });
    const home = journey.page.getByRole('tab', { name: 'Home' });
    await next.or(home).first().waitFor();
    if (await next.isVisible()) await next.click();
    await home.waitFor();
    const { origins } = await journey.page.context().storageState();
    // Leaves out what the flag service has cached. Otherwise, the app wouldn't read the flags of a journey.
    const stored = origins.flatMap((it) => it.localStorage).filter((entry) => entry.name.includes('kindora'));
    return { person, stored };
  } finally {
    await close();
  }
}
