export type UnknownRecord = Readonly<Record<string, unknown>>;

/** Documents from outside may be anything, an error page answered as a success included. */
export const isRecord = (value: unknown): value is UnknownRecord =>
  typeof value === 'object' && value !== null && !Array.isArray(value);

/** The texts of a list. An empty one is dropped: as a pattern it would fit every address. */
export const textsOf = (value: unknown): string[] | undefined =>
  Array.isArray(value) ? value.filter((text): text is string => typeof text === 'string' && text !== '') : undefined;

/** For the log: the reason alone, never the request with its headers. */
export const reasonOf = (error: unknown): string => {
  const message = isRecord(error) ? error.message : error;
  return typeof message === 'string' ? message : 'unknown reason';
};
