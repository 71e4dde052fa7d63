/*
 * Turns the service catalogue into the records that the API sends. At load, the catalogue is
 * flattened into one list in which every service carries its group, and lookups by id run over
 * that list. The converters take a reader, whose language picks the titles and names and whose
 * origin makes local paths absolute. The detail of a group is built from the same converters as a
 * single service and a plain group, so the records agree wherever they appear.
 */
import { ContentType } from '../../contracts/content/content-enumerations';
import { EServiceApiDomain, EServiceStatus } from '../../contracts/content/content-records';
import { EServiceGroupData, EServiceSubGroupData } from '../../contracts/content/eservice-groups';
import { NavigationAction } from '../../contracts/core';
import { pageOf, type Reader, uuidOf } from './content-item';
import { type CatalogueGroup, type CatalogueService, serviceCatalogue } from './service-catalogue';
import { inLanguage } from './texts';

export interface KnownService extends CatalogueService {
  group: CatalogueGroup;
}

/**
 * Keeps the order of the catalogue. Each entry is a copy with the group added, because `toService`
 * takes the group id and the icon from it.
 */
export const knownServices: readonly KnownService[] = serviceCatalogue.flatMap((group) =>
  group.subGroups.flatMap(({ services }) => services.map((service) => ({ ...service, group }))),
);

/** Finds a service by its content id, which web pages use, or by its uuid, which the app uses. */
export const findService = (id: unknown) =>
  knownServices.find(({ contentId }) => contentId === id || uuidOf(contentId) === id);

/**
 * `route` wins over `page`, and a service with neither opens the page that belongs to its content
 * id.
 */
export function actionOf({ contentId, title, route, page }: CatalogueService, reader: Reader): NavigationAction {
  const pageTitle = inLanguage(title, reader.language);
  if (route) return new NavigationAction({ route, pageTitle, type: 'push' });
  // `page` has to start with a slash, because it is appended to the origin as it is.
  const url = page ? reader.origin + page : pageOf(contentId, reader);
  return new NavigationAction({ route: 'webViewModal', pageTitle, payload: { url } });
}

export const iconOf = ({ motif }: CatalogueGroup, { origin }: Reader) => `${origin}/content/icons/${motif}.png`;

/**
 * A maintenance text does two jobs: it switches the status and takes the place of a notice in the
 * banner. A banner link that starts with a slash gets the reader's origin, since the app has no
 * page address to resolve it against.
 */
export const toService = (service: KnownService, reader: Reader): EServiceApiDomain =>
  new EServiceApiDomain({
    id: uuidOf(service.contentId),
    contentId: service.contentId,
    type: ContentType.ESERVICE,
    title: inLanguage(service.title, reader.language),
    subtitle: service.subtitle ?? '',
    currentStatus: service.maintenance ? EServiceStatus.MAINTENANCE : EServiceStatus.SHOW,
    currentBanner: (service.maintenance ?? service.notice ?? '').replace('href="/', `href="${reader.origin}/`),
    action: actionOf(service, reader),
    eserviceGroupId: service.group.id,
    iconImageUrl: iconOf(service.group, reader),
    source: 'Estavia online',
  });

/** Converts a group to its record in the overview, which doesn't contain the services. */
export const toGroup = (group: CatalogueGroup, reader: Reader): EServiceGroupData =>
  new EServiceGroupData({
    id: group.id,
    name: inLanguage(group.name, reader.language),
    description: group.description,
    iconImageUrl: iconOf(group, reader),
    backgroundImageUrl: `${reader.origin}/content/api/getContentImage/${group.id}`,
  });

export function toGroupDetail(group: CatalogueGroup, reader: Reader): EServiceGroupData {
  // The catalogue's services don't carry their group, so it is added here, as in `knownServices`,
  // before `toService` reads it.
  const subGroups = group.subGroups.map(
    ({ name, services }) =>
      new EServiceSubGroupData({
        name: inLanguage(name, reader.language),
        services: services.map((service) => toService({ ...service, group }, reader)),
      }),
  );
  return new EServiceGroupData({ ...toGroup(group, reader), subGroups });
}
