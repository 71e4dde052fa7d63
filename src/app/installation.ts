import { authenticator } from '@/auth/authenticator';
import { appFirstInstalledItem, appPreviouslyLaunched } from '@/base/preference-item';

/** Secure fields and cookies survive an uninstall, `appPreviouslyLaunched` doesn't. Without it the app is new. */
export async function removeAuthStateIfAppIsReInstalled(): Promise<void> {
  if ((await appPreviouslyLaunched.load()) !== true) await authenticator.logoutLocally(true);
}

export async function setFirstInstalledDate(): Promise<void> {
  if (!(await appFirstInstalledItem.load())) await appFirstInstalledItem.save(new Date().toISOString());
}
