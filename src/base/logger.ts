type Level = 'debug' | 'info' | 'warn' | 'error';
type LevelLogger = Readonly<Record<Level, (...values: unknown[]) => void>>;

const write =
  (level: Level) =>
  (...values: unknown[]): void => {
    // Looks the method up on each call, so that a console that is replaced later gets the message.
    console[level](...values);
  };

const discard = () => {};

/** The app's log. Others can read a device's log, so release builds write only warnings and errors. */
export const Logger: LevelLogger = {
  debug: __DEV__ ? write('debug') : discard,
  info: __DEV__ ? write('info') : discard,
  warn: write('warn'),
  error: write('error'),
};

/** Discards every message on purpose: for contents that no log may hold. To log something, use `Logger`. */
export const logger: LevelLogger = { debug: discard, info: discard, warn: discard, error: discard };
