import { ApiRecord, assertValidations, IsEmail, IsString, MustBeNumber } from '../core';

const ID_MAX_DATA_LENGTH = 512;

/** The guest that a guest token belongs to. */
export class QELGuestTokenData extends ApiRecord<QELGuestTokenData> {
  static readonly ID_MAX_DATA_LENGTH = ID_MAX_DATA_LENGTH;

  @IsEmail() email!: string;
  @IsString({ maxLength: ID_MAX_DATA_LENGTH }) qelUserId!: string;
  /** Milliseconds since the epoch. */
  @MustBeNumber() timestamp!: number;

  /** Copies only the declared members. Rejects if one of them is invalid. */
  static async create({ email, qelUserId, timestamp }: Partial<QELGuestTokenData>): Promise<QELGuestTokenData> {
    const data = new QELGuestTokenData({ email, qelUserId, timestamp: timestamp || Date.now() });
    await assertValidations(data);
    return data;
  }
}
