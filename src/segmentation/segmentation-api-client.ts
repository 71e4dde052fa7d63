import { type GetSegmentationResponseDataApiDomain, GetSegmentations } from '@contracts/personalise/segmentation';
import { AsyncAuth } from '@/auth/async-auth';
import { callOperation } from '@/shared/requests/call-operation';

export type Segmentations = Partial<Pick<GetSegmentationResponseDataApiDomain, 'DEV_MENU' | 'NAV_WEBVIEW'>>;

const { transformGetSegmentationResponseApiDtoToDomain: convert } = GetSegmentations.Transformers;

/** The values of the signed-in user's segments, by segment type. */
async function getValidSegmentationListByUser(): Promise<Segmentations> {
  const segmentations = await AsyncAuth.create((token) =>
    callOperation(GetSegmentations, { token, convert, orNull: true }),
  ).executeInBackground();
  return segmentations ?? {};
}

export const SegmentationApiClient = { getValidSegmentationListByUser };
