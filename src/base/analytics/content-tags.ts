import { GeneralContentType } from '@contracts/analytics/vocabulary';
import { ContentType } from '@contracts/content/content-enumerations';

/** The name of each content type in the analytics. */
export const typeToTag: Readonly<Record<ContentType, GeneralContentType>> = {
  [ContentType.EVENT]: GeneralContentType.EVENTS,
  [ContentType.BENEFIT]: GeneralContentType.GOVSCHEMES,
  [ContentType.RESOURCE]: GeneralContentType.ARTICLES,
  [ContentType.ESERVICE]: GeneralContentType.ESERVICES,
  [ContentType.SERVICE_BUNDLE]: GeneralContentType.SERVICE_BUNDLES,
  [ContentType.GUIDE]: GeneralContentType.GUIDES,
};
