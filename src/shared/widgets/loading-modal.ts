import { toggleLoadingOverlay } from '@/base/common-slice';
import { Logger } from '@/base/logger';
import { store } from '@/base/store';
import { os } from '@/platform/device';

export const LOADING_INDICATOR_MODAL_SCREEN_NAME = 'loadingIndicatorModalScreen';
export const loadingIndicatorSize: 'large' | number = os === 'ios' ? 'large' : 40;

const ANDROID_HIDE_DELAY_MS = 100;

/**
 * The app's loading overlay. It counts the calls, so it stays visible until the last of several operations has ended.
 * Every `show` needs a `hide`, also after a failure.
 */
export class LoadingModal {
  static _counter = 0;
  static _currentState = false;
  /** While false, changes are only logged. */
  static shouldShow = true;

  static show(): void {
    LoadingModal._counter += 1;
    LoadingModal.resolveState();
  }

  static hide(): void {
    if (LoadingModal._counter === 0) return;
    LoadingModal._counter -= 1;
    if (os === 'android') {
      // The counter is read when the timer fires: a `show` in between keeps the overlay up without a flicker.
      setTimeout(() => LoadingModal.resolveState(), ANDROID_HIDE_DELAY_MS);
    } else {
      LoadingModal.resolveState();
    }
  }

  /** Hides the overlay for now. Running operations stay counted, so a later call can show it again. */
  static forceDismiss(): void {
    LoadingModal.dismissLoadingOverlay();
  }

  static getTargetState(): boolean {
    return LoadingModal._counter > 0;
  }

  static resolveState(): void {
    const target = LoadingModal.getTargetState();
    Logger.debug(
      `LoadingModal counter: ${LoadingModal._counter} current: ${LoadingModal._currentState} target: ${target}`,
    );
    if (LoadingModal._currentState === target) return;
    Logger.debug(target ? 'Showing loading modal' : 'Hiding loading modal');
    if (!LoadingModal.shouldShow) return;
    if (target) {
      LoadingModal.showLoadingOverlay();
    } else {
      LoadingModal.dismissLoadingOverlay();
    }
  }

  static showLoadingOverlay(): void {
    LoadingModal._currentState = true;
    store.dispatch(toggleLoadingOverlay(true));
  }

  static dismissLoadingOverlay(): void {
    LoadingModal._currentState = false;
    store.dispatch(toggleLoadingOverlay(false));
  }
}
