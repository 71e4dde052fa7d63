/*
 * Checks the lines that `feeLine` builds, with a small function in place of the translated text.
 */
import { expect, it } from 'vitest';
import { feeLine } from './vkrz-benefits';

it.each([
  [{ subsidyFee: [85] }, 'Up to $85 off'],
  [{ subsidyFee: [23.5] }, 'Up to $23.50 off'],
  [{ subsidyFee: [261.5, 16, 40] }, 'Up to \n$16 - $261.50 off'],
  [{ subsidyFee: [2], isFixedFee: true }, '$2'],
])('formats %o as %j', (tier, line) => {
  expect(feeLine(tier, (amount) => `Up to <b>${amount}</b> off`)).toBe(line);
});

// The range arrives as a line break and `$16 - $40`, so the line break comes first.
it('has no empty line in languages that begin with the amount', () => {
  expect(feeLine({ subsidyFee: [16, 40] }, (amount) => `<b>${amount}</b> வரை தள்ளுபடி`)).toBe('$16 - $40 வரை தள்ளுபடி');
});
