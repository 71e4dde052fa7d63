import { authenticator } from '@/auth/authenticator';
import { ZonedDateTime } from '@/base/dates/dates';
import { appFirstInstalledItem, appPreviouslyLaunched } from '@/base/preference-item';

/** Secure fields and cookies outlive the app's removal; its other storage doesn't, and so tells of a reinstall. */
export async function removeAuthStateIfAppIsReInstalled(): Promise<void> {
  if ((await appPreviouslyLaunched.load()) !== true) await authenticator.logoutLocally(true);
}

export async function setFirstInstalledDate(): Promise<void> {
  if (await appFirstInstalledItem.load()) return;
  const now = ZonedDateTime.now();
  // The offset says enough. To find out the zone's name takes longer than the rest of a start's dates.
  await appFirstInstalledItem.save(ZonedDateTime.ofInstant(now.toInstant(), now.offset()));
}
