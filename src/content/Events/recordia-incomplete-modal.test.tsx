import { render, screen } from '@testing-library/react';
import { expect, it, vi } from 'vitest';
import { AnalyticsLogger } from '@/base/analytics/analytics-logger';
import * as webViews from '@/navigation/helpers/navigate-to-web-view';
import { RecordiaPerson } from '@/profile/person-data/recordia-client';
import { RECORDIA_FAQ_URL } from '@/profile/web-addresses';
import { press, TestFrame } from '@/testing';
import { generateScreenName, logApplyFilterEvent } from './events-analytics';
import { buildDefaultFilter } from './events-slice';
import { getRecordiaIncompleteField, RecordiaIncompleteModal } from './recordia-incomplete-modal';

const complete = { name: 'MAREN', jwdxqb: 'S1', sex: 'FEMALE', dob: new Date(), address: { postal: '310012' } };

it.each([
  [{}, []],
  [{ address: null }, ['Postal Code']],
  [{ address: { postal: '' }, name: '' }, ['Name', 'Postal Code']],
  [{ dob: new Date('soon') }, ['Date of Birth']],
  [
    { name: '', jwdxqb: undefined, sex: '', dob: null, address: undefined },
    ['Name', 'KTWX/XQB', 'Gender', 'Date of Birth', 'Postal Code'],
  ],
])('finds in a record with %o the missing fields %j', (change, fields) => {
  expect(getRecordiaIncompleteField(new RecordiaPerson({ ...complete, ...change } as object))).toEqual(fields);
});

it('lists the missing fields, and links to a help page', async () => {
  const openWeb = vi.spyOn(webViews, 'navigateToWebView').mockResolvedValue();
  render(<RecordiaIncompleteModal incompleteFields={['Gender', 'Shoe size']} />, { wrapper: TestFrame });
  expect(screen.getByText('Gender').parentElement?.textContent).toBe('Gender not found');
  screen.getByText('Shoe size');
  await press(/View Auvent Recordia FAQs/, 'link');
  const options = { displaySubtitle: true, screenName: 'external@.edit_recordia_faq' };
  expect(openWeb).toHaveBeenCalledWith(undefined, RECORDIA_FAQ_URL, options);
});

it('logs a filter with the codes of the analytics', () => {
  const logEvent = vi.spyOn(AnalyticsLogger, 'logEvent').mockReturnValue();
  logApplyFilterEvent({
    ...buildDefaultFilter(true),
    eventTypes: ['Course', 'Activity'],
    sessionLanguages: ['EN', 'ZH'],
  });
  const codes = { free_event: 'false', event_date: 'any', region: 'near', locationDistance: '2', eventFor: 'seniors' };
  const lists = { eventType: 'course,act', eventCategory: '', language: 'en,zh' };
  expect(logEvent).toHaveBeenCalledWith('event_filter', { ...codes, ...lists });
  expect(generateScreenName('List', 'SENIOR')).toBe('activeAgeingEventList');
  expect(generateScreenName('Details', 'OTHERS', 'C1/Event/S')).toBe('familiesEventDetails@C1/Event/S');
});
