/** A message of the push service. `data` alone, without `notification`, is a message that nobody sees. */
export type PushMessage = {
  messageId: string;
  notification?: { title: string; body: string };
  data?: Record<string, string>;
};

/** Messages carry texts only; whatever else the sender put in is written as JSON. */
export const textsOf = (data: unknown): Record<string, string> =>
  Object.fromEntries(
    Object.entries(typeof data === 'object' && data !== null ? data : {}).map(([key, value]) => [
      key,
      typeof value === 'string' ? value : JSON.stringify(value),
    ]),
  );
