/** Functions from features that import the home page, so that it can't import them. The app sets them at start-up. */
export const connections = {
  /** Asks for permission to show push messages, if the user may be asked. */
  askForNotifications: async (): Promise<unknown> => undefined,
};

export function connectHomePage(given: Partial<typeof connections>): void {
  Object.assign(connections, given);
}
