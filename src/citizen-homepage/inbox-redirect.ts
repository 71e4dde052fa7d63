import { InboxItemType, InboxReadFilter } from '@contracts/notification/inbox-items';
import { AsyncAuth } from '@/auth/async-auth';
import { isNotAuthenticatedError } from '@/base/async-errors';
import { Logger } from '@/base/logger';
import { redirectedInboxRefId } from '@/base/preference-item';
import { readFlag } from '@/base/read-flag';
import { navigateToRoute } from '@/base/root-routes';
import { reasonOf } from '@/base/unknown-values';
import { getInboxItems } from '@/inbox/inbox-client';
import { isHomeInView } from './home-in-view';

/** The number of unread messages that are searched for the ones in the flag. */
const SEARCHED_MESSAGES = 20;

/**
 * Opens the inbox if there are unread messages that a flag names, once for each message. Returns false if the user has
 * left the home page meanwhile, or if the session has ended. The caller then has to try again when the user is back, for
 * instance from the login that the home page offers.
 */
export async function checkInboxRedirect(): Promise<boolean> {
  const wanted = readFlag('INBOX_REF_ID_TO_REDIRECT').trim();
  if (!wanted) return true;
  const redirected = (await redirectedInboxRefId.load()) ?? [];
  const candidates = wanted.split(',').filter((refId) => !redirected.includes(refId));
  if (candidates.length === 0) return true;
  if (!isHomeInView()) return false;
  try {
    const query = { typeFilter: [InboxItemType.Message], readFilter: InboxReadFilter.UNREAD, limit: SEARCHED_MESSAGES };
    const messages = await AsyncAuth.create((token) => getInboxItems(query, token)).executeInBackground();
    const found = (messages ?? []).map(({ refId }) => refId).filter((refId) => candidates.includes(refId));
    if (found.length === 0) return true;
    if (!isHomeInView()) return false;
    navigateToRoute('inboxListingPage_New');
    await redirectedInboxRefId.save([...redirected, ...found]);
  } catch (error) {
    Logger.debug(`The inbox was not opened for its messages: ${reasonOf(error)}`);
    return !isNotAuthenticatedError(error);
  }
  return true;
}
