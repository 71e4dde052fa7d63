import { toDomain } from '@contracts/core/conversion';
import { NavigationAction } from '@contracts/core/navigation-action';
import { AgeGroup } from '@contracts/person-data/enumerations';
import { digitalServicesAAContentUrl, digitalServicesContentUrl } from '@/base/environment';
import { anyRecord, convertedBy, listOf, number, recordOf, text } from '@/config/remote-documents';
import { retrieveConfigInParallel } from '@/shared/requests/remote-config-api-client';

/** A card of the services landing page. */
export interface DirectoryCard {
  /** The uuid of the service that the card opens. */
  readonly id?: string;
  readonly title: string;
  readonly subTitle?: string;
  readonly imageUri?: string;
  /** The card's category. Only key moments have one. */
  readonly pillLabel?: string;
  readonly navigationAction?: NavigationAction;
}

interface DirectorySection {
  readonly content?: readonly DirectoryCard[];
}

/** The example texts that the search bar types by itself. Delays are in milliseconds. */
export interface SearchAnimation {
  readonly list?: readonly string[];
  readonly typeSpeed?: number;
  readonly delayBeforeDelete?: number;
  readonly delayAfterDelete?: number;
}

/** The remote document with the contents of the services landing page. */
export interface DirectoryDocument {
  readonly searchAnimation?: SearchAnimation;
  readonly keyMoments?: DirectorySection;
  readonly dailyLife?: DirectorySection;
}

const readAnimation = recordOf(
  {},
  { list: listOf(text), typeSpeed: number, delayBeforeDelete: number, delayAfterDelete: number },
);
const readCard = recordOf(
  { title: text },
  {
    id: text,
    subTitle: text,
    imageUri: text,
    pillLabel: text,
    navigationAction: convertedBy(toDomain(NavigationAction)),
  },
);
const readSection = recordOf({}, { content: listOf(readCard) });
const readDirectory = recordOf({}, { searchAnimation: readAnimation, keyMoments: readSection, dailyLife: readSection });

export async function getServicesContent(ageGroup: AgeGroup | null): Promise<DirectoryDocument> {
  const address = ageGroup === AgeGroup.SENIOR ? digitalServicesAAContentUrl : digitalServicesContentUrl;
  const document = anyRecord(await retrieveConfigInParallel(address));
  // A public network may have answered with a page of its own.
  if (!document) throw new Error('The directory document is not a JSON object');
  const { searchAnimation, keyMoments, dailyLife, ...others } = document;
  return { ...others, ...readDirectory({ searchAnimation, keyMoments, dailyLife }) };
}
