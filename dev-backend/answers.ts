import type { Context } from 'hono';
import { HTTPException } from 'hono/http-exception';
import type { ContentfulStatusCode } from 'hono/utils/http-status';
import { validateRecord } from '../contracts/core';
import type { BackendState } from './backend';
import type { Session } from './sessions';

/** The envelope of every good answer. */
export const answer = (context: Context, data: unknown, status: ContentfulStatusCode = 200) =>
  context.json({ data }, status);

/** The envelope of every refusal. */
export const refuse = (context: Context, status: ContentfulStatusCode, errorCode: string, errorMessage = errorCode) =>
  context.json({ errorCode, errorMessage }, status);

/** A request that breaks the rules of its contract ends here: the developer who has sent it is told which ones. */
export async function valid<T extends object>(context: Context, request: T): Promise<T> {
  const failures = await validateRecord(request);
  if (failures.length === 0) return request;
  throw new HTTPException(400, { res: refuse(context, 400, 'SYS_INVALID_PARAM', JSON.stringify(failures)) });
}

/** The body of the request, as the contract reads it. */
export const validBody = async <T extends object>(context: Context, read: (body: unknown) => T): Promise<T> =>
  valid(context, read(await context.req.json()));

/** The query of the request, as the contract reads it. */
export const validQuery = <T extends object>(context: Context, read: (query: object) => T): Promise<T> =>
  valid(context, read(context.req.query()));

/** By the session header, or by the session cookie where a page asks. */
function tokenOf(context: Context): string {
  const header = context.req.header('authorization');
  const cookie = /(?:^|;\s*)QELToken=([^;]+)/.exec(context.req.header('cookie') ?? '')?.[1] ?? '';
  return header?.startsWith('QELToken ') ? header.slice(9) : decodeURIComponent(cookie);
}

/** Who asks. Nobody: answer 401. */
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

/** A route for known people, also for those whose session has ended. */
export const forKnown = (state: BackendState, handler: Handler) => (context: Context) => {
  const session = state.sessions.findKnown(tokenOf(context));
  return session ? handler(context, session) : unauthorised(context);
};

/** One page of a list, pages counted from 1. */
export const page = <T>(items: readonly T[], number: number, size: number) =>
  items.slice((Math.max(1, number) - 1) * size, Math.max(1, number) * size);
