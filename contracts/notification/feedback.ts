/*
 * Defines the requests for feedback from the app, ratings of the app and feedback from the web
 * form. The three request classes extend one base, which holds the common fields and their limits,
 * and add or tighten what their own channel needs. Constants then join each request to its method,
 * routes and converters. Ratings have response classes of their own, while the other kinds share
 * the converters in `CreateFeedback`.
 */
import {
  type EnumValue,
  enumOf,
  extending,
  IsEmail,
  IsEnum,
  IsNumber,
  IsOptional,
  IsPlainText,
  IsQZJwdxqb,
  IsQZPhoneNumber,
  IsString,
  ServiceRequestBodyApiDomain,
  ServiceResponseBodyApiDomain,
  Type,
  toDomain,
  toDto,
} from '../core';

export const FeedbackSubject = enumOf({
  GENERAL_ENQUIRIES: 'GENERAL_ENQUIRIES',
  SERVICE_ENQUIRY: 'SERVICE_ENQUIRY',
  TECHNICAL_ISSUE: 'TECHNICAL_ISSUE',
  FEEDBACK_AND_SUGGESTIONS: 'FEEDBACK_AND_SUGGESTIONS',
  GET_IN_TOUCH_WITH_US: 'GET_IN_TOUCH_WITH_US',
  APP_RATING: 'APP_RATING',
  BR_CSAT_FEEDBACK: 'BR_CSAT_FEEDBACK',
  HEIRLOFT_DEATH_CERT_CSAT_FEEDBACK: 'HEIRLOFT_DEATH_CERT_CSAT_FEEDBACK',
});
/**
 * Type and constant share one name, so a single import serves both for annotations and for values
 * such as `FeedbackSubject.APP_RATING`.
 */
export type FeedbackSubject = EnumValue<typeof FeedbackSubject>;

/** The audience of the app that sends the feedback: seniors (`QEL_AA`) or families. */
export const AppFeedbackServiceType = enumOf({
  QEL_AA: 'QEL_AA',
  QEL_FAMILIES: 'QEL_FAMILIES',
});
export type AppFeedbackServiceType = EnumValue<typeof AppFeedbackServiceType>;

/**
 * Only `subject` and `message` are required here. A message of 500 characters passes, while 501
 * characters, an empty text or an HTML tag fail. There is no e-mail address, because ratings don't
 * ask for one. The subclasses for the app and the web form add it. A rule changed here affects all
 * three requests.
 */
export class BaseFeedbackRequestBodyApiDomain extends ServiceRequestBodyApiDomain<BaseFeedbackRequestBodyApiDomain> {
  @IsEnum(FeedbackSubject) subject!: FeedbackSubject;
  @IsPlainText({ maxLength: 500 }) message!: string;
  @IsPlainText({ isOptional: true, maxLength: 255 }) name?: string | null;
  @IsPlainText({ isOptional: true }) os?: string;
  @IsQZJwdxqb({ isOptional: true }) ktwxxqb?: string;
  @IsQZPhoneNumber({ isOptional: true }) mobileNo?: string;
  @IsPlainText({ isOptional: true }) ageGroup?: string | null;
  @IsPlainText({ isOptional: true }) deviceModel?: string;
  @IsPlainText({ isOptional: true }) appVersion?: string;
  @IsOptional() @IsEnum(AppFeedbackServiceType) serviceType?: AppFeedbackServiceType;
}

export class CreateFeedbackResponseDataApiDomain extends ServiceResponseBodyApiDomain<CreateFeedbackResponseDataApiDomain> {}

export class CreateFeedbackResponseApiDomain extends ServiceResponseBodyApiDomain<CreateFeedbackResponseApiDomain> {
  @Type(() => CreateFeedbackResponseDataApiDomain) data?: CreateFeedbackResponseDataApiDomain;
}

/** Response to all kinds of feedback, except for ratings of the app. */
export const CreateFeedback = {
  Transformer: {
    transformCreateFeedbackResponseDataApiDomainToDto: toDto(CreateFeedbackResponseDataApiDomain),
    transformCreateFeedbackResponseApiDtoToDomain: toDomain(CreateFeedbackResponseApiDomain),
  },
} as const;

/**
 * `extending` takes the base class and then the type of the subclass, so that the record is typed
 * with its own fields, here `email`, and not only with those of the base.
 */
export class CreateAppFeedbackRequestApiDomain extends extending(
  BaseFeedbackRequestBodyApiDomain,
)<CreateAppFeedbackRequestApiDomain> {
  @IsEmail() email!: string;
}

/**
 * Shared by both versions of the operation, which differ only in their routes. A change to the
 * request class or the converters therefore reaches v1 and v2 at once.
 */
const appFeedback = {
  method: 'POST',
  Domain: { CreateAppFeedbackRequestApiDomain },
  Transformer: {
    transformAppFeedbackRequestApiDomainToDto: toDto(CreateAppFeedbackRequestApiDomain),
    transformAppFeedbackRequestApiDtoToDomain: toDomain(CreateAppFeedbackRequestApiDomain),
  },
} as const;

/**
 * `route` is `internalRoute` with `/notification` in front, as in the other operations here. Both
 * are written out, so change them together.
 */
export const CreateAppFeedback = {
  ...appFeedback,
  internalRoute: '/app-feedback/api/v1',
  route: '/notification/app-feedback/api/v1',
} as const;

export const CreateAppFeedbackV2 = {
  ...appFeedback,
  internalRoute: '/app-feedback/api/v2',
  route: '/notification/app-feedback/api/v2',
} as const;

export class CreateAppRatingFeedbackRequestApiDomain extends extending(
  BaseFeedbackRequestBodyApiDomain,
)<CreateAppRatingFeedbackRequestApiDomain> {
  /**
   * The score is the only field that a rating requires beyond the base. Both user ids may be
   * missing, and each is limited to 100 characters.
   */
  @IsNumber() rating!: number;
  @IsPlainText({ isOptional: true, maxLength: 100 }) userID?: string;
  @IsPlainText({ isOptional: true, maxLength: 100 }) guestUserId?: string;
}

export class CreateAppRatingFeedbackResponseDataApiDomain extends ServiceResponseBodyApiDomain<CreateAppRatingFeedbackResponseDataApiDomain> {}

export class CreateAppRatingFeedbackResponseApiDomain extends ServiceResponseBodyApiDomain<CreateAppRatingFeedbackResponseApiDomain> {
  @Type(() => CreateAppRatingFeedbackResponseDataApiDomain) data?: CreateAppRatingFeedbackResponseDataApiDomain;
}

/**
 * Unlike the other kinds of feedback, this operation brings the converters for its response along
 * with those for its request.
 */
export const CreateAppRatingFeedback = {
  method: 'POST',
  internalRoute: '/app-rating/api/v1',
  route: '/notification/app-rating/api/v1',
  Domain: {
    CreateAppRatingFeedbackRequestApiDomain,
    CreateAppRatingFeedbackResponseDataApiDomain,
    CreateAppRatingFeedbackResponseApiDomain,
  },
  Transformer: {
    transformAppRatingFeedbackRequestApiDomainToDto: toDto(CreateAppRatingFeedbackRequestApiDomain),
    transformAppRatingFeedbackRequestApiDtoToDomain: toDomain(CreateAppRatingFeedbackRequestApiDomain),
    transformCreateAppRatingFeedbackResponseDataApiDomainToDto: toDto(CreateAppRatingFeedbackResponseDataApiDomain),
    transformCreateAppRatingFeedbackResponseApiDtoToDomain: toDomain(CreateAppRatingFeedbackResponseApiDomain),
  },
} as const;

export class CreateWebFeedbackRequestApiDomain extends extending(
  BaseFeedbackRequestBodyApiDomain,
)<CreateWebFeedbackRequestApiDomain> {
  @IsEmail() email!: string;
  /** Result of the captcha in the web form. */
  @IsString() captchaToken!: string;
  /**
   * Replaces the optional number of the base with a required one, so a web form without it fails
   * on `mobileNo`. The reverse, making a required field of the base optional, wouldn't compile.
   */
  @IsQZPhoneNumber() override mobileNo!: string;
  browser?: string;
  browserPlatform?: string;
}

export const CreateWebFeedback = {
  method: 'POST',
  internalRoute: '/web-feedback/api/v1',
  route: '/notification/web-feedback/api/v1',
  Domain: { CreateWebFeedbackRequestApiDomain },
  Transformer: {
    transformWebFeedbackRequestApiDomainToDto: toDto(CreateWebFeedbackRequestApiDomain),
    transformWebFeedbackRequestApiDtoToDomain: toDomain(CreateWebFeedbackRequestApiDomain),
  },
} as const;
