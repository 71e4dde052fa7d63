/*
 * Checks the texts shown with the results, and the markers that `CraiMapMarkerStrategy` yields for
 * clusters of institutions. The functions are called directly with plain values, without rendering
 * anything.
 */
import { CraiServiceTypeCode } from '@contracts/crai/crai-enumerations';
import { CraiApiDomain } from '@contracts/crai/crai-records';
import { expect, it } from 'vitest';
import { transformToMapMarkerViewModel } from '@/lib/mapview/map-markers';
import { resultSummary } from '@/shared/location/result-list-header';
import { hasContactNumber } from '@/shared/widgets/phone-number';
import { formatAddress } from '../crai-display';
import { CraiMapMarkerStrategy } from './crai-map-marker-strategy';
import { distanceText } from './result-texts';

// Each row holds the total, the radius in metres, the kind of search and the expected pair of
// texts. An institution chosen by name has no distance text, and its count therefore ends without
// the separating dot.
it.each([
  [1, 500, {}, ['1 result • ', 'Within 500m']],
  [24, 2000, { isSearchByCurrentLocation: true }, ['24 results • Near Me • ', 'Within 2km']],
  [0, 1500, {}, ['0 results • ', 'Within 1.5km']],
  [1, 2000, { isSearchByInstitution: true }, ['1 result', undefined]],
])('summarises %d results within %d m, %o, as %o', (total, radius, kind, [count, distance]) => {
  expect(resultSummary(total, radius, kind)).toEqual({ count, distance });
});

// A distance of 0 counts as unknown and gives no text. From 1500 metres the text is in kilometres,
// with a decimal.
it.each([
  [undefined, undefined],
  [0, undefined],
  [850, '850m away'],
  [1500, '1.5km away'],
])('shows a distance of %s as %s', (distanceFromQuery, text) => {
  expect(distanceText({ distanceFromQuery })).toBe(text);
});

it('leaves out the placeholders for missing postal codes and telephone numbers', () => {
  // The placeholder goes only together with the comma and the space before it, so `,000000` stays.
  // Only one is removed: of the two in the last address, the first remains.
  expect(['1 Elm Road, 000000', '1 Elm Road,000000', 'a, 000000, 000000'].map(formatAddress)).toEqual([
    '1 ELM ROAD',
    '1 ELM ROAD,000000',
    'A, 000000',
  ]);
  // Eight zeros stand for a missing number, just like an empty string.
  expect([undefined, '', '00000000', '61234567'].map(hasContactNumber)).toEqual([false, false, false, true]);
});

it('gives each postal code a marker with the category of its first institution', () => {
  const { PH, HC, KP, KN } = CraiServiceTypeCode;
  // All institutions get the same position, so the markers differ only by postal code and
  // category.
  const at = (institutionCode: string, serviceTypeCode: CraiServiceTypeCode | 'new', postalCode: string) => ({
    // The backend may know more categories than the app.
    crai: Object.assign(new CraiApiDomain(), {
      institutionCode,
      serviceTypeCode,
      postalCode,
      latitude: 1,
      longitude: 2,
    }),
  });
  const markers = transformToMapMarkerViewModel({
    clustersByPostalCode: {
      '310001': [at('A', PH, '310001'), at('B', HC, '310001')],
      '310002': [at('C', KP, '310002'), at('C', KP, '310002')],
      '310003': [at('D', KN, '310003'), at('E', KP, '310003')],
      '310004': [at('F', 'new', '310004')],
    },
    mapMarkerStrategy: new CraiMapMarkerStrategy(),
  });
  // The suffix `-multi` needs different institutions: `C` is listed twice at 310002 and still gets
  // the plain marker. At 310001, `PH` comes before `HC`, hence a pharmacy. An unknown category
  // leaves the type undefined instead of failing.
  expect(markers.map(({ id, type }) => [id, type])).toEqual([
    ['310001', 'pharmacy-multi'],
    ['310002', 'kindergarten'],
    ['310003', 'kindergarten-multi'],
    ['310004', undefined],
  ]);
});
