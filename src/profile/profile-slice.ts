import { combineReducers } from '@reduxjs/toolkit';
import { BiometricAuthReducer } from '@/auth/biometric-auth-slice';
import { ProfileSummaryReducer, type ProfileSummaryState } from './profile-summary-slice';
import { type UserProfile, UserProfileReducer } from './user-profile-slice';

declare module '@/base/store' {
  interface AppState {
    profile?: {
      userProfile: UserProfile;
      profileSummary: ProfileSummaryState;
      biometricAuth: ReturnType<typeof BiometricAuthReducer>;
    };
  }
}

export const ProfileReducer = combineReducers({
  userProfile: UserProfileReducer,
  profileSummary: ProfileSummaryReducer,
  biometricAuth: BiometricAuthReducer,
});
