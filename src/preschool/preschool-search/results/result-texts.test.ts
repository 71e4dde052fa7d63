import { PreschoolServiceModel, PreschoolServiceType } from '@contracts/preschool/preschool-enumerations';
import type { PreschoolService } from '@contracts/preschool/preschool-records';
import { expect, it } from 'vitest';
import { generateBins, selectedBins } from './filter/histogram-bins';
import { distanceLabel, highestPrice, priceText, serviceLabel } from './result-texts';

const service = (type: PreschoolServiceType, ...prices: number[]): PreschoolService => ({
  level: 'N2',
  type,
  prices: prices.map((price) => ({ price, type: 'SC' })),
});

it.each([
  [[service(PreschoolServiceType.HALF_DAY_AM, 450, 1234.5), service(PreschoolServiceType.FULL_DAY, 720)], '$1,234.50'],
  [[service(PreschoolServiceType.FULL_DAY, 0)], '$ —'],
  [[service(PreschoolServiceType.FULL_DAY)], '$ —'],
  [[], '$ —'],
])('shows the highest price of all services', (services, text) => {
  expect(priceText(highestPrice({ services }))).toBe(text);
});

it('names the service that was searched for, or else the longest one', () => {
  const centre = {
    serviceModel: PreschoolServiceModel.CC,
    services: [service(PreschoolServiceType.HALF_DAY_AM), service(PreschoolServiceType.FULL_DAY)],
  };
  expect(serviceLabel(centre, { level: 'N2' })).toBe('Childcare Full Day');
  expect(serviceLabel(centre, { level: 'INFANT', serviceType: 'HALF_DAY_PM' })).toBe('Infant Care Half Day');
});

it('shows the distance if it is known', () => {
  const distances = [850, 1250, 0, undefined].map((distanceFromQuery) => distanceLabel({ distanceFromQuery }));
  expect(distances).toEqual(['850m away', '1.25km away', '0m away', null]);
});

it.each([
  [{ 0: 12, 200: 30, 400: 60 }, [15, 30, 55, 0]],
  [{ 0: 3 }, [10, 0, 0, 0]],
  [{ 0: 0, 200: 97 }, [5, 54, 0, 0]],
  // The bin at 3000 is outside the histogram, but its count still sets the scale.
  [{ 400: 45, 3000: 90 }, [0, 0, 30, 0]],
])('gives the histogram bars for the counts %j the right heights', (counts, firstHeights) => {
  const bins = generateBins(Object.entries(counts).map(([limit, count]) => ({ binLowerLimit: Number(limit), count })));
  expect(bins).toHaveLength(15);
  expect(bins.slice(0, 4).map(({ height }) => height)).toEqual(firstHeights);
});

it('highlights the bars inside the fee range', () => {
  expect([selectedBins({ min: 400, max: 1000 }), selectedBins({ min: 0 })]).toEqual([
    [2, 5],
    [0, 15],
  ]);
});
