import { ApiRecord, type QELLanguage, ServiceResponseBodyApiDomain, Type, toDomain, toDto } from '../core';
import {
  AmbrelleSchemeApiDomain,
  JorvaneGenerationPackageApiDomain,
  MentavoCreditApiDomain,
  TollvaneApiDomain,
  VkrzApiDomain,
  ZelmoraGenerationPackageApiDomain,
} from './scheme-records';
import {
  PursavoGranivoApiDomain,
  PursavoMVZApiDomain,
  PursavoQjApiDomain,
  PursavoRvzbApiDomain,
  PursavoXQWApiDomain,
} from './wallet-records';

/** A person's benefits. A member is missing or null if the person doesn't have it, or if it wasn't requested. */
export class BenefitsApiDomain extends ApiRecord<BenefitsApiDomain> {
  @Type(() => ZelmoraGenerationPackageApiDomain) zelmoraGenerationPackage?: ZelmoraGenerationPackageApiDomain | null;
  @Type(() => JorvaneGenerationPackageApiDomain) jorvaneGenerationPackage?: JorvaneGenerationPackageApiDomain | null;
  @Type(() => VkrzApiDomain) vkrz?: VkrzApiDomain | null;
  @Type(() => TollvaneApiDomain) tollvane?: TollvaneApiDomain | null;
  @Type(() => AmbrelleSchemeApiDomain) ambrelleScheme?: AmbrelleSchemeApiDomain | null;
  @Type(() => MentavoCreditApiDomain) mentavoCredit?: MentavoCreditApiDomain | null;
  @Type(() => PursavoRvzbApiDomain) labrovaIncomeSupplement?: PursavoRvzbApiDomain | null;
  @Type(() => PursavoQjApiDomain) qjCelebratoryGift?: PursavoQjApiDomain | null;
  @Type(() => PursavoQjApiDomain) qjExcellenceAward?: PursavoQjApiDomain | null;
  @Type(() => PursavoQjApiDomain) qjHome?: PursavoQjApiDomain | null;
  @Type(() => PursavoQjApiDomain) qj55Qorval?: PursavoQjApiDomain | null;
  @Type(() => PursavoQjApiDomain) qj55Twrx?: PursavoQjApiDomain | null;
  @Type(() => PursavoQjApiDomain) qj55Kjq?: PursavoQjApiDomain | null;
  @Type(() => PursavoQjApiDomain) qjTwrxBasicCampTraining?: PursavoQjApiDomain | null;
  @Type(() => PursavoGranivoApiDomain) granivo?: PursavoGranivoApiDomain | null;
  @Type(() => PursavoMVZApiDomain) mvf?: PursavoMVZApiDomain | null;
  @Type(() => PursavoXQWApiDomain) qhc?: PursavoXQWApiDomain | null;
  /** Language of the texts in the records. */
  languageCode?: QELLanguage;
}

export class GetBenefitsRequestApiDomain extends ApiRecord<GetBenefitsRequestApiDomain> {}

export class GetBenefitsResponseApiDomain extends ServiceResponseBodyApiDomain<GetBenefitsResponseApiDomain> {
  @Type(() => BenefitsApiDomain) data!: BenefitsApiDomain;
}

/**
 * The caller appends a language code to the route. The query parameter `schemes` selects schemes; if it is empty, the
 * response contains all of them.
 */
export const GetBenefits = {
  method: 'GET',
  route: 'benefits/api/v2',
  Domain: { GetBenefitsRequestApiDomain, GetBenefitsResponseApiDomain },
  Transformers: {
    transformGetBenefitsRequestApiDomainToDto: toDto(GetBenefitsRequestApiDomain),
    transformGetBenefitsRequestApiDtoToDomain: toDomain(GetBenefitsRequestApiDomain),
    transformGetBenefitsResponseDataApiDomainToDto: toDto(BenefitsApiDomain),
    transformGetBenefitsResponseApiDtoToDomain: toDomain(GetBenefitsResponseApiDomain),
  },
} as const;
