/*
 * Builds and sends the requests for recommended contents, guides and digital services. The
 * `generate...` functions make the request body, and the `getRecommended...` functions send it
 * through `authenticated`, which provides the token, shows no loading modal and doesn't retry.
 * `optionsOf` adds the shared client and the variant of the experiment, and `callOperation`
 * converts the answer. Failures reject the promise, so callers have to handle them. Services
 * differ in two ways: their body also contains the user's analytics events, and their errors are
 * replaced.
 */
import type { Category, TargetAudience } from '@contracts/content/classification';
import { ContentType } from '@contracts/content/content-enumerations';
import { GetRecommendedGuides, GetRecommendedSummaries } from '@contracts/content/recommended-content';
import type { QELLanguage } from '@contracts/core';
import type { ExperimentApiDomain } from '@contracts/personalise/experiment';
import { VariantType } from '@contracts/personalise/experiment/common';
import { Content, ContentRequestApiDomain, EServices, Guides } from '@contracts/personalise/query';
import { AsyncAuth } from '@/auth/async-auth';
import { analyticsEventsSelectors } from '@/base/analytics/analytics-events-slice';
import { LocalDate } from '@/base/dates/dates';
import { store } from '@/base/store';
import { reasonOf } from '@/base/unknown-values';
import { readSummaries } from '@/content/read-summaries';
import { _apiClientWithTimeout } from '@/shared/requests/api-client';
import { callOperation } from '@/shared/requests/call-operation';
import { RetryCondition } from '@/shared/requests/error-delegate';
import type { Token } from '@/shared/storage/token-storage';

/**
 * Destructuring yields only the class as a value. The type of the same name on the next line makes
 * it usable in signatures too.
 */
const { GetRecommendedSummariesRequestApiDomain: RecommendationRequest } = GetRecommendedSummaries.Domain;
type RecommendationRequest = InstanceType<typeof RecommendationRequest>;

/** The user's entry for the experiment "RECOMMENDATION_SYSTEM". */
type Experiment = ExperimentApiDomain | undefined;

/**
 * `dateStart` is the day on which the request is generated, so a request that is kept overnight
 * still asks from the day before.
 */
export const generateRecommendedContentRequest = (
  _page: number,
  size: number,
  language: QELLanguage,
  type: ContentType[],
  targetAudiences: TargetAudience[],
  categories: Category[],
): RecommendationRequest =>
  new RecommendationRequest({ language, type, size, targetAudiences, categories, dateStart: LocalDate.now() });

/**
 * The same request as for other contents, with digital services as its only type.
 */
export const generateRecommendedServicesRequest = (
  language: QELLanguage,
  size: number,
  targetAudiences: TargetAudience[],
  categories: Category[],
): RecommendationRequest =>
  generateRecommendedContentRequest(0, size, language, [ContentType.ESERVICE], targetAudiences, categories);

/**
 * Sets no `type`, because guides have an operation of their own.
 */
export const generateRecommendedGuidesRequest = (
  size: number,
  language: QELLanguage,
  targetAudiences: TargetAudience[],
  categories: Category[],
): RecommendationRequest =>
  new RecommendationRequest({ language, size, targetAudiences, categories, dateStart: LocalDate.now() });

/**
 * Created once when the module loads, and shared by all requests here.
 */
const client = _apiClientWithTimeout();

/** The options of all recommendation requests. Users outside the experiment send no variant. */
const optionsOf = (token: Token, experiment: Experiment) => ({
  client,
  token,
  query: experiment && experiment.variantType !== VariantType.NULL ? { variantType: experiment.variantType } : {},
  allowParallel: true,
});

/** Errors go to the caller, which shows them in place of the section. */
const authenticated = <T>(request: (token: Token) => Promise<T>) =>
  AsyncAuth.create(request).options({ showLoadingModal: false, retry: RetryCondition.NONE }).executeOrFail();

/** Loads recommended articles, schemes and events. */
export const getRecommendedSummaries = (request: object, experiment: Experiment) =>
  authenticated((token) =>
    callOperation(Content, { ...optionsOf(token, experiment), body: request, convert: readSummaries }),
  );

/**
 * Passes errors on unchanged, as `getRecommendedSummaries` does. Only the operation and the
 * conversion of the answer differ.
 */
export const getRecommendedGuides = (request: RecommendationRequest, experiment: Experiment) =>
  authenticated((token) =>
    callOperation(Guides, {
      ...optionsOf(token, experiment),
      body: request,
      convert: GetRecommendedGuides.Transformers.transformGetRecommendedGuidesResponseApiDtoToDomain,
    }),
  );

/**
 * Loads recommended digital services, based on how the user has used them lately. Turns every failure into a plain
 * `Error`, so that none of them opens a login.
 */
export const getRecommendedServices = (request: RecommendationRequest, experiment: Experiment) =>
  authenticated(async (token) => {
    // Read from the store only when the request is sent, not when it's generated, so that the
    // latest taps and impressions are included.
    const analyticsEvents = analyticsEventsSelectors.getAnalyticsEvents(store.getState());
    // Builds a new body from the request's fields and leaves the caller's request as it is, so it
    // can be sent again later with newer events.
    const body = new ContentRequestApiDomain({ ...request, analyticsEvents });
    try {
      // The `await` is needed. Without it, the promise would leave the `try` block before it
      // fails, and the original error would reach the caller.
      return await callOperation(EServices, { ...optionsOf(token, experiment), body, convert: readSummaries });
    } catch (error) {
      // Keeps only the reason as text. The type of the original error is lost, so callers can't
      // tell a 401 from other failures by it.
      throw new Error(reasonOf(error));
    }
  });
