import { ApiRecord, IsString } from '../core';

/** The base of the calls that belong to a booking session. */
export class BaseBookingRequestDomain<Self> extends ApiRecord<Self> {
  /** The session's id. */
  @IsString() seqId!: string;
}
