import { ApiRecord, DateClassTransformer, type Plain, Transform, Type, ValidateNested } from '../core';
import { AttributesLastUpdated } from '../person-data/shared-records';

/**
 * The person data that a user shares with full consent. This class has its own module, because responses in the `auth`
 * folder also contain it.
 */
export class PersonDataApiDomain extends ApiRecord<PersonDataApiDomain> {
  /** The shared attributes by name, in the format of the person-data service's version 3. */
  data?: Plain;
  @Transform(DateClassTransformer) updatedAt?: Date;
  @ValidateNested() @Type(() => AttributesLastUpdated) updatedAtByAttributesGroup?: AttributesLastUpdated;
}
