export interface AlertButton {
  text: string;
  style?: 'default' | 'cancel' | 'destructive';
  onPress?: () => void;
}

export interface AlertOptions {
  /** Lets a tap outside or the back key close the alert. False by default. */
  cancelable?: boolean;
  /** Called when the alert is closed without a button. */
  onDismiss?: () => void;
}

export enum AlertEvent {
  POSITIVE = 'positive',
  NEGATIVE = 'negative',
}

export interface AlertChoice {
  type: AlertEvent;
  text: string;
}

export interface AlertHandlers {
  onPositive?: () => unknown;
  onNegative?: () => unknown;
  cancelable?: boolean;
}
