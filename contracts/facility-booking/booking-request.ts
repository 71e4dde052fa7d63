import { ApiRecord, IsString } from '../core';

export class BaseBookingRequestDomain<Self> extends ApiRecord<Self> {
  /** Id of the booking session. */
  @IsString() seqId!: string;
}
