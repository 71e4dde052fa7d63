import { expect, test } from 'vitest';
import { phones } from './journey';

const phone = phones();

test('the app opens at phone size and shows its first screen', async () => {
  const { page } = await phone();
  await page.getByText("Let's get started").waitFor();
  const { width, overflow } = await page.evaluate(() => ({
    width: window.innerWidth,
    overflow: document.documentElement.scrollWidth - window.innerWidth,
  }));
  expect({ width, overflow }).toEqual({ width: 390, overflow: 0 });
});
