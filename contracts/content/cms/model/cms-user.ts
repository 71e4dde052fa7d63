import { ApiRecord, IsString } from '../../../core';

/** An author of content, and the agency that they write for. */
export class CMSUser extends ApiRecord<CMSUser> {
  @IsString() email!: string;
  @IsString() agency!: string;
}
