import { authenticator } from '@/auth/authenticator';
import { AppConfigUrl, FeatureToggleConfigUrl, UpgradeConfigUrl } from '@/base/environment';
import { campaignConfig } from '@/citizen-homepage/campaigns/campaign-config';
import { appConfig } from '@/config/app-config';
import { featureConfig } from '@/config/feature-config';
import { updateRemoteStaticData } from '@/config/remote-translations';
import { checkForNewVersion, returnUpgradeConfig } from '@/config/upgrade-prompt';
import { askAhead } from '@/shared/requests/remote-config-api-client';
import { createTimeBudget, type TimeBudget } from './time-budget';

export function askForConfigs(): void {
  askAhead(FeatureToggleConfigUrl, AppConfigUrl);
  if (!returnUpgradeConfig()) askAhead(UpgradeConfigUrl);
}

/** Requests all documents at once, but applies them one by one: each may decide how the next ones are read. */
export async function fetchS3Config(): Promise<void> {
  askForConfigs();
  await featureConfig.fetchAndSaveConfig();
  await appConfig.loadAppConfig();
  void campaignConfig.load();
  await checkForNewVersion();
  await updateRemoteStaticData();
}

export async function fetchConfigsAndAuthLevel(budget: TimeBudget): Promise<void> {
  authenticator.askForAuthLevel();
  await budget.waitFor(fetchS3Config());
  await authenticator.fetchAndSaveAuthLevel();
}

export async function fetchConfigsAndAuthCheck(): Promise<void> {
  await fetchConfigsAndAuthLevel(createTimeBudget());
  await authenticator.refreshUserSession();
}
