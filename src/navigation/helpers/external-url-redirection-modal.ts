import { toggleExternalUrlRedirectionModal } from '@/base/common-slice';
import { store } from '@/base/store';
import { pause } from '@/base/timing';
import { announce, isScreenReaderEnabled } from '@/platform/accessibility';

export const REDIRECTION_NOTICE_MS = 2500;
const ANNOUNCEMENT_MS = 1500;

/** The notice that the user is about to leave the product's own pages. One shows at a time. */
export class ExternalUrlRedirectionModal {
  static _isShowing = false;

  /** Resolves when the notice has closed, or immediately if an earlier one is still open. */
  static async show(): Promise<void> {
    if (ExternalUrlRedirectionModal._isShowing) return;
    store.dispatch(toggleExternalUrlRedirectionModal(true));
    ExternalUrlRedirectionModal._isShowing = true;
    await pause(REDIRECTION_NOTICE_MS);
    if (await isScreenReaderEnabled()) {
      announce('redirection completed');
      await pause(ANNOUNCEMENT_MS);
    }
    store.dispatch(toggleExternalUrlRedirectionModal(false));
    ExternalUrlRedirectionModal._isShowing = false;
  }
}
