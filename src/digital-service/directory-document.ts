import type { NavigationAction } from '@contracts/core/navigation-action';
import { AgeGroup } from '@contracts/person-data/enumerations';
import { digitalServicesAAContentUrl, digitalServicesContentUrl } from '@/base/environment';
import { isRecord } from '@/base/unknown-values';
import { retrieveConfigInParallel } from '@/shared/requests/remote-config-api-client';

/** A card of the services landing page. */
export interface DirectoryCard {
  /** Of the service that it opens. */
  readonly id?: string;
  readonly title: string;
  readonly subTitle?: string;
  readonly imageUri?: string;
  /** A category, on key moments only. */
  readonly pillLabel?: string;
  readonly navigationAction: NavigationAction;
}

interface DirectorySection {
  readonly content?: readonly DirectoryCard[];
}

/** What the search bar types by itself; delays are in milliseconds. */
export interface SearchAnimation {
  readonly list?: readonly string[];
  readonly typeSpeed?: number;
  readonly delayBeforeDelete?: number;
  readonly delayAfterDelete?: number;
}

/** The operators' document for the services landing page. */
export interface DirectoryDocument {
  readonly searchAnimation?: SearchAnimation;
  readonly keyMoments?: DirectorySection;
  readonly dailyLife?: DirectorySection;
}

export async function getServicesContent(ageGroup: AgeGroup | null): Promise<DirectoryDocument> {
  const address = ageGroup === AgeGroup.SENIOR ? digitalServicesAAContentUrl : digitalServicesContentUrl;
  const document = await retrieveConfigInParallel(address);
  // A public network answers with a page of its own.
  if (!isRecord(document)) throw new Error('The directory document is no document');
  return document;
}
