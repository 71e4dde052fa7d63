/*
 * Tests the segmentation converters together with the rules that apply to their results. A plain
 * object goes through readCreate or readUpdate, and failures then turns what validateRecord
 * reports into strings of path and message. The expected lists therefore depend on the exact
 * wording and on the order of the failures.
 */
import { describe, expect, it } from 'vitest';
import { validateRecord } from '../core';
import { CreateSegmentation, GetSegmentations, UpdateSegmentation } from './segmentation';
import { BaseSegmentValue, DevMenuSegmentValue, DevMenuValue, NavWebViewSegmentValue } from './segmentation-records';

const readCreate = CreateSegmentation.Transformers.transformCreateSegmentationRequestApiDtoToDomain;
const readUpdate = UpdateSegmentation.Transformers.transformUpdateSegmentationRequestApiDtoToDomain;

const webView = {
  type: 'NAV_WEBVIEW',
  prevScreen: 'home',
  nextScreen: 'account',
  webviewLink: 'https://pages.example/news',
};
/**
 * Valid as it stands, so a failure in a case below comes from the member that the case replaces.
 */
const definition = {
  name: 'News',
  value: webView,
  targetSegment: {},
  startDate: '2024-01-01T00:00:00+08:00',
  endDate: '2024-02-01T00:00:00+08:00',
};
const failures = async (record: object) =>
  (await validateRecord(record)).map(({ path, message }) => `${path}: ${message}`);

describe('segment definitions', () => {
  it.each([
    [{ type: 'DEV_MENU', show: true }, DevMenuSegmentValue, []],
    [{ type: 'DEV_MENU', show: 'yes' }, DevMenuSegmentValue, ['value.show: should be a boolean']],
    [webView, NavWebViewSegmentValue, []],
    [{ type: 'BANNER' }, BaseSegmentValue, ['value.type: type must be a valid enum value: DEV_MENU,NAV_WEBVIEW']],
  ])('are converted and validated by type: %o', async (value, recordClass, expected) => {
    const request = readCreate({ ...definition, value });
    expect(request.value).toBeInstanceOf(recordClass);
    expect(request.value.type).toBe(value.type);
    expect(await failures(request)).toEqual(expected);
  });

  it('must start before they end', async () => {
    // Midnight at +08:00 is 16:00 UTC on the day before, so both dates are the same instant
    // although their strings differ. Equal dates break both rules, which shows that the comparison
    // is strict and works on instants, not on text.
    const sameInstant = { ...definition, endDate: '2023-12-31T16:00:00Z' };
    expect(await failures(readCreate(sameInstant))).toEqual([
      'startDate: should be before endDate',
      'endDate: should be after startDate',
    ]);
    // An update can leave out both dates. With startDate alone, its rule still runs and finds no
    // date in endDate to compare with, whereas the absent endDate adds no failure of its own.
    expect(await failures(readUpdate({ id: 'n1' }))).toEqual([]);
    expect(await failures(readUpdate({ id: 'n1', startDate: definition.startDate }))).toEqual([
      'startDate: constraint value should be a valid date time',
    ]);
  });
});

it("reads a user's values if one of them is missing", () => {
  const read = GetSegmentations.Transformers.transformGetSegmentationResponseApiDtoToDomain;
  // The value for DEV_MENU has no type member, since the key already tells the type. The missing
  // NAV_WEBVIEW stays undefined instead of becoming an empty record.
  const { data } = read({ data: { DEV_MENU: { show: true } } });
  expect(data?.DEV_MENU).toBeInstanceOf(DevMenuValue);
  expect([data?.DEV_MENU?.show, data?.NAV_WEBVIEW]).toEqual([true, undefined]);
});
