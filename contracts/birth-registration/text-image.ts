import {
  IsEnum,
  IsOptional,
  IsPlainText,
  MustBeBoolean,
  ServiceRequestQueriesApiDomain,
  ServiceResponseBodyApiDomain,
  ToBoolean,
  Transform,
} from '../core';
import { basePath } from './application-routes';
import { ImageType, TextScript } from './enumerations';

/** Despite its name, this is a query. */
export class GetBase64ImageRequestBodyApiDomain extends ServiceRequestQueriesApiDomain<GetBase64ImageRequestBodyApiDomain> {
  @IsPlainText() textToConvert!: string;
  @IsEnum(TextScript) unicodeType!: TextScript;
  @IsOptional() @IsEnum(ImageType) imageType?: ImageType;
  /** Makes the image as wide as its text. */
  @IsOptional() @MustBeBoolean() @Transform(ToBoolean) dynamicWidth?: boolean;
}

export class GetBase64ImageResponseApiDomain extends ServiceResponseBodyApiDomain<GetBase64ImageResponseApiDomain> {
  /** The image as a base64 string. */
  data?: unknown;
}

/** Converts a name to an image, because not every device can display its script. */
export const GetBase64Image = {
  method: 'GET',
  basePath,
  route: '/utils/convert-text-to-base-64/v1',
  Domain: { GetBase64ImageRequestBodyApiDomain, GetBase64ImageResponseApiDomain },
} as const;
