import { useFocusEffect } from '@react-navigation/native';
import { useCallback } from 'react';
import { Keyboard } from 'react-native';
import { updatePreferences } from '@/profile/preferences/preference-sync';

/** Sends what has been chosen on a page when it goes out of view. */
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
