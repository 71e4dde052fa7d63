import { AnalyticsLogger } from '@/base/analytics/analytics-logger';
import { DeviceInfoUtil } from '@/platform/device';

const EVENT_NAME = 'LOGIN_ISSUE_POST';
const CHUNK_LENGTH = 100;
/** With the device id, an event then has 25 parameters: the maximum of the analytics service. */
const CHUNKS_IN_EVENT = 24;

type Chunk = readonly [name: string, text: string];

/** Splits the text into pieces named "debug_1", "debug_2" … Each group of pieces fits into one event. */
export function getErrorStackInChunks(stack: string): Chunk[][] {
  const texts = stack.match(new RegExp(`[^]{1,${CHUNK_LENGTH}}`, 'g')) ?? [];
  const chunks = texts.map((text, index): Chunk => [`debug_${index + 1}`, text]);
  return Array.from({ length: Math.ceil(chunks.length / CHUNKS_IN_EVENT) }, (_, group) =>
    chunks.slice(group * CHUNKS_IN_EVENT, (group + 1) * CHUNKS_IN_EVENT),
  );
}

/** Sends the error of a failed login request to the analytics, which accept at most 100 characters a text. */
export function reportErrorStack(failure: unknown): void {
  const device_id = DeviceInfoUtil.uniqueDeviceId;
  const { name, message, stack } = failure instanceof Error ? failure : new Error(String(failure));
  if (!stack) {
    AnalyticsLogger.logEvent(EVENT_NAME, { device_id, debug_1: name, debug_2: message });
    return;
  }
  for (const [index, chunks] of getErrorStackInChunks(stack).entries()) {
    AnalyticsLogger.logEvent(`${EVENT_NAME}_${index}`, { device_id, ...Object.fromEntries(chunks) });
  }
}
