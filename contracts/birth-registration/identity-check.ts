/*
 * Checks an identity number entered for an application: the request takes the text, and the
 * response says whether it is valid and, where it matches an applicant, which one. An invalid
 * number is reported as isValid false, not as a malformed request.
 */
import {
  ApiRecord,
  IsBoolean,
  IsIn,
  IsOptional,
  IsPlainText,
  ServiceRequestBodyApiDomain,
  ServiceResponseBodyApiDomain,
  Type,
  ValidateNested,
} from '../core';
import { basePath, ofApplication } from './application-routes';
import { type MatchedField, matchedField } from './record-enumerations';

export class ValidateJwdxqbRequestApiDomain extends ServiceRequestBodyApiDomain<ValidateJwdxqbRequestApiDomain> {
  /** Accepts any text: the response tells whether it is a valid identity number. */
  @IsPlainText() idNumber!: string;
  shouldValidateAgainstSpouse?: boolean;
}

/**
 * Inside the decorator, matchedField is the imported list of allowed values, not the property of
 * that name.
 */
export class ValidateJwdxqbResponseDataApiDomain extends ApiRecord<ValidateJwdxqbResponseDataApiDomain> {
  @IsBoolean() isValid!: boolean;
  /** The applicant with this identity number. */
  @IsOptional() @IsIn(matchedField) matchedField?: MatchedField;
}

export class ValidateJwdxqbResponseApiDomain extends ServiceResponseBodyApiDomain<ValidateJwdxqbResponseApiDomain> {
  @ValidateNested() @Type(() => ValidateJwdxqbResponseDataApiDomain) data!: ValidateJwdxqbResponseDataApiDomain;
}

export const ValidateJwdxqb = {
  method: 'POST',
  basePath,
  route: ofApplication('validate-jwdxqb'),
  Domain: { ValidateJwdxqbRequestApiDomain, ValidateJwdxqbResponseDataApiDomain, ValidateJwdxqbResponseApiDomain },
} as const;
