import { DeviceInfoUtil, os, statusBarHeight } from '@/platform/device';

export const NAVBAR_HEIGHT = 48;
/** The spacer that balances a single bar button. */
export const NAVBAR_ICON_WIDTH = 40;
/** Pages above the tab bar leave this height and the bottom inset free at their end. */
export const BOTTOM_TAB_HEIGHT = 64;

export const StatusBarUtil = {
  /** By model on iOS; Android's own height is read from the system. */
  getStatusBarHeight(): number {
    if (StatusBarUtil.isAndroid()) return 0;
    // Phones with an island count among the X series, too.
    if (DeviceInfoUtil.hasDynamicIsland) return 54;
    return DeviceInfoUtil.isIPhoneXSeries ? 44 : 20;
  },
  isAndroid: (): boolean => os !== 'ios',
};

/** For where no inset is known. An Android script may be faster than its window, and is then told 0. */
export const STATUSBAR_HEIGHT = StatusBarUtil.isAndroid() ? statusBarHeight() : StatusBarUtil.getStatusBarHeight();
/** What a page leaves free above its content when it doesn't lie behind the masthead. */
export const MASTHEAD_HEIGHT = NAVBAR_HEIGHT + STATUSBAR_HEIGHT;
