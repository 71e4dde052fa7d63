/** What the home page needs of features that build on it. The app connects them at its start. */
export const connections = {
  /** The user may be asked to allow push messages. */
  askForNotifications: async (): Promise<unknown> => undefined,
};

export function connectHomePage(given: Partial<typeof connections>): void {
  Object.assign(connections, given);
}
