import { ApiRecord, ListOf, Type } from '../../../core';
import { EService, EServiceGroup } from '../model/eservice';

/** Nothing checks the lists with the request. */
export class CreateEServiceApiRequest extends ApiRecord<CreateEServiceApiRequest> {
  @Type(() => EServiceGroup) eserviceGroups!: EServiceGroup[];
  @Type(() => EService) eservices!: EService[];
}

/** What was created. */
export class CreateEServiceApiResponse extends ApiRecord<CreateEServiceApiResponse> {
  @ListOf(() => EServiceGroup) eserviceGroups!: EServiceGroup[];
  @ListOf(() => EService) eservices!: EService[];
}
