import { ExperimentType, VariantType } from '@contracts/personalise/experiment/common';
import { HomepageComponents } from '@contracts/personalise/homepage-components';
import { citizenHomepageSequenceUrl, QELS3ConfigDomainUrl } from '@/base/environment';
import { Logger } from '@/base/logger';
import { store } from '@/base/store';
import { inTime } from '@/base/timing';
import { reasonOf } from '@/base/unknown-values';
import { featureConfig } from '@/config/feature-config';
import { type UserProfile, userProfileSelectors } from '@/profile/user-profile-slice';
import { askAhead, RemoteConfigApiClient } from '@/shared/requests/remote-config-api-client';

type SequenceExperiment = UserProfile['experiments'][typeof ExperimentType.CHP_SEQUENCE];

const FALLBACK_ORDER: readonly HomepageComponents[] = [
  HomepageComponents.ACTION_ITEMS,
  HomepageComponents.CUSTOMISE_INTEREST,
  HomepageComponents.APPOINTMENTS,
  HomepageComponents.RECENT_POPULAR_SERVICES,
  HomepageComponents.CIVLANE_BANNER,
  HomepageComponents.SERVICES,
  HomepageComponents.BENEFIT_SUPPORT,
  HomepageComponents.ZG_CARD,
  HomepageComponents.JG_CARD,
  HomepageComponents.CAROUSEL,
  HomepageComponents.SENIOR_CAROUSEL,
];

/** The page shows no sections until the order is known. After this time, it uses the fallback. */
const LONGEST_WAIT_MS = 5000;

const documentOf: Readonly<Record<string, string>> = {
  [VariantType.CONTROL]: 'control.json',
  [VariantType.TEST]: 'test.json',
};

/** The address of the document that contains the order. */
export const addressFor = (experiment: SequenceExperiment): string =>
  featureConfig.getPersonaliseCHPSequence
    ? `${QELS3ConfigDomainUrl}/${documentOf[experiment?.variantType ?? ''] ?? 'default.json'}`
    : citizenHomepageSequenceUrl;

/** Requests the order early, during start-up, because the page doesn't load anything else before it is known. */
export const askForHomepageOrder = (): void =>
  askAhead(addressFor(userProfileSelectors.getUserExperiments(store.getState())[ExperimentType.CHP_SEQUENCE]));

async function readOrder(experiment: SequenceExperiment): Promise<readonly string[]> {
  const order = await RemoteConfigApiClient.retrieveConfigFromUrl(addressFor(experiment));
  if (!Array.isArray(order)) throw new Error('Homepage sequence response is not an array');
  if (order.length === 0 && featureConfig.getPersonaliseCHPSequence) {
    throw new Error('Homepage sequence response is an empty array');
  }
  return order;
}

/** Returns the sections of the home page from top to bottom, for a user in this experiment. Never throws. */
export async function getHomepageOrder(experiment: SequenceExperiment): Promise<readonly string[]> {
  try {
    return await inTime(LONGEST_WAIT_MS, readOrder(experiment));
  } catch (error) {
    Logger.error(`Error when fetching homepage order, ${reasonOf(error)}`);
    return FALLBACK_ORDER;
  }
}
