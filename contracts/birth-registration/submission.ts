import {
  ApiRecord,
  IsArray,
  IsEnum,
  IsIn,
  IsOptional,
  IsPlainText,
  IsString,
  ListOf,
  MustBeString,
  ServiceRequestBodyApiDomain,
  ServiceResponseBodyApiDomain,
  Type,
  ValidateNested,
} from '../core';
import { EBRApplicationStatus, type ReviewValidationStatus, reviewValidationStatus } from './application-flow';
import { basePath, ofApplication } from './application-routes';
import { BRConstants } from './br-constants';
import { RaceCombination } from './children';
import { IfGiven } from './field-rules';
import { ESubmissionStatus, ESubmissionTaskType } from './record-enumerations';
import { SectionSave } from './section-save';

// Review, payment and submission of an application, and its status afterwards.

export class SaveReviewSectionRequestApiDomain extends SectionSave<SaveReviewSectionRequestApiDomain> {}

export const SaveReviewSection = {
  method: 'PUT',
  basePath,
  route: ofApplication('review'),
  Domain: { SaveReviewSectionRequestApiDomain },
} as const;

export class GetApplicationReviewStatusResponseDataApiDomain extends ApiRecord<GetApplicationReviewStatusResponseDataApiDomain> {
  @IsIn(reviewValidationStatus) marriageDetailsStatus!: ReviewValidationStatus;
  @IsArray() @Type(() => RaceCombination) validRacePermutations!: RaceCombination[];
  /** Result of the age check for the trustee of a child-savings nominee. */
  @IsIn(reviewValidationStatus) trusteeAgeStatus!: ReviewValidationStatus;
}

export class GetApplicationReviewStatusResponseApiDomain extends ServiceResponseBodyApiDomain<GetApplicationReviewStatusResponseApiDomain> {
  @ValidateNested()
  @Type(() => GetApplicationReviewStatusResponseDataApiDomain)
  data!: GetApplicationReviewStatusResponseDataApiDomain;
}

export const GetApplicationReviewStatus = {
  method: 'GET',
  basePath,
  route: ofApplication('review-status'),
  Domain: { GetApplicationReviewStatusResponseDataApiDomain, GetApplicationReviewStatusResponseApiDomain },
} as const;

export class SaveLateSubmissionReasonRequestApiDomain extends ServiceRequestBodyApiDomain<SaveLateSubmissionReasonRequestApiDomain> {
  @IsPlainText({ maxLength: BRConstants.LATE_SUBMISSION_REASON_MAX_LENGTH }) lateSubmissionReason!: string;
}

export const SaveLateSubmissionReason = {
  method: 'POST',
  basePath,
  route: ofApplication('late-submission'),
  Domain: { SaveLateSubmissionReasonRequestApiDomain },
} as const;

export class CreatePaymentSessionResponseDataApiDomain extends ApiRecord<CreatePaymentSessionResponseDataApiDomain> {
  /** Opens the payment page through `GetStripeWebpage`. */
  @IsString() sessionId!: string;
}

export class CreatePaymentSessionResponseApiDomain extends ServiceResponseBodyApiDomain<CreatePaymentSessionResponseApiDomain> {
  @ValidateNested()
  @Type(() => CreatePaymentSessionResponseDataApiDomain)
  data!: CreatePaymentSessionResponseDataApiDomain;
}

export const CreatePayment = {
  method: 'POST',
  basePath,
  route: (applicationId: string) => `/payment/applications/${encodeURIComponent(applicationId)}/v1`,
  Domain: { CreatePaymentSessionResponseDataApiDomain, CreatePaymentSessionResponseApiDomain },
} as const;

export const GetStripeWebpage = {
  method: 'GET',
  basePath,
  route: (sessionId: string) => `/payment/stripe-webpage/v1?sessionId=${encodeURIComponent(sessionId)}`,
} as const;

export const SubmitApplication = { method: 'POST', basePath, route: ofApplication('submission/submit') } as const;

/** Finding of the immigration authority (ZWX) about a task. */
export class BRZWXAudit extends ApiRecord<BRZWXAudit> {
  @IsString() auditCategory!: string;
  @IsString() auditReason!: string;
}

/** Status of one task of a submitted application. */
export class BRSubmissionStatus extends ApiRecord<BRSubmissionStatus> {
  @IsEnum(ESubmissionTaskType) type!: ESubmissionTaskType;
  @IfGiven() @IsEnum(ESubmissionStatus) status?: ESubmissionStatus | '';
  /** The live-birth notification that the task is about. */
  @IsOptional() @MustBeString() enlb?: string;
  @Type(() => BRZWXAudit) audit?: BRZWXAudit;
}

export class SubmittedApplicationResponseDataApiDomain extends ApiRecord<SubmittedApplicationResponseDataApiDomain> {
  @ValidateNested() @ListOf(() => BRSubmissionStatus) submissionStatuses!: BRSubmissionStatus[];
  @IsEnum(EBRApplicationStatus) applicationStatus!: EBRApplicationStatus;
}

export class SubmittedApplicationResponseApiDomain extends ServiceResponseBodyApiDomain<SubmittedApplicationResponseApiDomain> {
  @Type(() => SubmittedApplicationResponseDataApiDomain) data!: SubmittedApplicationResponseDataApiDomain;
}

export const GetSubmittedApplicationStatuses = {
  method: 'GET',
  basePath,
  route: '/applications/submission-statuses/v1',
  Domain: { SubmittedApplicationResponseDataApiDomain, SubmittedApplicationResponseApiDomain },
} as const;

/** Sends the user's feedback about the service. Despite its name, this is a POST request. */
export const GetCSATFeedback = {
  method: 'POST',
  basePath,
  route: (segment: string) => `/feedback/${encodeURIComponent(segment)}`,
} as const;
