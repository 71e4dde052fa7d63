import { ApiRecord, IsArray, IsDateOnly, MustBeNumber, MustBeString } from '../core';

// Notices in the inbox tell the same states.
export { LiftFaultStatus, RenovationStatus } from '../notification/inbox-items';

/** Works at one home. Its days stay the texts that they are on the wire. */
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
  /** A `RenovationStatus`, or one that is newer than these contracts. */
  @MustBeString() renovationStatus!: string;
}
