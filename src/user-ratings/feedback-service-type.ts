import { AppFeedbackServiceType } from '@contracts/notification/feedback';
import { store } from '@/base/store';
import { isSenior } from '@/profile/profile-helpers';
import { userProfileSelectors } from '@/profile/user-profile-slice';

/** The feedback service distinguishes between seniors and families. */
export const getFeedbackServiceType = (): AppFeedbackServiceType =>
  isSenior(userProfileSelectors.getUserProfile(store.getState()))
    ? AppFeedbackServiceType.QEL_AA
    : AppFeedbackServiceType.QEL_FAMILIES;
