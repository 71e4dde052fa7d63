import type { Context } from 'hono';
import { HTTPException } from 'hono/http-exception';
import type { ContentfulStatusCode } from 'hono/utils/http-status';
import { validateRecord } from '../contracts/core';
import type { Session } from './sessions';
import type { BackendState } from './state';

/** Sends a successful response in the backend's usual envelope. */
export const answer = (context: Context, data: unknown, status: ContentfulStatusCode = 200) =>
  context.json({ data }, status);

/** Sends an error response in the backend's usual envelope. */
export const refuse = (context: Context, status: ContentfulStatusCode, errorCode: string, errorMessage = errorCode) =>
  context.json({ errorCode, errorMessage }, status);

/** Validates a request against its contract. The response to an invalid one lists the rules that it breaks. */
export async function valid<T extends object>(context: Context, request: T): Promise<T> {
  const failures = await validateRecord(request);
  if (failures.length === 0) return request;
  throw new HTTPException(400, { res: refuse(context, 400, 'SYS_INVALID_PARAM', JSON.stringify(failures)) });
}

/** Reads the request's body with the contract's converter, and validates it. */
export const validBody = async <T extends object>(context: Context, read: (body: unknown) => T): Promise<T> =>
  valid(context, read(await context.req.json()));

/** Reads the request's query with the contract's converter, and validates it. */
export const validQuery = <T extends object>(context: Context, read: (query: object) => T): Promise<T> =>
  valid(context, read(context.req.query()));

/** The app sends the session token in a header, web pages send it in a cookie. */
function tokenOf(context: Context): string {
  const header = context.req.header('authorization');
  const cookie = /(?:^|;\s*)QELToken=([^;]+)/.exec(context.req.header('cookie') ?? '')?.[1] ?? '';
  return header?.startsWith('QELToken ') ? header.slice(9) : decodeURIComponent(cookie);
}

/** The session of a request. Undefined if nobody is signed in: respond with `unauthorised` then. */
export const signedIn = (state: BackendState, context: Context): Session | undefined =>
  state.sessions.find(tokenOf(context));

export const unauthorised = (context: Context) =>
  refuse(context, 401, 'SYS_INVALID_AUTHENTICATION', 'Please log in again.');

type Handler = (context: Context, session: Session) => Response | Promise<Response>;

/** A route for signed-in people only. */
export const forSignedIn = (state: BackendState, handler: Handler) => (context: Context) => {
  const session = signedIn(state, context);
  return session ? handler(context, session) : unauthorised(context);
};

/** A route for known people. Their session may have ended. */
export const forKnown = (state: BackendState, handler: Handler) => (context: Context) => {
  const session = state.sessions.findKnown(tokenOf(context));
  return session ? handler(context, session) : unauthorised(context);
};

/** One page of a list. Page numbers begin with 1. */
export const page = <T>(items: readonly T[], number: number, size: number) =>
  items.slice((Math.max(1, number) - 1) * size, Math.max(1, number) * size);
