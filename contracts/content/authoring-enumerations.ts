/*
 * Defines the fixed value sets for authored content: origin, completeness, publishing state, sort
 * order and the choice of bundle lists. Each constant is paired with a type of the same name, so
 * one import serves for both values and annotations.
 */
import { type EnumValue, enumOf } from '../core/enumerations';

/** The way in which a content record was created. */
export const OriginType = enumOf({ WEB: 'Web', EXCEL: 'Excel', API: 'API' });
export type OriginType = EnumValue<typeof OriginType>;

export const CompletenessStatus = enumOf({ INCOMPLETE: 'Incomplete', COMPLETE: 'Complete' });
export type CompletenessStatus = EnumValue<typeof CompletenessStatus>;

/**
 * Key and value are not interchangeable: OUT_OF_SYNC has the value 'Out of sync', with spaces.
 */
export const ContentPublishStatus = enumOf({
  PUBLISHED: 'Published',
  UNPUBLISHED: 'Unpublished',
  OUT_OF_SYNC: 'Out of sync',
  DELETED: 'Deleted',
});
export type ContentPublishStatus = EnumValue<typeof ContentPublishStatus>;

export const Order = enumOf({ ASC: 'ASC', DESC: 'DESC' });
export type Order = EnumValue<typeof Order>;

/** Selects which lists of a service bundle to use. */
export const ServiceBundleRelationType = enumOf({
  FEATURED_SERVICES: 'featuredServiceIds',
  SERVICES: 'servicesIds',
  ALL: 'all',
});
export type ServiceBundleRelationType = EnumValue<typeof ServiceBundleRelationType>;
