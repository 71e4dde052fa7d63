import type { Category, TargetAudience } from '@contracts/content/classification';
import { QELLanguage } from '@contracts/core';
import type { ExperimentApiDomain } from '@contracts/personalise/experiment';
import { VariantType } from '@contracts/personalise/experiment/common';
import { ServiceBundle } from '@contracts/personalise/query';
import { AsyncAuth } from '@/auth/async-auth';
import { analyticsEventsSelectors } from '@/base/analytics/analytics-events-slice';
import { store } from '@/base/store';
import { _apiClientWithTimeout } from '@/shared/requests/api-client';
import { callOperation } from '@/shared/requests/call-operation';
import { RetryCondition } from '@/shared/requests/error-delegate';

/** The requests time out after 10 seconds. */
const client = _apiClientWithTimeout();

/** Loads the service bundles that suit the user best. Users outside the experiment send no variant. */
export const getServiceBundles = (
  targetAudiences: readonly TargetAudience[],
  categories: readonly Category[],
  language: QELLanguage = QELLanguage.ENGLISH,
  experiment?: ExperimentApiDomain,
) =>
  AsyncAuth.create((token) =>
    callOperation(ServiceBundle, {
      client,
      token,
      query: experiment && experiment.variantType !== VariantType.NULL ? { variantType: experiment.variantType } : {},
      allowParallel: true,
      body: {
        language,
        targetAudiences,
        categories,
        analyticsEvents: analyticsEventsSelectors.getAnalyticsEvents(store.getState()),
      },
      convert: ServiceBundle.Transformers.transformServiceBundleResponseApiDtoToDomain,
    }),
  )
    .options({ showLoadingModal: false, retry: RetryCondition.NONE })
    .execute();
