import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { login, logout } from '../global-actions';
import { injectReducer, store } from '../store';
import {
  AnalyticsEventsReducer,
  addAnalyticsEvent,
  analyticsEventsSelectors,
  pruneAnalyticsEvent,
} from './analytics-events-slice';
import { AnalyticsLogger, FirebaseEventLogger } from './analytics-logger';

vi.mock('@/platform/analytics-service', () => ({ logEvent: () => {}, setUserId: () => {} }));

const held = () => {
  const { clicks = [], impressions = [] } = analyticsEventsSelectors.getAnalyticsEvents(store.getState()) ?? {};
  return [clicks.map((it) => it.itemId), impressions.map((it) => it.itemId)];
};

beforeEach(() => {
  vi.useFakeTimers({ now: 1_000_000 });
  injectReducer({ analyticsEvents: AnalyticsEventsReducer });
  store.dispatch(logout());
});
afterEach(() => {
  vi.useRealTimers();
});

it('stores taps and impressions, but only of service bundles and e-services', () => {
  const events = new FirebaseEventLogger();
  events.logEvent('select_content', { content_type: 'service_bundles', item_id: 'a' });
  events.logEvent('select_content', { content_type: 'articles', item_id: 'b' });
  events.logEvent('impression', { content_type: 'eservices', item_id: 'c' });
  events.logEvent('webview', { content_type: 'eservices', item_id: 'd' });
  AnalyticsLogger.logEvent('select_content', { content_type: 'eservices', item_id: 'from a test' });
  expect(held()).toEqual([['a'], ['c']]);

  store.dispatch(login(true));
  expect(held()).toEqual([['a'], ['c']]);
  store.dispatch(login(false));
  expect(held()).toEqual([[], []]);
});

it('drops records that have reached the maximum age', () => {
  for (const [itemId, age] of [
    ['old', 5001],
    ['full age', 5000],
    ['young', 4999],
  ] as const) {
    const record = { itemId, contentType: 'eservices', timestamp: Date.now() - age } as const;
    store.dispatch(addAnalyticsEvent('select_content', record));
    store.dispatch(addAnalyticsEvent('impression', record));
  }
  store.dispatch(pruneAnalyticsEvent(5000));
  expect(held()).toEqual([['young'], ['young']]);
});
