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

/** A query, whatever its name says. */
export class GetBase64ImageRequestBodyApiDomain extends ServiceRequestQueriesApiDomain<GetBase64ImageRequestBodyApiDomain> {
  @IsPlainText() textToConvert!: string;
  @IsEnum(TextScript) unicodeType!: TextScript;
  @IsOptional() @IsEnum(ImageType) imageType?: ImageType;
  /** The image is as wide as its text. */
  @IsOptional() @MustBeBoolean() @Transform(ToBoolean) dynamicWidth?: boolean;
}

export class GetBase64ImageResponseApiDomain extends ServiceResponseBodyApiDomain<GetBase64ImageResponseApiDomain> {
  /** The image as base-64 text. */
  data?: unknown;
}

/** Draws a name in a script that not every device has. */
export const GetBase64Image = {
  method: 'GET',
  basePath,
  route: '/utils/convert-text-to-base-64/v1',
  Domain: { GetBase64ImageRequestBodyApiDomain, GetBase64ImageResponseApiDomain },
} as const;
