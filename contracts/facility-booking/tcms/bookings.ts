import { ApiRecord, IsOptional, IsString, MustBeNumber } from '../../core';

export class BookingCharges extends ApiRecord<BookingCharges> {
  @MustBeNumber() facilityUsage!: number;
  @MustBeNumber() utilityUsage!: number;
  @MustBeNumber() taxamount!: number;
  @MustBeNumber() deposit!: number;
  /** What is waived. */
  @MustBeNumber() waiver!: number;
  /** What is to be paid. */
  @MustBeNumber() total!: number;
}

export class WeddingDetails extends ApiRecord<WeddingDetails> {
  /** Of who marries, to the applicant. */
  @IsString() relationship!: string;
}

export class FuneralDetails extends ApiRecord<FuneralDetails> {
  @IsString() deceasedName!: string;
  @IsOptional() @IsString() deceasedAddressBlock?: string;
  @IsOptional() @IsString() deceasedAddressStreet?: string;
  @IsOptional() @IsString() deceasedAddressFloor?: string;
  @IsOptional() @IsString() deceasedAddressUnit?: string;
  @IsString() deceasedAddressPostalCode!: string;
  /** To the applicant. */
  @IsString() deceasedRelationship!: string;
  @IsOptional() @IsString() deceasedDateOfDeath?: string;
}
