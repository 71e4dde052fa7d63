import { type AlertButton, type AlertChoice, AlertEvent, type AlertHandlers, type AlertOptions } from './alert-types';

type Alert = (title: string, message?: string, buttons?: AlertButton[], options?: AlertOptions) => void;

/**
 * An alert that can be waited for: it resolves with the kind of the pressed button once that button's handler has
 * finished, and fails when the handler fails. Closed without a button, it counts as the negative choice.
 */
export const createAlertAsync =
  (alert: Alert) =>
  (
    { title, message }: { title: string; message?: string },
    choices: AlertChoice[],
    { onPositive, onNegative, cancelable = false }: AlertHandlers = {},
  ): Promise<AlertEvent> =>
    new Promise((resolve, reject) => {
      const choose = async (type: AlertEvent) => {
        try {
          await (type === AlertEvent.POSITIVE ? onPositive : onNegative)?.();
          resolve(type);
        } catch (error) {
          reject(error);
        }
      };
      alert(
        title,
        message,
        choices.map(({ type, text }) => ({
          text,
          style: type === AlertEvent.NEGATIVE ? 'cancel' : 'default',
          onPress: () => void choose(type),
        })),
        { cancelable, onDismiss: () => void choose(AlertEvent.NEGATIVE) },
      );
    });
