import { expect, it, vi } from 'vitest';
import { AnalyticsLogger } from '@/base/analytics/analytics-logger';
import { filterPeakQuery, logAbandonedTerms, logSuccessfulTerms } from './search-terms';

it.each([
  ['', []],
  ['a ab abc', ['abc']],
  ['a ab abc ab a - b bc', ['abc', 'bc']],
  ['ab a', ['a']],
  ['a abc abd ab', ['ab']],
  ['a -', []],
  ['-', ['']],
  ['a ab b bc c cd', ['ab', 'bc', 'cd']],
])('extracts from the inputs "%s" the search terms %j', (inputs, peaks) => {
  const typed = inputs ? inputs.split(' ').map((input) => input.replace('-', '')) : [];
  expect(filterPeakQuery(typed)).toEqual(peaks);
});

it('logs the search terms with the service that was opened', () => {
  const logEvent = vi.spyOn(AnalyticsLogger, 'logEvent');
  const common = { content_type: 'eservices_search_terms', item_id: 'search_terms' };
  const found = { eservice_uuid: 'u1', item_index: '2' };
  logSuccessfulTerms(['p', 'pa', 'p', 'pass'], 'u1', 2);
  logSuccessfulTerms([], 'u1', 2);
  logAbandonedTerms(['p', 'pa'], 'clear_search');
  expect(logEvent.mock.calls.map(([, parameters]) => parameters)).toEqual([
    { ...common, ...found, search_term: 'pa', event_type: 'press_search_result' },
    { ...common, ...found, search_term: 'pass', event_type: 'press_search_result_success' },
    { ...common, ...found, search_term: undefined, event_type: 'press_search_result_success' },
    { ...common, search_term: 'pa', event_type: 'clear_search' },
  ]);
});
