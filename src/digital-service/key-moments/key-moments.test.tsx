/*
 * Tests the two sections of the landing page together, since they share one document and one load
 * state. Before the test the document fails to load, and a single retry then brings in the cards.
 */
import { fireEvent, render, screen } from '@testing-library/react';
import { beforeEach, expect, it, vi } from 'vitest';
import { AnalyticsLogger } from '@/base/analytics/analytics-logger';
import { injectReducer, store } from '@/base/store';
import { answerRequests } from '@/testing/answer-requests';
import { press } from '@/testing/render-screen';
import { settled } from '@/testing/settled';
import { TestFrame } from '@/testing/test-frame';
import { DigitalServicesReducer, digitalServicesActions } from '../digital-services-slice';
import { DailyLifeSection } from './daily-life-section';
import { KeyMoments } from './key-moments';

const logEvent = vi.spyOn(AnalyticsLogger, 'logEvent');
const card = (title: string) => ({ title, navigationAction: {} });
const document = {
  keyMoments: { content: [card('New job'), card('New home'), card('New child'), card('New school'), card('Old age')] },
  dailyLife: { content: [card('Parking')] },
};

// The first load must fail before rendering, so that both sections start with a retry button. The
// answers are switched to the document only after that.
beforeEach(async () => {
  injectReducer({ digitalServices: DigitalServicesReducer });
  answerRequests(() => ({ status: 500 }));
  await store.dispatch(digitalServicesActions.fetchAndSetDigitalServicesContent(null));
  render(
    <TestFrame>
      <KeyMoments analytics={{ section: 'service_landing' }} />
      <DailyLifeSection />
    </TestFrame>,
  );
  expect(screen.getAllByText('Something went wrong')).toHaveLength(2);
  answerRequests(() => ({ body: document }));
  // Only the first of the two buttons is clicked, yet the cards of both sections must appear.
  fireEvent.click(screen.getAllByRole('button', { name: 'Try again' })[0]!);
  await settled();
});

it("reloads both sections with one retry, and logs a card's position in its row", async () => {
  expect(screen.queryByText('Something went wrong')).toBeNull();
  // Drops the calls made so far, so that only the three presses below count.
  logEvent.mockClear();
  await press('New school');
  await press('Old age');
  await press('Parking');
  const common = { section: 'service_landing', content_type: 'service_bundles' };
  // 'New school' is the fourth card, the second in its row, hence 1. 'Old age' is alone in the
  // third row, hence 0. 'Parking' logs nothing, because its section passes the card no
  // analyticsParams.
  expect(logEvent.mock.calls).toEqual([
    ['select_content', { item_id: '1_NEW_SCHOOL', ...common }],
    ['select_content', { item_id: '0_OLD_AGE', ...common }],
  ]);
});
