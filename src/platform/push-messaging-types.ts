/** A message from the push service. The user doesn't see a message without `notification`. */
export type PushMessage = {
  messageId: string;
  notification?: { title: string; body: string };
  data?: Record<string, string>;
};
