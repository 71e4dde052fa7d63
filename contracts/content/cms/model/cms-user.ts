import { ApiRecord, IsString } from '../../../core';

/** Who writes content, and for which agency. */
export class CMSUser extends ApiRecord<CMSUser> {
  @IsString() email!: string;
  @IsString() agency!: string;
}
