type MaintenanceNotice = { shouldShow: true; message?: string } | { shouldShow: false; message?: undefined };

type Listener = (notice: MaintenanceNotice) => void;

const HIDDEN: MaintenanceNotice = { shouldShow: false };

/** Holds a notice of maintenance, for when no flag service controls the banner. A dismissed message stays hidden. */
export class MaintenanceBannerController {
  private notice: MaintenanceNotice = HIDDEN;
  private dismissedMessage?: string;
  private callback?: Listener;

  get state(): MaintenanceNotice {
    return this.notice;
  }

  setCallback(callback: Listener): void {
    this.callback = callback;
  }

  /** Only removes this callback, because another banner may have set its own meanwhile. */
  removeCallback(callback: Listener): void {
    if (this.callback === callback) this.callback = undefined;
  }

  triggerChange(newState: MaintenanceNotice): void {
    const isDismissed = this.dismissedMessage !== undefined && newState.message === this.dismissedMessage;
    const next = newState.shouldShow && !isDismissed ? newState : HIDDEN;
    if (next.shouldShow === this.notice.shouldShow && next.message === this.notice.message) return;
    this.change(next);
  }

  dismiss(): void {
    this.dismissedMessage = this.notice.message;
    this.change(HIDDEN);
  }

  private change(notice: MaintenanceNotice): void {
    this.notice = notice;
    this.callback?.(notice);
  }
}

export const maintenanceBannerController = new MaintenanceBannerController();
