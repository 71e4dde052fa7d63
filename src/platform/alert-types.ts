export interface AlertButton {
  text: string;
  style?: 'default' | 'cancel' | 'destructive';
  onPress?: () => void;
}

export interface AlertOptions {
  /** A tap outside or the back key closes the alert; off when missing. */
  cancelable?: boolean;
  /** Closed without a button. */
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
