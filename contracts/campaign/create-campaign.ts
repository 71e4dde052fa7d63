import type { LocalDateTime } from '@js-joda/core';
import {
  ApiRecord,
  DateTimeIs,
  IsSanitizedHtml,
  IsString,
  IsUrl,
  LocalDateTimeClassTransformer,
  ServiceRequestBodyApiDomain,
  ServiceResponseBodyApiDomain,
  Transform,
  Type,
  toDomain,
  toDto,
} from '../core';

const { BEFORE, AFTER } = DateTimeIs.Comparator;

const Title = () => IsString({ maxLength: 65 });
const Html = (maxLength: number) =>
  IsSanitizedHtml({
    maxLength,
    sanitizeHtmlOptions: { allowedTags: ['div', 'p', 'br', 'b', 'i'], allowedAttributes: { div: ['style'] } },
  });
const ButtonText = () => IsString({ maxLength: 20 });

/** A new campaign, with its texts in English, Chinese, Malay and Tamil. */
export class CreateCampaignRequestApiDomain extends ServiceRequestBodyApiDomain<CreateCampaignRequestApiDomain> {
  @IsString({ isOptional: true, maxLength: 255 }) id?: string;
  @Title() summaryTitleEn!: string;
  @Html(500) summaryDescriptionEn!: string;
  @Title() summaryTitleZh!: string;
  @Html(500) summaryDescriptionZh!: string;
  @Title() summaryTitleMs!: string;
  @Html(500) summaryDescriptionMs!: string;
  @Title() summaryTitleTa!: string;
  @Html(500) summaryDescriptionTa!: string;
  @Title() detailTitleEn!: string;
  @Html(350) detailDescriptionEn!: string;
  @Title() detailTitleZh!: string;
  @Html(350) detailDescriptionZh!: string;
  @Title() detailTitleMs!: string;
  @Html(350) detailDescriptionMs!: string;
  @Title() detailTitleTa!: string;
  @Html(350) detailDescriptionTa!: string;
  @ButtonText() callToActionTextEn!: string;
  @ButtonText() callToActionTextZh!: string;
  @ButtonText() callToActionTextMs!: string;
  @ButtonText() callToActionTextTa!: string;
  @IsUrl() heroImageUrl!: string;
  @DateTimeIs({ comparator: BEFORE, compareProperty: 'endDate' })
  @Transform(LocalDateTimeClassTransformer)
  startDate!: LocalDateTime;
  @DateTimeIs({ comparator: AFTER, compareProperty: 'startDate' })
  @Transform(LocalDateTimeClassTransformer)
  endDate!: LocalDateTime;
}

export class CreateCampaignResponseDataApiDomain extends ApiRecord<CreateCampaignResponseDataApiDomain> {}

export class CreateCampaignResponseApiDomain extends ServiceResponseBodyApiDomain<CreateCampaignResponseApiDomain> {
  @Type(() => CreateCampaignResponseDataApiDomain) data?: CreateCampaignResponseDataApiDomain;
}

export const CreateCampaign = {
  method: 'POST',
  route: '/campaign/api/v1',
  Domain: { CreateCampaignRequestApiDomain, CreateCampaignResponseDataApiDomain, CreateCampaignResponseApiDomain },
  Transformers: {
    transformCreateCampaignRequestApiDomainToDto: toDto(CreateCampaignRequestApiDomain),
    transformCreateCampaignRequestApiDtoToDomain: toDomain(CreateCampaignRequestApiDomain),
    transformCreateCampaignResponseDataApiDomainToDto: toDto(CreateCampaignResponseApiDomain),
    transformCreateCampaignResponseDataApiDtoToDomain: toDomain(CreateCampaignResponseApiDomain),
  },
} as const;
