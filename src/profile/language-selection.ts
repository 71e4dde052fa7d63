import { CommonAnalyticsEvent, SelectContentType } from '@contracts/analytics/vocabulary';
import type { QELLanguage } from '@contracts/core';
import { AnalyticsLogger } from '@/base/analytics/analytics-logger';
import type { AppThunk } from '@/base/store';
import { updatePreferences } from './preferences/preference-sync';
import { updateProfileWithSideEffects } from './user-profile-slice';

export function logLanguageSelection(itemId: string): void {
  AnalyticsLogger.logEvent(CommonAnalyticsEvent.SELECT_CONTENT, {
    content_type: SelectContentType.LANGUAGE_SELECTION,
    item_id: itemId,
  });
}

/** Changes the app's language. For signed-in users, also on their other devices. */
export const selectLanguage =
  (language: QELLanguage): AppThunk =>
  (dispatch) => {
    logLanguageSelection(language);
    dispatch(updateProfileWithSideEffects({ language }));
    void updatePreferences();
  };
