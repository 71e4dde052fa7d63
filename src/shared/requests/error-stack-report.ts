import { AnalyticsLogger } from '@/base/analytics/analytics-logger';
import { DeviceInfoUtil } from '@/platform/device';

const EVENT_NAME = 'LOGIN_ISSUE_POST';
const CHUNK_LENGTH = 100;
/** With the device's id an event then has 25 parameters, the most that the analytics service takes. */
const CHUNKS_IN_EVENT = 24;

type Chunk = readonly [name: string, text: string];

/** The text in pieces named "debug_1", "debug_2" …, as many to a group as fit into one event. */
export function getErrorStackInChunks(stack: string): Chunk[][] {
  const texts = stack.match(new RegExp(`[^]{1,${CHUNK_LENGTH}}`, 'g')) ?? [];
  const chunks = texts.map((text, index): Chunk => [`debug_${index + 1}`, text]);
  return Array.from({ length: Math.ceil(chunks.length / CHUNKS_IN_EVENT) }, (_, group) =>
    chunks.slice(group * CHUNKS_IN_EVENT, (group + 1) * CHUNKS_IN_EVENT),
  );
}

/** Sends the failure of a login request to the analytics, where the longest text has 100 characters. */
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
