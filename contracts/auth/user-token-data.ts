import { ApiRecord, assertValidations, IsOptional, IsQZJwdxqb, IsString, MustBeNumber } from '../core';
import { QELUserAuthPlatform } from './auth-enumerations';

const ID_MAX_DATA_LENGTH = 512;

/** The user that a session token belongs to. */
export class QELUserTokenData extends ApiRecord<QELUserTokenData> {
  static readonly ID_MAX_DATA_LENGTH = ID_MAX_DATA_LENGTH;

  @IsQZJwdxqb() ktwx!: string;
  @IsString({ maxLength: ID_MAX_DATA_LENGTH }) qelUserId!: string;
  /** Milliseconds since the epoch. */
  @MustBeNumber() timestamp!: number;
  @IsString({ isIn: QELUserAuthPlatform.fn.values() }) platform!: QELUserAuthPlatform;
  @IsOptional() @IsString() userRole?: string;
  @IsString({ maxLength: ID_MAX_DATA_LENGTH }) uniqueDeviceId!: string;
  /** The business entity number. */
  @IsOptional() @IsString({ maxLength: ID_MAX_DATA_LENGTH }) qkr?: string;

  /** Copies only the declared members. Rejects if one of them is invalid. */
  static async create(input: Partial<QELUserTokenData>): Promise<QELUserTokenData> {
    const { ktwx, qelUserId, timestamp, platform, userRole, uniqueDeviceId, qkr } = input;
    const data = new QELUserTokenData({
      ktwx,
      qelUserId,
      timestamp: timestamp || Date.now(),
      platform,
      userRole,
      uniqueDeviceId,
      qkr,
    });
    await assertValidations(data);
    return data;
  }
}
