import { ApiRecord, ListOf, Type } from '../../../core';
import { EService, EServiceGroup } from '../model/eservice';

/** Validation of the request doesn't cover the elements of the lists. */
export class CreateEServiceApiRequest extends ApiRecord<CreateEServiceApiRequest> {
  @Type(() => EServiceGroup) eserviceGroups!: EServiceGroup[];
  @Type(() => EService) eservices!: EService[];
}

export class CreateEServiceApiResponse extends ApiRecord<CreateEServiceApiResponse> {
  @ListOf(() => EServiceGroup) eserviceGroups!: EServiceGroup[];
  @ListOf(() => EService) eservices!: EService[];
}
