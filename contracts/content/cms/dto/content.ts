/*
 * Carries the payloads for creating, viewing, reading, publishing, unpublishing and deleting
 * content. The create request alone declares fields: two lists whose elements become instances of
 * their model classes and are then checked by the rules of those classes. The other classes have
 * empty bodies, so what they hold comes from the base class that they extend.
 */
import { ApiRecord, IsArray, ServiceResponseBodyApiDomain, Type, ValidateNested } from '../../../core';
import { Article } from '../model/content';
import { EventModel } from '../model/event';
import { inBoth } from '../validation-groups';

export class CreateContentsApiRequest extends ApiRecord<CreateContentsApiRequest> {
  @IsArray({ isOptional: true }, inBoth) @ValidateNested(inBoth) @Type(() => Article) articles?: Article[];
  @IsArray({ isOptional: true }, inBoth) @ValidateNested(inBoth) @Type(() => EventModel) events?: EventModel[];
}
export class CreateContentsApiResponse extends ApiRecord<CreateContentsApiResponse> {}

export class GetContentViewsApiRequest extends ApiRecord<GetContentViewsApiRequest> {}
export class GetContentViewsApiResponse extends ServiceResponseBodyApiDomain<GetContentViewsApiResponse> {}

export class GetContentApiRequest extends ApiRecord<GetContentApiRequest> {}
export class GetContentApiResponse extends ServiceResponseBodyApiDomain<GetContentApiResponse> {}

export class PublishContentsApiRequest extends ApiRecord<PublishContentsApiRequest> {}
export class PublishContentsApiResponse extends ServiceResponseBodyApiDomain<PublishContentsApiResponse> {}

export class UnPublishContentsApiRequest extends ApiRecord<UnPublishContentsApiRequest> {}
export class UnPublishContentsApiResponse extends ServiceResponseBodyApiDomain<UnPublishContentsApiResponse> {}

export class DeleteContentsApiRequest extends ApiRecord<DeleteContentsApiRequest> {}
export class DeleteContentsApiResponse extends ServiceResponseBodyApiDomain<DeleteContentsApiResponse> {}
