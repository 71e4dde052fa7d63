import type { LocalDate, LocalTime } from '@js-joda/core';

/** What a caller may set of a sample record, and of the records in it. Dates and times may be given as texts. */
export type Overrides<T> = T extends LocalDate | LocalTime
  ? T | string
  : T extends readonly (infer E)[]
    ? readonly Overrides<E>[]
    : T extends object
      ? { readonly [K in keyof T]?: Overrides<T[K]> | null }
      : T;

/** The given members over the samples. One that is missing, false, 0 or an empty text leaves the sample in place. */
export function fallBackTo<T extends object>(samples: Partial<T>, given: object | null | undefined): Partial<T> {
  return { ...samples, ...Object.fromEntries(Object.entries(given ?? {}).filter(([, value]) => value)) };
}
