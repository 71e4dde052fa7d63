/*
 * Wraps guides in a list for creation and applies their own rules to drafts and complete content
 * alike.
 */
import { ApiRecord, Type, ValidateNested } from '../../../core';
import { Guide } from '../model/guide';
import { inBoth } from '../validation-groups';

export class CreateGuideApiRequest extends ApiRecord<CreateGuideApiRequest> {
  @ValidateNested(inBoth) @Type(() => Guide) guides!: Guide[];
}

export class CreateGuideApiResponse extends ApiRecord<CreateGuideApiResponse> {}
