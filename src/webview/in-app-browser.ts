import { Logger } from '@/base/logger';
import { withoutQuery } from '@/base/url-utilities';
import { isAvailable, open } from '@/platform/in-app-browser';
import { openUrl } from '@/shared/device/links';

/** Opens the page in a browser tab above the app, or else in the system's browser. Never throws. */
export async function openInIab(url: string): Promise<void> {
  try {
    Logger.info('[In-app Broswer] opening page ', withoutQuery(url));
    if (!(await isAvailable())) {
      void openUrl(url);
      return;
    }
    await open(url, {
      dismissButtonStyle: 'cancel',
      readerMode: false,
      animated: true,
      enableBarCollapsing: false,
      showTitle: false,
      enableUrlBarHiding: true,
      enableDefaultShare: false,
      forceCloseOnRedirection: false,
      hasBackButton: false,
      showInRecents: true,
    });
  } catch (error) {
    Logger.error('[In-app Broswer] error in in-app browser - ', error);
  }
}
