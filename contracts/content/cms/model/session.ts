/*
 * Describes a session as authors enter it: booking, venue, schedule, publication, price and
 * contact details. Fields have a lenient set of rules for drafts and a stricter one for complete
 * content, and the constants at the top hold combinations that several fields share. Some rules
 * read a sibling field by its name in a string, such as an end date its start, so renaming a field
 * means changing those strings too.
 */
import {
  ApiRecord,
  Exists,
  IsArray,
  IsEmail,
  IsInRRule,
  IsNumber,
  IsQZPhoneNumber,
  IsRRule,
  IsString,
  IsTimeOnly,
  IsTranslation,
  when,
} from '../../../core';
import { isNilOrEmpty } from '../../authoring-rules';
import { BookingType, SessionType } from '../../content-enumerations';
import type { QELTranslation } from '../../translation';
import { isBookingTypeQEL, isNotBookingTypeQEL } from '../booking-rules';
import { IsAfter, IsAfterMilitaryTime, IsDateFormattedWithDash, IsISO8601 } from '../date-rules';
import { inBoth, inDraft, whenComplete } from '../validation-groups';

/**
 * `as const` keeps the literal values, so that the type of `languages` and its rule for complete
 * content both come from this list.
 */
const LANGUAGES = ['English', 'Mandarin', 'Tamil', 'Malay'] as const;

// Rules for drafts: the value can be missing, and any text is valid.
const anyText = IsString({ isOptional: true }, inDraft);
const anyTranslation = IsTranslation({ isOptional: true, hasEnglish: false }, inDraft);

/**
 * Used together with `anyTranslation`: even in complete content the text can be missing or lack
 * English, but the limit of 200 applies.
 */
const shortTranslation = IsTranslation({ isOptional: true, hasEnglish: false, maxLength: 200 }, whenComplete);
/** The string can be missing, but not empty. */
const NOT_EMPTY = { isOptional: true, minLength: 1 };

/** A single session of an event, or a series of sessions at one venue. Dates and times are strings. */
export class SessionModel extends ApiRecord<SessionModel> {
  /** Assigned by the authoring service. */
  id?: number;
  /** Identifies the session within its event. */
  @anyText
  @IsString({ minLength: 1, maxLength: 255, if: isBookingTypeQEL }, whenComplete)
  @IsString({ isOptional: true, minLength: 1, maxLength: 255, if: isNotBookingTypeQEL }, whenComplete)
  sessionId?: string;
  @anyText
  @IsString({ isOptional: true, isIn: SessionType.fn.values() }, whenComplete)
  sessionType?: SessionType;
  @IsNumber({ isOptional: true }, inDraft)
  @IsNumber({ isOptional: true, isInt: true, min: 0 }, whenComplete)
  capacity?: number;
  /** If missing, the session can't be booked in the app. */
  @anyText
  @IsString({ isOptional: true, isIn: BookingType.fn.values() }, whenComplete)
  bookingType?: BookingType;

  @anyText @IsString({ maxLength: 40 }, whenComplete) venueName!: string;
  /**
   * Kept as a string, because a number would lose a leading zero. Complete content needs exactly
   * six characters that form a number: "012345" passes, "12345" is too short.
   */
  @anyText
  @IsString({ minLength: 6, maxLength: 6 }, whenComplete)
  @IsNumber({ allowString: true }, whenComplete)
  venuePostal!: string;
  @anyTranslation @shortTranslation venueDescription?: QELTranslation;

  /**
   * The date rule lets empty values through, so the `IsString` rules decide whether the start can
   * be missing: in a draft it can, in complete content it can't.
   */
  @IsString(NOT_EMPTY, inDraft)
  @IsString({}, whenComplete)
  @IsDateFormattedWithDash({}, inBoth)
  @IsInRRule({ isOptional: true, rruleProperty: 'recurrence' }, whenComplete)
  startDate!: string;
  /**
   * The same date as `startDate` passes, an earlier one fails. Without an end there is nothing to
   * compare.
   */
  @IsString(NOT_EMPTY, inBoth)
  @IsDateFormattedWithDash({}, inBoth)
  @IsAfter('startDate', whenComplete)
  @IsInRRule({ isOptional: true, rruleProperty: 'recurrence' }, whenComplete)
  endDate?: string;
  /**
   * Complete content with an end time needs a start time as well; a start without an end is fine.
   */
  @IsTimeOnly({ isOptional: true }, inBoth)
  @Exists({ if: when<SessionModel>(({ endTime }) => !isNilOrEmpty(endTime)) }, whenComplete)
  startTime?: string;
  /**
   * Unlike the end date, the end time can't equal its start. The digits are compared as strings:
   * after "09:30", "10:00" passes because "1000" > "0930", while a second "09:30" fails.
   */
  @IsTimeOnly({ isOptional: true }, inBoth) @IsAfterMilitaryTime('startTime', whenComplete) endTime?: string;
  @anyTranslation @shortTranslation dateTimeDescription?: QELTranslation;
  /** A recurrence rule, such as "FREQ=DAILY". */
  @anyText @IsRRule({ isOptional: true }, whenComplete) recurrence?: string;
  /** Days on which a series doesn't take place. */
  @IsArray({ isOptional: true }, inBoth) @IsDateFormattedWithDash({ each: true }, inBoth) excludedDates?: string[];

  @IsString(NOT_EMPTY, inDraft) @IsString({}, whenComplete) @IsISO8601(inBoth) publishStartDateTime!: string;
  /**
   * Two values with times are compared as instants, so offsets count: an end at 09:00+08:00 is
   * 01:00Z, which fails against a start at 02:00Z on the same day.
   */
  @IsString(NOT_EMPTY, inBoth)
  @IsISO8601(inBoth)
  @IsAfter('publishStartDateTime', whenComplete)
  publishEndDateTime?: string;

  @IsNumber({ isOptional: true }, inDraft)
  @IsNumber({ min: 0, maxDecimalPlaces: 2 }, whenComplete)
  priceMin!: number;
  /**
   * `IsAfter` compares numbers as well and accepts equal ones, so a fixed price appears in both
   * fields: 10 and 10 pass, a maximum of 8 with a minimum of 10 fails.
   */
  @IsNumber({ isOptional: true }, inDraft)
  @IsNumber({ min: 0, maxDecimalPlaces: 2 }, whenComplete)
  @IsAfter('priceMin', whenComplete)
  priceMax!: number;
  @anyTranslation @shortTranslation priceDescription?: QELTranslation;

  @anyTranslation
  @IsTranslation({ isOptional: true, hasEnglish: false, isUrl: true, maxLength: 500 }, whenComplete)
  detailsUrl?: QELTranslation;
  @IsArray({ isOptional: true }, inDraft)
  @IsArray({ minLength: 1, isIn: LANGUAGES }, whenComplete)
  languages!: (typeof LANGUAGES)[number][];
  @anyText @IsQZPhoneNumber({ isOptional: true }, whenComplete) contactNo?: string;
  @anyText @IsEmail({ isOptional: true, maxLength: 100 }, whenComplete) contactEmail?: string;
  @anyTranslation @shortTranslation specialInstruction?: QELTranslation;
}
