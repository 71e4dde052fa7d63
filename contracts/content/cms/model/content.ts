/*
 * Defines the fields that the kinds of content share, and the article built on them. Rules come in
 * two sets: a draft can leave many fields missing or unfinished, while complete content must keep
 * to length limits and lists of permitted values. Subclasses inherit the fields with their rules,
 * and redeclare `type` to narrow it to their own kind.
 */
import { ApiRecord, extending, IsArray, IsISO8601, IsOptional, IsString, IsTranslation, IsUrl } from '../../../core';
import { OriginType } from '../../authoring-enumerations';
import { IsOptionalIfType } from '../../authoring-rules';
import { TargetAudience, Topic } from '../../classification';
import { ContentType } from '../../content-enumerations';
import type { QELTranslation } from '../../translation';
import { IsAfter } from '../date-rules';
import { inBoth, inDraft, whenComplete } from '../validation-groups';

/** `contentId` and `source` together identify a content record. */
export class Content extends ApiRecord<Content> {
  /** Assigned by the authoring service. */
  id?: string;
  @IsString({ isOptional: true, isIn: OriginType.fn.values() }, inBoth) originType?: OriginType;
  @IsString({}, inDraft) @IsString({ maxLength: 255 }, whenComplete) contentId!: string;
  @IsString({}, inDraft) @IsString({ maxLength: 255 }, whenComplete) source!: string;
  @IsString({ isIn: ContentType.fn.values() }, inBoth) type!: ContentType;
  /**
   * A draft can lack the title or have one without English; the limit of 60 applies to complete
   * content alone.
   */
  @IsTranslation({ isOptional: true, hasEnglish: false }, inDraft)
  @IsTranslation({ maxLength: 60 }, whenComplete)
  title!: QELTranslation;
  @IsOptionalIfType(ContentType.ESERVICE, inBoth)
  @IsTranslation({ isOptional: true, hasEnglish: false }, inDraft)
  @IsTranslation({ maxLength: 200 }, whenComplete)
  summary?: QELTranslation;
  @IsOptionalIfType(ContentType.ESERVICE, inBoth)
  @IsString({ isOptional: true }, inDraft)
  @IsUrl({ maxLength: 500 }, whenComplete)
  imageUrl?: string;
  @IsArray({ isOptional: true }, inDraft)
  @IsArray({ minLength: 1, maxLength: 5, isIn: TargetAudience.fn.values() }, whenComplete)
  audiences!: TargetAudience[];
  @IsArray({ isOptional: true }, inDraft)
  @IsArray({ minLength: 1, maxLength: 5, isIn: Topic.fn.values() }, whenComplete)
  topics!: Topic[];
}

export class ContentView extends ApiRecord<ContentView> {}

/** An article or a government scheme. */
export class Article extends extending(Content)<Article> {
  @IsString({ isIn: ContentType.ARTICLE_TYPES }, inBoth) override type!: (typeof ContentType.ARTICLE_TYPES)[number];
  @IsString({ isOptional: true }, inDraft) @IsUrl({ maxLength: 500 }, whenComplete) articleUrl!: string;
  /**
   * Optional in drafts alone, so complete content must have a start.
   */
  @IsOptional(inDraft) @IsString({}, inBoth) @IsISO8601(inBoth) publishStartDateTime!: string;
  /**
   * An end equal to the start passes. If one of the two is a plain date, just the days are
   * compared, so an end without a time passes on the same day as a start at 10:00.
   */
  @IsOptional(inBoth)
  @IsString({}, inBoth)
  @IsISO8601(inBoth)
  @IsAfter('publishStartDateTime', whenComplete)
  publishEndDateTime?: string;
}
