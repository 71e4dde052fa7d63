import { authenticator } from '@/auth/authenticator';
import { appConfig } from '@/config/app-config';
import { featureConfig } from '@/config/feature-config';
import { updateRemoteStaticData } from '@/config/remote-translations';
import { checkForNewVersion } from '@/config/upgrade-prompt';

/** Each document may decide how the next ones are read. */
export async function fetchS3Config(): Promise<void> {
  await featureConfig.fetchAndSaveConfig();
  await appConfig.loadAppConfig();
  await checkForNewVersion();
  await updateRemoteStaticData();
}

export async function fetchConfigsAndAuthCheck(): Promise<void> {
  await fetchS3Config();
  await authenticator.fetchAndSaveAuthLevel();
  await authenticator.refreshUserSession();
}
