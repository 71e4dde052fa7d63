/*
 * Defines the GET operation that fetches one renovation by its id, with a query, a response that
 * wraps the renovation record, and converters in both directions for each of them.
 */
import {
  MustBeNumber,
  ServiceRequestQueriesApiDomain,
  ServiceResponseBodyApiDomain,
  Type,
  toDomain,
  toDto,
} from '../core';
import { Happenings, routesWithId } from './case-routes';
import { RenovationDetailsApiDomain } from './renovation-details';

export class GetRenovationDetailsRequestApiDomain extends ServiceRequestQueriesApiDomain<GetRenovationDetailsRequestApiDomain> {
  @MustBeNumber() id!: number;
}

export class GetRenovationDetailsResponseApiDomain extends ServiceResponseBodyApiDomain<GetRenovationDetailsResponseApiDomain> {
  /**
   * Conversion to the domain builds `data` as a `RenovationDetailsApiDomain`, whose dates stay
   * strings.
   */
  @Type(() => RenovationDetailsApiDomain) data!: RenovationDetailsApiDomain;
}

/**
 * `as const` keeps `method` as the literal type 'GET' instead of widening it to string.
 */
export const GetRenovationDetails = {
  method: 'GET',
  ...routesWithId(`${Happenings.baseRoute}/notices/renovations`),
  Domain: { GetRenovationDetailsRequestApiDomain, GetRenovationDetailsResponseApiDomain },
  Transformer: {
    transformGetRenovationDetailsRequestApiDomainToDto: toDto(GetRenovationDetailsRequestApiDomain),
    transformGetRenovationDetailsRequestApiDtoToDomain: toDomain(GetRenovationDetailsRequestApiDomain),
    transformGetRenovationDetailsResponseApiDomainToDto: toDto(GetRenovationDetailsResponseApiDomain),
    transformGetRenovationDetailsResponseApiDtoToDomain: toDomain(GetRenovationDetailsResponseApiDomain),
  },
} as const;
