/*
 * Describes an event together with its sessions, which are validated along with it. In complete
 * content the sessions also decide how strict the booking fields are: two conditions,
 * `isBookingTypeQEL` and `isNotBookingTypeQEL`, choose between a strict and a lenient rule on the
 * same field. They must stay opposites, or a field would get both rules or neither.
 */
import { extending, IsArray, IsBoolean, IsString, IsUrl, Type, ValidateNested } from '../../../core';
import { ContentEventType, ContentType } from '../../content-enumerations';
import { isBookingTypeQEL, isNotBookingTypeQEL, SessionIdsAreUnique } from '../booking-rules';
import { inBoth, inDraft, whenComplete } from '../validation-groups';
import { Content } from './content';
import { SessionModel } from './session';

/** The booking fields are required if at least one session of the event is booked in the app. */
export class EventModel extends extending(Content)<EventModel> {
  @IsString({ isIn: [ContentType.EVENT] }, inBoth) override type!: typeof ContentType.EVENT;
  @IsString({ isOptional: true }, inDraft)
  @IsString({ isIn: ContentEventType.fn.values() }, whenComplete)
  eventType!: ContentEventType;
  /** Users can book several sessions in one registration. */
  @IsBoolean({ isOptional: true }, inDraft)
  @IsBoolean({ isOptional: true, if: isNotBookingTypeQEL }, whenComplete)
  @IsBoolean({ if: isBookingTypeQEL }, whenComplete)
  allowBulkBooking?: boolean;
  /**
   * In complete content without in-app booking this can be missing or any text; with it, a URL of
   * up to 500 characters is needed.
   */
  @IsString({ isOptional: true }, inDraft)
  @IsString({ isOptional: true, if: isNotBookingTypeQEL }, whenComplete)
  @IsUrl({ maxLength: 500, if: isBookingTypeQEL }, whenComplete)
  eventSessionStatusUrl?: string;
  @IsString({ isOptional: true }, inDraft)
  @IsString({ isOptional: true, if: isNotBookingTypeQEL }, whenComplete)
  @IsUrl({ maxLength: 500, if: isBookingTypeQEL }, whenComplete)
  bookingUrl?: string;
  /**
   * A draft can lack sessions, but those it has must already have unique ids.
   */
  @IsArray({ isOptional: true }, inDraft)
  @IsArray({ minLength: 1 }, whenComplete)
  @SessionIdsAreUnique(inBoth)
  @ValidateNested(inBoth)
  @Type(() => SessionModel)
  sessions!: SessionModel[];
}
