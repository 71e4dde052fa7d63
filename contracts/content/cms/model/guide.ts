/*
 * Describes a guide: three URLs, a start date and a flag on top of the shared content fields. A
 * draft can lack the URLs and the date, while complete content must have them in valid form.
 */
import type { LocalDate } from '@js-joda/core';
import { DateOnlyClassTransformer, extending, IsBoolean, IsDateOnly, IsString, IsUrl, Transform } from '../../../core';
import { ContentType } from '../../content-enumerations';
import { inBoth, inDraft, whenComplete } from '../validation-groups';
import { Content } from './content';

/**
 * Both rules are created once and put on all three URL fields, so a change here affects each of
 * them. A draft can leave a URL out, but an empty string fails.
 */
const notEmptyInDraft = IsString({ isOptional: true, minLength: 1 }, inDraft);
const isAddress = IsUrl({ maxLength: 500 }, whenComplete);

export class Guide extends extending(Content)<Guide> {
  // A draft can still have any type.
  @IsString({ isIn: ContentType.fn.values() }, inDraft)
  @IsString({ isIn: [ContentType.GUIDE] }, whenComplete)
  override type!: typeof ContentType.GUIDE;
  @notEmptyInDraft @isAddress guideUrl!: string;
  /** The page that the app opens. */
  @notEmptyInDraft @isAddress guideMobileUrl!: string;
  @notEmptyInDraft @isAddress thumbnailUrl!: string;
  @IsDateOnly({ isOptional: true }, inDraft)
  @IsDateOnly({}, whenComplete)
  @Transform(DateOnlyClassTransformer)
  publishStartDate!: LocalDate;
  @IsBoolean({}, inBoth) show!: boolean;
}
