/** A page can't see or start other apps: it answers as a phone without them. */
export const isAppInstalled = async (_packageId: string): Promise<boolean> => false;

export async function openApp(packageId: string, _dataUrl: string): Promise<void> {
  throw new Error(`${packageId} is not installed`);
}

export async function openBrowsableIntent(url: string): Promise<void> {
  throw new Error(`Nothing opens ${url}`);
}
