import {
  DateClassTransformer,
  extending,
  ServiceRequestBodyApiDomain,
  ServiceResponseBodyApiDomain,
  Transform,
  Type,
  toDomain,
  toDto,
  ValidateNested,
} from '../core';
import { GetPersonDataBase, InfoPreferencesData, PreferencesData } from './shared-records';

export class GetPreferencesResponseApiDomain extends ServiceResponseBodyApiDomain<GetPreferencesResponseApiDomain> {
  @ValidateNested() @Type(() => PreferencesData) data?: PreferencesData;
}

export const GetPersonPreferenceData = {
  method: 'GET',
  route: 'recordia/api/v1/user-preference',
  Domain: { GetPreferencesResponseApiDomain },
  Transformers: {
    transformGetPreferencesResponseDataApiDomainToDto: toDto(PreferencesData),
    transformGetPreferencesResponseApiDtoToDomain: toDomain(GetPreferencesResponseApiDomain),
  },
} as const;

export class SavePreferencesRequestApiDomain extends ServiceRequestBodyApiDomain<SavePreferencesRequestApiDomain> {
  /**
   * A failure inside is reported with the outer name in front, for example
   * `preferences.expectedDeliveryDate`.
   */
  @ValidateNested() @Type(() => PreferencesData) preferences?: PreferencesData;
}

/**
 * Shares its route with `GetPersonPreferenceData`, and the method tells them apart. Despite `Data`
 * in its name, the converter to DTO takes the whole request, including the `preferences` wrapper.
 */
export const SavePersonPreferenceData = {
  method: 'PUT',
  route: 'recordia/api/v1/user-preference',
  Domain: { SavePreferencesRequestApiDomain },
  Transformers: {
    transformSavePreferencesRequestDataApiDomainToDto: toDto(SavePreferencesRequestApiDomain),
    transformSavePreferencesRequestApiDtoToDomain: toDomain(SavePreferencesRequestApiDomain),
  },
} as const;

export class GetInfoPreferencesResponseApiDomain extends ServiceResponseBodyApiDomain<GetInfoPreferencesResponseApiDomain> {
  /**
   * `InfoPreferencesData` declares no fields, so nested validation finds no field rules to apply
   * here.
   */
  @ValidateNested() @Type(() => InfoPreferencesData) data?: InfoPreferencesData;
}

export const GetPersonInfoPreferences = {
  method: 'GET',
  route: 'recordia/api/v1/info-preferences',
  Domain: { GetInfoPreferencesResponseApiDomain },
  Transformers: {
    transformGetInfoPreferencesResponseDataApiDomainToDto: toDto(InfoPreferencesData),
    /** Also accepts the response's `data` alone. The record then contains the preferences themselves. */
    transformGetInfoPreferencesResponseApiDtoToDomain: toDomain<
      GetInfoPreferencesResponseApiDomain & Partial<PreferencesData>
    >(GetInfoPreferencesResponseApiDomain),
  },
} as const;

export class GetInfoPreferencesV2ResponseDataApiDomain extends extending(
  GetPersonDataBase,
)<GetInfoPreferencesV2ResponseDataApiDomain> {
  /** A plain object, not a class instance. */
  @ValidateNested() preferences?: PreferencesData;
  /**
   * Converted on its own, as it isn't among the times inherited from `GetPersonDataBase`.
   */
  @Transform(DateClassTransformer) appOnboardingDate?: Date;
}

export class GetInfoPreferencesV2ResponseApiDomain extends ServiceResponseBodyApiDomain<GetInfoPreferencesV2ResponseApiDomain> {
  @Type(() => GetInfoPreferencesV2ResponseDataApiDomain) data?: GetInfoPreferencesV2ResponseDataApiDomain;
}

export const GetInfoPreferencesV2 = {
  method: 'GET',
  route: 'recordia/api/v2/info-preferences',
  Domain: { GetInfoPreferencesV2ResponseDataApiDomain, GetInfoPreferencesV2ResponseApiDomain },
  Transformers: {
    transformGetInfoPreferencesV2ResponseDataApiDomainToDto: toDto(GetInfoPreferencesV2ResponseDataApiDomain),
    transformGetInfoPreferencesV2ResponseApiDtoToDomain: toDomain(GetInfoPreferencesV2ResponseApiDomain),
  },
} as const;
