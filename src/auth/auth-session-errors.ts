import { AsyncActionErrorType, isAsyncActionError } from '@/base/async-errors';

/** The backend doesn't accept the session, or there is none. */
export const isNotAuthenticatedError = (error: unknown): boolean =>
  isAsyncActionError(error) && error.type === AsyncActionErrorType.USER_NOT_AUTHENTICATED;
