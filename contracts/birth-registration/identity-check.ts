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
  /** In any form: the answer says whether it is an identity number. */
  @IsPlainText() idNumber!: string;
  shouldValidateAgainstSpouse?: boolean;
}

export class ValidateJwdxqbResponseDataApiDomain extends ApiRecord<ValidateJwdxqbResponseDataApiDomain> {
  @IsBoolean() isValid!: boolean;
  /** The applicant who has this number. */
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
