import { act } from '@testing-library/react';
import { expect, it } from 'vitest';
import { navigateToRoute } from '@/base/root-routes';
import { injectReducer, store } from '@/base/store';
import { answerRequests, currentPage, renderScreen, settled } from '@/testing';
import { eventDetailSelector } from './event-detail-selectors';
import { EventsReducer } from './events-slice';
import { openEvent } from './open-event';

const open = (id: string) => openEvent({ id, isMultiLocation: false }, { getFilter: () => ({ date: 'anyDay' }) });
const shownEvent = () => eventDetailSelector(store.getState())?.id;

it('opens no event after the user has left the page, and keeps the stored one', async () => {
  injectReducer({ events: EventsReducer });
  let release = () => {};
  const late = new Promise<void>((resolve) => {
    release = resolve;
  });
  const answers = [Promise.resolve(), late];
  answerRequests(async ({ body }) => {
    await answers.shift();
    return { data: { ...(body as object), type: 'Event', title: 'Fair', eventVenues: [{}] } };
  });
  await renderScreen({}, 'events');
  await act(() => open('first'));
  expect([currentPage(), shownEvent()]).toEqual(['eventDetails', 'first']);
  void open('second');
  await settled();
  act(() => navigateToRoute('articles'));
  release();
  await settled();
  expect([currentPage(), shownEvent()]).toEqual(['articles', 'first']);
});
