/*
 * Holds the values that a segmentation can deliver and the users it targets, with their validation
 * rules. The type of a plain value decides its class: SegmentValueValidateOptions picks the class
 * first, and the rules of that class then apply to the converted record. DevMenuValue and
 * NavWebViewValue hold the content alone, and the segment classes that extend them add the type.
 */
import {
  ApiRecord,
  type Class,
  type EnumValue,
  extending,
  IsArray,
  IsEnum,
  IsOptional,
  IsString,
  IsUrl,
  MustBeBoolean,
  MustBeString,
  type Plain,
  Type,
  ValidateNested,
} from '../core';

export const SegmentationType = { DEV_MENU: 'DEV_MENU', NAV_WEBVIEW: 'NAV_WEBVIEW' } as const;
export type SegmentationType = EnumValue<typeof SegmentationType>;

export const MatcherType = { STRING: 'STRING', ARRAY: 'ARRAY', BOOLEAN: 'BOOLEAN' } as const;
export type MatcherType = EnumValue<typeof MatcherType>;

export const StringFunction = { EQUAL: 'EQUAL', IN: 'IN' } as const;
export type StringFunction = EnumValue<typeof StringFunction>;

export const ArrayFunction = { CONTAIN: 'CONTAIN', MORE_THAN: 'MORE_THAN' } as const;
export type ArrayFunction = EnumValue<typeof ArrayFunction>;

export const BooleanFunction = { EQUAL: 'EQUAL' } as const;
export type BooleanFunction = EnumValue<typeof BooleanFunction>;

/** Tells whether the user can open the developer menu. */
export class DevMenuValue extends ApiRecord<DevMenuValue> {
  @MustBeBoolean() show!: boolean;
}

/** A web view that opens when the user navigates from `prevScreen` to `nextScreen`. */
export class NavWebViewValue extends ApiRecord<NavWebViewValue> {
  @IsString() prevScreen!: string;
  @IsString() nextScreen!: string;
  @IsUrl() webviewLink!: string;
  @IsOptional() @MustBeString() webviewTitle?: string;
}

export class BaseSegmentValue extends ApiRecord<BaseSegmentValue> {
  /**
   * The template joins the values with commas when the class is defined, which gives "type must be
   * a valid enum value: DEV_MENU,NAV_WEBVIEW". A new type changes this text, and
   * segmentation.test.ts expects it literally.
   */
  @IsEnum(SegmentationType, { message: `type must be a valid enum value: ${Object.values(SegmentationType)}` })
  type!: SegmentationType;
}

export class DevMenuSegmentValue extends extending(DevMenuValue)<DevMenuSegmentValue> {
  /**
   * Needs no rule, because SegmentValueValidateOptions chooses this class only after it has
   * compared type with DEV_MENU.
   */
  type!: typeof SegmentationType.DEV_MENU;
}

export class NavWebViewSegmentValue extends extending(NavWebViewValue)<NavWebViewSegmentValue> {
  type!: typeof SegmentationType.NAV_WEBVIEW;
}

export type SegmentValue = BaseSegmentValue | DevMenuSegmentValue | NavWebViewSegmentValue;

/** Chooses the class of a segmentation's value. An unknown type gets the base class, whose rule rejects it. */
export function SegmentValueValidateOptions({ type }: Plain): Class<SegmentValue> {
  // A type added to SegmentationType needs a branch here. Without one it would get
  // BaseSegmentValue, whose enum rule would then accept it, and the other members of the value
  // would go unchecked.
  if (type === SegmentationType.DEV_MENU) return DevMenuSegmentValue;
  return type === SegmentationType.NAV_WEBVIEW ? NavWebViewSegmentValue : BaseSegmentValue;
}

export class AuthMatcher extends ApiRecord<AuthMatcher> {}
export class PersonDataMatcher extends ApiRecord<PersonDataMatcher> {}
export class PreferenceMatcher extends ApiRecord<PreferenceMatcher> {}

/** The users that a segmentation applies to. */
export class TargetSegment extends ApiRecord<TargetSegment> {
  /**
   * A missing list passes, so {} is a valid target, as in the definition that segmentation.test.ts
   * uses.
   */
  @IsOptional() @IsArray() @ValidateNested() @Type(() => AuthMatcher) auth?: AuthMatcher[];
  @IsOptional() @IsArray() @ValidateNested() @Type(() => PersonDataMatcher) personData?: PersonDataMatcher[];
  @IsOptional() @IsArray() @ValidateNested() @Type(() => PreferenceMatcher) preferences?: PreferenceMatcher[];
}
