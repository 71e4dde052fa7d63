import { useFocusEffect } from '@react-navigation/native';
import { useCallback } from 'react';
import { Keyboard } from 'react-native';
import { updatePreferences } from '@/profile/preferences/preference-sync';

/** Uploads the user's choices when they leave the page. */
export function usePreferencesUpload(): void {
  useFocusEffect(
    useCallback(
      () => () => {
        Keyboard.dismiss();
        void updatePreferences();
      },
      [],
    ),
  );
}
