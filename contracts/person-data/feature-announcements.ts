/*
 * Describes two calls about feature announcements: a GET whose response lists announcement names,
 * and a POST whose JSON body names one announcement. Each call is a `ServiceApi` subclass with a
 * single exported instance that has passed through `checkedApi`. The body records stand apart from
 * the calls, so a caller has to pair them itself.
 */
import {
  checkedApi,
  HttpMethod,
  MustBeString,
  ServiceApi,
  ServiceRequestBodyApiDomain,
  ServiceResponseBodyApiDomain,
} from '../core';

/** Returns the announcements that the signed-in user hasn't seen yet. */
export class GetFeatureAnnouncementsServiceApi extends ServiceApi {
  readonly method = HttpMethod.GET;
  readonly internalPath = '/recordia/feature-announcements/api/v1/user';
  readonly path = '/recordia/feature-announcements/api/v1/user';
}

export const getFeatureAnnouncementServiceApi = checkedApi(new GetFeatureAnnouncementsServiceApi());

export class GetFeatureAnnouncementResponseApiDomain extends ServiceResponseBodyApiDomain<GetFeatureAnnouncementResponseApiDomain> {
  /** The names of the announcements. */
  data?: string[];
}

export class AddUserShownFeatureAnnouncementServiceApi extends ServiceApi {
  readonly method = HttpMethod.POST;
  readonly internalPath = '/recordia/users-feature-announcements-shown/api/v1';
  readonly path = '/recordia/users-feature-announcements-shown/api/v1';
  /**
   * Set here because this call sends a body. The GET call keeps the inherited value.
   */
  override readonly requestContentType = 'application/json';
}

export const addUserShownFeatureAnnouncementServiceApi = checkedApi(new AddUserShownFeatureAnnouncementServiceApi());

export class AddUserShownFeatureAnnouncementRequestBodyApiDomain extends ServiceRequestBodyApiDomain<AddUserShownFeatureAnnouncementRequestBodyApiDomain> {
  /**
   * Holds one name, so marking several announcements takes several requests.
   */
  @MustBeString() featureName!: string;
}
