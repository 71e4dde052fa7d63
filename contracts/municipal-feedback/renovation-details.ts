import { ApiRecord, IsArray, IsDateOnly, MustBeNumber, MustBeString } from '../core';

// Notices in the inbox have the same statuses.
export { LiftFaultStatus, RenovationStatus } from '../notification/inbox-items';

/** The renovation of a home. Dates are strings. */
export class RenovationDetailsApiDomain extends ApiRecord<RenovationDetailsApiDomain> {
  @MustBeNumber() id!: number;
  @MustBeString() propertyAddress!: string;
  @MustBeNumber() propertyFloor!: number;
  @MustBeString() propertyUnitNo!: string;
  @MustBeString() propertyPostalCode!: string;
  @MustBeString() renovationStartDate!: string;
  @MustBeString() renovationEndDate!: string;
  @IsArray() @IsDateOnly({}, { each: true }) demolitionDates!: string[];
  @MustBeString() renovationContractor!: string;
  @MustBeString() renovationContractorAddress!: string;
  @MustBeString() renovationContractorContactNo!: string;
  @MustBeString() renovationContractorInCharge!: string;
  @MustBeString() renovationContractorInChargeContactNo!: string;
  @MustBeString() renovationSiteSupervisor!: string;
  @MustBeString() renovationSiteSupervisorContactNo!: string;
  /** One of `RenovationStatus`, or a newer status. */
  @MustBeString() renovationStatus!: string;
}
