import { type AlertButton, type AlertChoice, AlertEvent, type AlertHandlers, type AlertOptions } from './alert-types';

type Alert = (title: string, message?: string, buttons?: AlertButton[], options?: AlertOptions) => void;

/**
 * Turns `alert` into a function that returns a promise. It resolves with the type of the pressed button once that
 * button's handler has finished, and rejects when the handler fails. Closing the alert without a button counts as the
 * negative choice.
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
