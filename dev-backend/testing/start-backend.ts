import { createBackend } from '../backend';

/**
 * Starts a local backend for a test. `as` sends requests as one of its people, and returns the response's body together
 * with its status:
 *
 *     const { as } = startBackend();
 *     const { status, data } = await as('parent').get('recordia/api/v1/me');
 *     await as('senior').put('recordia/api/v1/user-preference', { preferences });
 */
export function startBackend() {
  const backend = createBackend();
  const { app, state } = backend;

  function as(key: string) {
    const person = state.sessions.person(key);
    if (!person) throw new Error(`${key} is none of ${state.sessions.people().map((it) => it.key)}`);
    const { token } = state.sessions.start(person);
    const call = (method: string) => async (path: string, body?: object) => {
      const response = await app.request(`/${path.replace(/^\//, '')}`, {
        method,
        headers: { authorization: `QELToken ${token}`, 'content-type': 'application/json' },
        body: body && JSON.stringify(body),
      });
      // biome-ignore lint/suspicious/noExplicitAny: tests read responses of every form
      const answer: any = await response.json();
      return { status: response.status, ...answer };
    };
    return { person, get: call('GET'), post: call('POST'), put: call('PUT'), delete: call('DELETE') };
  }
  return { ...backend, as };
}
