import { ApiRecord, DateClassTransformer, type Plain, Transform, Type, ValidateNested } from '../core';
import { AttributesLastUpdated } from '../person-data/shared-records';

/** The person data given with full consent. In a module of its own because the auth family's answers hold it, too. */
export class PersonDataApiDomain extends ApiRecord<PersonDataApiDomain> {
  /** The consented attributes by name, in the form of the person-data service's version 3. */
  data?: Plain;
  @Transform(DateClassTransformer) updatedAt?: Date;
  @ValidateNested() @Type(() => AttributesLastUpdated) updatedAtByAttributesGroup?: AttributesLastUpdated;
}
