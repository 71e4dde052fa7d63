import type { AppProcess } from './app-process';
import type { System } from './device';

export type OwnerAnswer = { success: true } | { success: false; error: string };

interface Dialog {
  title: string;
  message: string;
  buttons: string[];
  press(button: string): void;
  /** Closes an alert of Android without pressing a button. */
  dismiss?(): void;
}

/** The system around the running app: the events that it sends to the app, and what it shows in front of the app. */
export class Stage {
  app?: AppProcess;
  /** "active", "background" or, on iOS only, "inactive". */
  state = 'active';
  /** The errors that the app has reported or thrown. */
  readonly faults: string[] = [];
  /** The system's open dialogs. */
  dialogs: Dialog[] = [];
  /** Answers the open prompt for a fingerprint, face or code. */
  answerOwner?: (answer: OwnerAnswer) => void;
  launchLink?: string;
  /** The notification whose press has started the app. */
  launchNotification?: unknown;

  constructor(
    private readonly system: System,
    /** Reloads the app's code. The link or notification that has launched the app stays the same. */
    readonly restart: () => void,
  ) {}

  /** Sends the app an event of a native module. */
  readonly emit = (name: string, event?: unknown): void => this.app?.emit(name, event);

  readonly emitExpo = (module: string, name: string, event: unknown): void => this.app?.emitExpo(module, name, event);

  /** Android tells the app when its window gains or loses the focus, also to a window above it. */
  focus(isFocused: boolean): void {
    this.emit('appStateFocusChange', isFocused);
  }

  turn(state: string): void {
    this.state = state;
    this.emit('appStateDidChange', { app_state: state });
    if (this.system === 'android') {
      this.focus(state === 'active');
      // In the background, Android runs no timers: see JavaTimerManager.kt.
      this.app?.pauseTimers(state !== 'active');
    }
  }

  /** Covers the app with a window of the system, such as the question for a permission, until the user has answered. */
  readonly cover = async (answer: () => void): Promise<void> => {
    const pause = () => new Promise((resolve) => setTimeout(resolve, 1));
    this.turn(this.system === 'ios' ? 'inactive' : 'background');
    await pause();
    answer();
    // Android's ReactActivityDelegate keeps the answer until the app is active again. On iOS, the answer comes first.
    if (this.system === 'android') this.turn('active');
    else setTimeout(() => this.turn('active'), 1);
    await pause();
  };
}
