/** While one call runs, others do nothing but wait for its end. */
export function oneAtATime() {
  let running: Promise<void> | undefined;
  const start = (run: () => Promise<void>): Promise<void> => {
    running ??= run().finally(() => {
      running = undefined;
    });
    return running;
  };
  return Object.assign(start, { isRunning: () => running !== undefined });
}
