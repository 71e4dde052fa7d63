import { randomUUID } from 'node:crypto';
import { Hono } from 'hono';
import { streamSSE } from 'hono/streaming';
import { AssociateUser, UpdateToken } from '../contracts/notification/push';
import { answer, forSignedIn, validBody } from './answers';
import type { BackendState } from './state';

export type PushMessage = {
  title?: string;
  body?: string;
  data?: Record<string, string>;
  /** The key of the person who receives the message. Undefined: everybody does. */
  to?: string;
};

export function createPush() {
  const listeners = new Set<(message: string) => void>();
  /** The owner of each push token. Undefined: the app hasn't named the owner since this backend started. */
  const owners = new Map<string, string | undefined>();
  const reaches = (person: string) =>
    owners.size === 0 || [...owners.values()].some((owner) => owner === undefined || owner === person);
  return {
    listeners,
    owners,
    send({ title, body, data, to }: PushMessage) {
      if (to !== undefined && !reaches(to)) return;
      const notification = title || body ? { title, body } : undefined;
      const message = JSON.stringify({ messageId: randomUUID(), notification, data });
      for (const listener of listeners) listener(message);
    },
  };
}

/** Push messages reach the browser as server-sent events. */
export const pushRouter = (state: BackendState) => {
  const { push } = state;
  return new Hono()
    .get('/dev/push', (context) =>
      streamSSE(context, async (stream) => {
        const listener = (data: string) => void stream.writeSSE({ data });
        const tellAlive = () => void stream.writeSSE({ event: 'alive', data: '' });
        push.listeners.add(listener);
        tellAlive();
        const pulse = setInterval(tellAlive, 20_000);
        await new Promise<void>((end) => stream.onAbort(end));
        clearInterval(pulse);
        push.listeners.delete(listener);
      }),
    )
    .post(UpdateToken.route, async (context) => {
      const request = await validBody(context, UpdateToken.Transformer.transformUpdateTokenRequestApiDtoToDomain);
      const owner = push.owners.get(request.oldToken ?? '');
      if (request.oldToken) push.owners.delete(request.oldToken);
      push.owners.set(request.newToken, owner);
      return answer(context, {});
    })
    .post(
      AssociateUser.route,
      forSignedIn(state, async (context, { person }) => {
        const request = await validBody(context, AssociateUser.Transformer.transformAssociateUserRequestApiDtoToDomain);
        if (request.pushToken) push.owners.set(request.pushToken, person.key);
        return answer(context, {});
      }),
    );
};
