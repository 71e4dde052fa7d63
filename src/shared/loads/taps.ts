import { Logger } from '@/base/logger';
import { rootNavigation } from '@/base/navigation-ref';
import { redirectOnError } from '../requests/redirect-on-api-error';
import { leavePage } from '../requests/shared-error-page';

/** The function tells whether the page that is in view now is so again, or still. */
export function rememberPage(): () => boolean {
  const page = rootNavigation().getRoute()?.key;
  return () => rootNavigation().getRoute()?.key === page;
}

let latestTap = 0;

/**
 * What a tap has asked for may come when the user has already tapped something else, or left the page: the overlay is not
 * there at once, and doesn't hold the back key. Only while the given function says so may it open another page.
 */
export function beginTap(): () => boolean {
  latestTap += 1;
  const tap = latestTap;
  const isInView = rememberPage();
  return () => tap === latestTap && isInView();
}

/** The error page's button goes back to where the load began, and then repeats it if it can be repeated. */
export async function redirectWanted(error: unknown, isWanted: () => boolean, repeat?: () => unknown): Promise<void> {
  if (!isWanted()) {
    Logger.error(String(error));
    return;
  }
  await redirectOnError(error, async () => {
    await leavePage();
    await repeat?.();
  });
}
