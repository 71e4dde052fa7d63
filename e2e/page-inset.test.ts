import { expect, test } from 'vitest';
import { phones } from './journey';

const phone = phones();

// The first page has an inset of its own, the second has none.
test.each([
  ['dsButtonsPage', 'Single Bar Selector'],
  ['appointmentListingPage', 'Viewing as'],
])('a full-width row on %s spans the screen, with its text at the page inset', async (route, text) => {
  const { page } = await phone({ as: 'parent', path: `/dev/open/${route}` });
  const label = page.getByText(text, { exact: true }).first();
  await label.waitFor();
  const place = () =>
    label.evaluate((element) => {
      const widths = [];
      for (let box = element.parentElement; box; box = box.parentElement)
        widths.push(box.getBoundingClientRect().width);
      return { left: element.getBoundingClientRect().left, row: widths.find((width) => width > 350) };
    });
  // Polls, because the page is still sliding in.
  await expect.poll(place).toEqual({ left: 20, row: 390 });
});
