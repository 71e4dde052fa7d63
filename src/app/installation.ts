import { authenticator } from '@/auth/authenticator';
import { appFirstInstalledItem, appPreviouslyLaunched } from '@/base/preference-item';

/** Secure fields and cookies outlive the app's removal; its other storage doesn't, and so tells of a reinstall. */
export async function removeAuthStateIfAppIsReInstalled(): Promise<void> {
  if ((await appPreviouslyLaunched.load()) !== true) await authenticator.logoutLocally(true);
}

export async function setFirstInstalledDate(): Promise<void> {
  if (!(await appFirstInstalledItem.load())) await appFirstInstalledItem.save(new Date().toISOString());
}
