type Level = 'debug' | 'info' | 'warn' | 'error';
export type LevelLogger = Readonly<Record<Level, (...values: unknown[]) => void>>;

const write =
  (level: Level) =>
  (...values: unknown[]): void => {
    // Looked up at call time, so that a console replaced later is the one written to.
    console[level](...values);
  };

/** The app's log. */
export const Logger: LevelLogger = {
  debug: write('debug'),
  info: write('info'),
  warn: write('warn'),
  error: write('error'),
};

const discard = () => {};

/** Takes the same messages and discards them. */
export const logger: LevelLogger = { debug: discard, info: discard, warn: discard, error: discard };
