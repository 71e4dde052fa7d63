/** A message of the push service. `data` alone, without `notification`, is a message that nobody sees. */
export type PushMessage = {
  messageId: string;
  notification?: { title: string; body: string };
  data?: Record<string, string>;
};
