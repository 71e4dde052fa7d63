import type { EventSessionApiDomain } from '@contracts/content/content-records';
import { deepEqual } from '@/base/deep-equal';

type Sessions = readonly EventSessionApiDomain[];

/** Returns the value that all sessions share, or undefined. Compares values deeply. Missing values count as equal. */
function common<T>(sessions: Sessions, pick: (session: EventSessionApiDomain) => T): T | undefined {
  const [first, ...others] = sessions.map(pick);
  return others.every((value) => deepEqual(value, first)) ? first : undefined;
}

export const aggregateTime = (sessions: Sessions) =>
  common(sessions, ({ time }) => ({ startTime: time?.startTime ?? undefined, endTime: time?.endTime ?? undefined }));

export const aggregateDate = (sessions: Sessions) =>
  common(sessions, ({ time }) => ({
    startDate: time?.startDate ?? undefined,
    endDate: time?.endDate ?? undefined,
    rrule: time?.rrule ?? undefined,
    desc: time?.desc ?? undefined,
  }));

export const aggregateLanguage = (sessions: Sessions) => common(sessions, ({ language }) => language ?? undefined);

export const aggregatePrice = (sessions: Sessions) =>
  common(sessions, ({ price }) => ({
    min: price?.min ?? undefined,
    max: price?.max ?? undefined,
    desc: price?.desc ?? undefined,
  }));

/** Returns the values that all sessions of a venue share. */
export const aggregateSessions = (sessions: Sessions) => ({
  time: aggregateTime(sessions),
  price: aggregatePrice(sessions),
  date: aggregateDate(sessions),
  languages: aggregateLanguage(sessions),
});
