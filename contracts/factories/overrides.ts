import type { LocalDate, LocalTime } from '@js-joda/core';

/** Members that callers can override in a sample record and its nested records. Dates and times can be strings. */
export type Overrides<T> = T extends LocalDate | LocalTime
  ? T | string
  : T extends readonly (infer E)[]
    ? readonly Overrides<E>[]
    : T extends object
      ? { readonly [K in keyof T]?: Overrides<T[K]> | null }
      : T;

/** Merges the given members into the samples. Missing values, false, 0 and empty strings don't replace a sample. */
export function fallBackTo<T extends object>(samples: Partial<T>, given: object | null | undefined): Partial<T> {
  return { ...samples, ...Object.fromEntries(Object.entries(given ?? {}).filter(([, value]) => value)) };
}
