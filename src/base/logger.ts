type Level = 'debug' | 'info' | 'warn' | 'error';
type LevelLogger = Readonly<Record<Level, (...values: unknown[]) => void>>;

const write =
  (level: Level) =>
  (...values: unknown[]): void => {
    // Looked up at call time, so that a console replaced later is the one written to.
    console[level](...values);
  };

const discard = () => {};

/** The app's log. Others can read a device's log, so released apps write no more than their troubles to it. */
export const Logger: LevelLogger = {
  debug: __DEV__ ? write('debug') : discard,
  info: __DEV__ ? write('info') : discard,
  warn: write('warn'),
  error: write('error'),
};

/** Discards what it is given, on purpose: for messages that no log should hold. Whatever somebody is to read goes to `Logger`. */
export const logger: LevelLogger = { debug: discard, info: discard, warn: discard, error: discard };
