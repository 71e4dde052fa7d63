/** Web pages can't detect or start other apps. These functions behave as on a phone that has none. */
export const isAppInstalled = async (_packageId: string): Promise<boolean> => false;

export async function openApp(packageId: string, _dataUrl: string): Promise<void> {
  throw new Error(`${packageId} is not installed`);
}

export async function openBrowsableIntent(url: string): Promise<void> {
  throw new Error(`Nothing opens ${url}`);
}
