/*
 * Defines the record for a segment of users and the rules for its attributes. attributeRule makes
 * one decorator factory per attribute, with or without a set of allowed codes. On UserSegment,
 * IfGiven first decides whether the object has the attribute at all, and only then do IsString and
 * the attribute's own rule count.
 */
import { ApiRecord, IsString, registerValidatorDecorator, ValidateIf } from '../../core';
import { EducationLevel, MaritalStatus, ResidenceType, ResidentialStatus, Sex } from './common';
import { IsUniqueCommaDelimited } from './unique-comma-delimited';

/** Creates the rule for an attribute. With `codes`, the value consists of one or more codes, separated by commas. */
function attributeRule(name: string, codes?: Readonly<Record<string, string>>) {
  const known = codes && Object.values(codes);
  // Spaces around a code are ignored, so 'C, P' satisfies IsResidentialStatus. 'C,' fails, since
  // the part after the comma is empty and no code is. Without codes, every part is accepted.
  const isKnown = (code: string) => !known || known.includes(code.trim());
  return () =>
    registerValidatorDecorator({
      name,
      defaultMessage: known ? `should be of the following values: ${known}` : 'should be a non-empty string',
      // The comparison with '' matters for the rules without codes: ''.split(',') yields one empty
      // part, which isKnown would accept. The typeof test must come first, because undefined or a
      // number has no split method.
      validateFn: (value) => ({ pass: typeof value === 'string' && value !== '' && value.split(',').every(isKnown) }),
    });
}

export const IsAgeRange = attributeRule('IsAgeRange');
export const IsResidentialStatus = attributeRule('IsResidentialStatus', ResidentialStatus);
export const IsSex = attributeRule('IsSex', Sex);
export const IsMaritalStatus = attributeRule('IsMaritalStatus', MaritalStatus);
export const IsChildrenBirthRecords = attributeRule('IsChildrenBirthRecords');
export const IsHousingTypeForRegisteredAddress = attributeRule('IsHousingTypeForRegisteredAddress', ResidenceType);
export const IsDrivingLicense = attributeRule('IsDrivingLicense');
export const IsVehicleOwnership = attributeRule('IsVehicleOwnership');
export const IsHighestEducationLevel = attributeRule('IsHighestEducationLevel', EducationLevel);
export const IsOccupation = attributeRule('IsOccupation');
export const IsExpectedDeliveryDate = attributeRule('IsExpectedDeliveryDate');
export const IsAppOnboardedDays = attributeRule('IsAppOnboardedDays');

/** Validates a member whenever it is present, even if its value is null or undefined. */
const IfGiven = (name: keyof UserSegment) => ValidateIf((_value, { object }) => Object.hasOwn(object, name));

/** Attributes that the users of a segment have in common. */
export class UserSegment extends ApiRecord<UserSegment> {
  /**
   * The declarations of these members must not create properties. If an unset ageRange existed
   * with the value undefined, Object.hasOwn would find it, and IsString would reject a segment
   * that merely leaves it out.
   */
  @IfGiven('ageRange') @IsString() @IsAgeRange() ageRange?: string;
  /**
   * Only this attribute must also be free of repetitions: 'C,C' passes IsResidentialStatus but
   * fails IsUniqueCommaDelimited.
   */
  @IfGiven('residentialStatus')
  @IsString()
  @IsResidentialStatus()
  @IsUniqueCommaDelimited()
  residentialStatus?: string;
  @IfGiven('sex') @IsString() @IsSex() sex?: string;
  @IfGiven('maritalStatus') @IsString() @IsMaritalStatus() maritalStatus?: string;
  @IfGiven('childrenBirthRecords') @IsString() @IsChildrenBirthRecords() childrenBirthRecords?: string;
  @IfGiven('housingTypeForRegisteredAddress')
  @IsString()
  @IsHousingTypeForRegisteredAddress()
  housingTypeForRegisteredAddress?: string;
  @IfGiven('drivingLicense') @IsString() @IsDrivingLicense() drivingLicense?: string;
  @IfGiven('vehicleOwnership') @IsString() @IsVehicleOwnership() vehicleOwnership?: string;
  @IfGiven('highestEducationLevel') @IsString() @IsHighestEducationLevel() highestEducationLevel?: string;
  @IfGiven('occupation') @IsString() @IsOccupation() occupation?: string;
  @IfGiven('expectedDeliveryDate') @IsString() @IsExpectedDeliveryDate() expectedDeliveryDate?: string;
  @IfGiven('appOnboardedDays') @IsString() @IsAppOnboardedDays() appOnboardedDays?: string;
}
