/** For documents, messages and errors from outside. They may contain anything, even an error page with status 200. */
export type UnknownRecord = Readonly<Record<string, unknown>>;

export const isRecord = (value: unknown): value is Record<string, unknown> =>
  typeof value === 'object' && value !== null && !Array.isArray(value);

/** Reads own properties only: a name from outside may be that of an inherited one, such as "constructor". */
export const ownMember = (value: unknown, name: string): unknown =>
  isRecord(value) && Object.hasOwn(value, name) ? value[name] : undefined;

/** For the log: only the error's message, without the request and its headers. */
export const reasonOf = (error: unknown): string => {
  const message = isRecord(error) ? error.message : error;
  return typeof message === 'string' ? message : 'unknown reason';
};
