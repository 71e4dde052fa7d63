import { type GetSegmentationResponseDataApiDomain, GetSegmentations } from '@contracts/personalise/segmentation';
import { AsyncAuth } from '@/auth/async-auth';
import { apiClient } from '@/shared/requests/api-client';
import { RetryCondition } from '@/shared/requests/async-action';

export type Segmentations = Partial<Pick<GetSegmentationResponseDataApiDomain, 'DEV_MENU' | 'NAV_WEBVIEW'>>;

const { transformGetSegmentationResponseApiDtoToDomain } = GetSegmentations.Transformers;

/** The values of the signed-in user's segments, by segment type. */
async function getValidSegmentationListByUser(): Promise<Segmentations> {
  const data = await AsyncAuth.create((token) => apiClient.getWithAuthHeaders(GetSegmentations.route, token))
    .options({ showLoadingModal: false, retry: RetryCondition.NONE })
    .execute();
  return transformGetSegmentationResponseApiDtoToDomain({ data }).data ?? {};
}

export const SegmentationApiClient = { getValidSegmentationListByUser };
