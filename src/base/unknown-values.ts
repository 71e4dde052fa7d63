/** Documents, messages and errors from outside may be anything, an error page answered as a success included. */
export type UnknownRecord = Readonly<Record<string, unknown>>;

export const isRecord = (value: unknown): value is Record<string, unknown> =>
  typeof value === 'object' && value !== null && !Array.isArray(value);

/** Names come from outside, too, and must not reach what objects inherit. */
export const ownMember = (value: unknown, name: string): unknown =>
  isRecord(value) && Object.hasOwn(value, name) ? value[name] : undefined;

/** For the log: the reason alone, never the request with its headers. */
export const reasonOf = (error: unknown): string => {
  const message = isRecord(error) ? error.message : error;
  return typeof message === 'string' ? message : 'unknown reason';
};
