import { showSystemNotification } from './browser-notifications';
import { browserStorage } from './browser-storage';
import type { PushMessage } from './push-messaging-types';
import { uuid } from './secure-random';
import { settings } from './settings';
import type { Unsubscribe } from './types';

export type { PushMessage };

const FIRST_PAUSE = 1_000;
const LONGEST_PAUSE = 60_000;

const storage = browserStorage('push.');
const messageListeners = new Set<(message: PushMessage) => void>();
const openedListeners = new Set<(message: PushMessage) => void>();

/** The browser has no push service of its own here: the local backend sends its messages as a stream of events. */
let stream: EventSource | undefined;
let retry: ReturnType<typeof setTimeout> | undefined;
let pause = FIRST_PAUSE;

const texts = (value: unknown): Record<string, string> =>
  typeof value === 'object' && value !== null
    ? Object.fromEntries(
        Object.entries(value).map(([key, text]) => [key, typeof text === 'string' ? text : JSON.stringify(text)]),
      )
    : {};

/** Undefined for what is no message. */
export function parseMessage(text: string): PushMessage | undefined {
  let received: unknown;
  try {
    received = JSON.parse(text);
  } catch {
    return undefined;
  }
  if (typeof received !== 'object' || received === null) return undefined;
  const field = (name: string): unknown => Object.entries(received).find(([key]) => key === name)?.[1];
  const { title = '', body = '' } = texts(field('notification'));
  return {
    messageId: String(field('messageId') ?? uuid()),
    data: texts(field('data')),
    ...(field('notification') ? { notification: { title, body } } : {}),
  };
}

function receive(message: PushMessage): void {
  const open = () => {
    for (const listener of [...openedListeners]) listener(message);
  };
  // As on a phone: in the background the system shows the message, and the app hears of it when it is pressed.
  if (document.hidden && message.notification && showSystemNotification(message.notification, open)) return;
  for (const listener of [...messageListeners]) listener(message);
}

function connect(): void {
  if (stream || typeof EventSource === 'undefined') return;
  const opened = new EventSource(`${settings.QELDomain}/dev/push`);
  stream = opened;
  opened.onopen = () => {
    pause = FIRST_PAUSE;
  };
  opened.onmessage = ({ data }) => {
    const message = parseMessage(String(data));
    if (message) receive(message);
  };
  opened.onerror = () => {
    // The browser itself reconnects after a lost connection, but not after a refusal.
    if (opened.readyState !== EventSource.CLOSED || stream !== opened) return;
    stream = undefined;
    retry = setTimeout(connect, pause);
    pause = Math.min(pause * 2, LONGEST_PAUSE);
  };
}

function disconnectIfUnused(): void {
  if (messageListeners.size + openedListeners.size > 0) return;
  clearTimeout(retry);
  stream?.close();
  stream = undefined;
}

function subscribe(
  listeners: Set<(message: PushMessage) => void>,
  listener: (message: PushMessage) => void,
): Unsubscribe {
  // An entry of its own, so that one function may subscribe twice.
  const entry = (message: PushMessage) => listener(message);
  listeners.add(entry);
  clearTimeout(retry);
  connect();
  return () => {
    listeners.delete(entry);
    disconnectIfUnused();
  };
}

export async function getToken(): Promise<string> {
  const known = await storage.getItem('token');
  if (known) return known;
  const token = `browser-${uuid()}`;
  await storage.setItem('token', token);
  return token;
}

/** A browser keeps its token. */
export const onTokenRefresh =
  (_listener: (token: string) => void): Unsubscribe =>
  () => {};

export const onMessage = (listener: (message: PushMessage) => void): Unsubscribe =>
  subscribe(messageListeners, listener);

export const onNotificationOpened = (listener: (message: PushMessage) => void): Unsubscribe =>
  subscribe(openedListeners, listener);

export const getInitialNotification = async (): Promise<PushMessage | null> => null;
