/*
 * Tests two development pages that deal with payment codes: one parses the text of a code, the
 * other reads a code from a picture. Both are opened on top of the home page, once that has
 * loaded. The outcome is judged by the text that the page then shows.
 */
import type { Page } from 'playwright-core';
import { test } from 'vitest';
import { atHome, type Journey, openRoute, phones } from './journey';

const phone = phones();

async function openPage(journey: Journey, route: string) {
  await atHome(journey.page);
  await openRoute(journey, route);
}

const parse = async (page: Page, code: string) => {
  await page.getByLabel('QZQR Decode Code').fill(code);
  await page.getByRole('button', { name: 'Parse QZQR Code' }).click();
};

test('the parser reads a payment code, even with a wrong checksum', async () => {
  const journey = await phone({ as: 'parent' });
  const { page } = journey;
  await openPage(journey, 'qzqrParserPage');
  const code = await page.getByLabel('QZQR Decode Code').inputValue();
  await parse(page, code);
  await page.getByText('Harbour Bakery', { exact: true }).waitFor();
  // Swaps one letter for another, so the text keeps its length and only the checksum at its end no
  // longer fits.
  await parse(page, code.replace('Harbour', 'Harvour'));
  await page.getByText('Harvour Bakery', { exact: true }).waitFor();
});

test('a code is read from a picture in the gallery', async () => {
  const journey = await phone({ as: 'parent' });
  const { page, address } = journey;
  await openPage(journey, 'qrGalleryPage');
  // Starts listening before the click, or the event could pass unnoticed. It is awaited only once
  // the picture is ready.
  const picking = page.waitForEvent('filechooser');
  await page.getByRole('button', { name: 'Direct gallery select' }).click();
  const picture = await fetch(`${address}/benefit-pages/codes/QZQR:mill-bakery.png`);
  const buffer = Buffer.from(await picture.arrayBuffer());
  await (await picking).setFiles({ name: 'code.png', mimeType: 'image/png', buffer });
  await page.getByText('QR 1: QZQR:mill-bakery').waitFor();
  await page.getByText('Image Title: code.png').waitFor();
});
