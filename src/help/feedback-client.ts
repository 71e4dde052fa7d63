import { type AppFeedbackServiceType, CreateAppFeedbackV2, CreateFeedback } from '@contracts/notification/feedback';
import type { AgeGroup } from '@contracts/person-data';
import type { DeviceInfoUtil } from '@/platform/device';
import { callOperation } from '@/shared/requests/call-operation';
import type { Token } from '@/shared/storage/token-storage';
import type { FeedbackState } from './contact-us-slice';

interface FeedbackModel extends FeedbackState {
  deviceInfo: typeof DeviceInfoUtil.deviceInfo;
  ageGroup: AgeGroup | null;
  serviceType: AppFeedbackServiceType;
}

/** Leaves out empty particulars: the service accepts missing ones, but no empty ones. */
export function transformModelToRequestBody(model: FeedbackModel) {
  const { particulars = {}, deviceInfo, form, ageGroup, serviceType } = model;
  const trimmed = Object.entries(particulars).map(([name, value]) => [name, value?.trim()]);
  const given = Object.fromEntries(trimmed.filter(([, value]) => value));
  return { ageGroup, serviceType, ...form, ...given, ...deviceInfo };
}

export const submitAppFeedback = (model: FeedbackModel, token: Token) =>
  callOperation(CreateAppFeedbackV2, {
    token,
    body: transformModelToRequestBody(model),
    convert: CreateFeedback.Transformer.transformCreateFeedbackResponseApiDtoToDomain,
    orNull: true,
  });
