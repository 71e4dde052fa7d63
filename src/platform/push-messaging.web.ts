import { showSystemNotification } from './browser-notifications';
import { browserStorage } from './browser-storage';
import { createListeners } from './listeners';
import type { PushMessage } from './push-messaging-types';
import { uuid } from './secure-random';
import { settings } from './settings';
import { textsOf } from './texts-of';
import type { Unsubscribe } from './types';

export type { PushMessage };

const FIRST_PAUSE = 1_000;
const LONGEST_PAUSE = 60_000;

/** The stored text that changes whenever a tab opens its stream. */
const LATEST_STREAM = 'latestStream';

const storage = browserStorage('push.');
const arrivals = createListeners<PushMessage>();
const openings = createListeners<PushMessage>();

const hasListeners = () => !arrivals.isEmpty || !openings.isEmpty;

/** Replaces the push service in browsers: the local backend sends its messages as server-sent events. */
let stream: EventSource | undefined;
let retry: ReturnType<typeof setTimeout> | undefined;
let pause = FIRST_PAUSE;

/** Undefined when the text isn't a message. */
function parseMessage(text: string): PushMessage | undefined {
  let received: unknown;
  try {
    received = JSON.parse(text);
  } catch {
    return undefined;
  }
  if (typeof received !== 'object' || received === null) return undefined;
  const field = (name: string): unknown => Object.entries(received).find(([key]) => key === name)?.[1];
  const { title = '', body = '' } = textsOf(field('notification'));
  return {
    messageId: String(field('messageId') ?? uuid()),
    data: textsOf(field('data')),
    ...(field('notification') ? { notification: { title, body } } : {}),
  };
}

function receive(message: PushMessage): void {
  const open = () => openings.emit(message);
  // As on a phone, the system shows messages in the background. The app only learns of them when they are pressed.
  if (document.hidden && message.notification && showSystemNotification(message.notification, open)) return;
  arrivals.emit(message);
}

function connect(): void {
  if (stream || typeof EventSource === 'undefined') return;
  const opened = new EventSource(`${settings.QELDomain}/dev/push`);
  stream = opened;
  void storage.setItem(LATEST_STREAM, uuid());
  opened.onopen = () => {
    pause = FIRST_PAUSE;
  };
  opened.onmessage = ({ data }) => {
    const message = parseMessage(String(data));
    if (message) receive(message);
  };
  opened.onerror = () => {
    // The browser reconnects by itself when the connection is lost, but not when the server has refused it.
    if (opened.readyState !== EventSource.CLOSED || stream !== opened) return;
    stream = undefined;
    retry = setTimeout(connect, pause);
    pause = Math.min(pause * 2, LONGEST_PAUSE);
  };
}

function disconnect(): void {
  clearTimeout(retry);
  stream?.close();
  stream = undefined;
}

// All tabs together may have only six connections to one server, and the app wouldn't load in a seventh tab. So hidden
// tabs close their streams when another one opens its own.
storage.onChangeElsewhere(LATEST_STREAM, () => {
  if (document.hidden) disconnect();
});
document.addEventListener('visibilitychange', () => {
  if (!document.hidden && hasListeners()) connect();
});

/** The stream stays open as long as there are listeners. */
function subscribe(listeners: typeof arrivals, listener: (message: PushMessage) => void): Unsubscribe {
  const remove = listeners.add(listener);
  clearTimeout(retry);
  connect();
  return () => {
    remove();
    if (!hasListeners()) disconnect();
  };
}

export async function getToken(): Promise<string> {
  const known = await storage.getItem('token');
  if (known) return known;
  const token = `browser-${uuid()}`;
  await storage.setItem('token', token);
  return token;
}

/** No-op: a browser's token never changes. */
export const onTokenRefresh =
  (_listener: (token: string) => void): Unsubscribe =>
  () => {};

export const onMessage = (listener: (message: PushMessage) => void): Unsubscribe => subscribe(arrivals, listener);

export const onNotificationOpened = (listener: (message: PushMessage) => void): Unsubscribe =>
  subscribe(openings, listener);

export const getInitialNotification = async (): Promise<PushMessage | null> => null;
