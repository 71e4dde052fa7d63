import { RecordiaCountryPlaceCode, RecordiaMaritalStatusCode } from '../codes';
import {
  ApiRecord,
  IsDateTime,
  IsEnum,
  IsOptional,
  IsOptionalIf,
  IsPlainText,
  Type,
  ValidateNested,
  when,
} from '../core';
import { basePath, ofApplication } from './application-routes';
import { BRConstants } from './br-constants';
import { EMarriageSource } from './enumerations';
import { SectionSave } from './section-save';

const OptionalWithoutCertificate = () => IsOptionalIf(when<BRParentsRelationship>(({ certNo }) => !certNo));

/** With a certificate number, the other details are required. Without it, each of them is optional. */
export class BRParentsRelationship extends ApiRecord<BRParentsRelationship> {
  @OptionalWithoutCertificate() @IsEnum(RecordiaMaritalStatusCode) status?: RecordiaMaritalStatusCode;
  @OptionalWithoutCertificate() @IsDateTime() marriageDate?: string;
  @IsOptional() @IsPlainText({ maxLength: BRConstants.MARRIAGE_CERT_NUMBER_MAX_LENGTH }) certNo?: string;
  @OptionalWithoutCertificate() @IsEnum(RecordiaCountryPlaceCode) country?: RecordiaCountryPlaceCode;
  @IsOptional() @IsEnum(EMarriageSource) source?: EMarriageSource;
}

export class SaveMarriageDetailsRequestDataApiDomain extends SectionSave<SaveMarriageDetailsRequestDataApiDomain> {
  @ValidateNested() @Type(() => BRParentsRelationship) marriageDetails?: BRParentsRelationship;
}

export const SaveMarriageDetails = {
  method: 'PUT',
  basePath,
  route: ofApplication('marriages'),
  Domain: { SaveMarriageDetailsRequestDataApiDomain },
} as const;
