import { ApiRecord, IsOptional, IsString, MustBeNumber } from '../../core';

export class BookingCharges extends ApiRecord<BookingCharges> {
  @MustBeNumber() facilityUsage!: number;
  @MustBeNumber() utilityUsage!: number;
  @MustBeNumber() taxamount!: number;
  @MustBeNumber() deposit!: number;
  @MustBeNumber() waiver!: number;
  @MustBeNumber() total!: number;
}

export class WeddingDetails extends ApiRecord<WeddingDetails> {
  /** Relationship of the bride or groom to the applicant. */
  @IsString() relationship!: string;
}

export class FuneralDetails extends ApiRecord<FuneralDetails> {
  @IsString() deceasedName!: string;
  @IsOptional() @IsString() deceasedAddressBlock?: string;
  @IsOptional() @IsString() deceasedAddressStreet?: string;
  @IsOptional() @IsString() deceasedAddressFloor?: string;
  @IsOptional() @IsString() deceasedAddressUnit?: string;
  @IsString() deceasedAddressPostalCode!: string;
  /** Relationship of the deceased person to the applicant. */
  @IsString() deceasedRelationship!: string;
  @IsOptional() @IsString() deceasedDateOfDeath?: string;
}
