/*
 * Switches between showing the name and editing it, driven by a single state, `draft`. Editing
 * starts with a copy of the current name, and typing replaces the text together with its error
 * flag. The button and the return key end it through `saveOrCancel`, while a blur drops the text.
 * A new name goes into the profile in the store first and is then sent with the preferences.
 */
import { QELLanguage } from '@contracts/core';
import { useEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { toggleBottomTab } from '@/base/bottom-nav-slice';
import { waitForBottomTabToHide } from '@/base/bottom-tab-hiding';
import { useAppDispatch, useAppSelector } from '@/base/hooks';
import { getLanguage, getTheme } from '@/base/profile-state';
import { Button, keepsInputFocus, Text, TextField, ThemeSelector, ViewStyles } from '@/design-system';
import { mandatory } from '@/forms/field-validators';
import { ValidationStatus } from '@/forms/validation-result';
import { useTranslation } from '@/i18n/translate';
import { ProfileAndSettingsKeys } from '@/i18n/translation-keys';
import { announce } from '@/platform/accessibility';
import { CONSTANTS } from '@/shared/widgets/app-theme';
import { updatePreferences } from '../preferences/preference-sync';
import { updateProfileWithSideEffects, userProfileSelectors } from '../user-profile-slice';

/**
 * A text of blanks fails the check just as an empty one does, so ' ' shows the error, too.
 */
const isMissing = (text: string) => mandatory().check(text).status === ValidationStatus.FAIL;

/** Shows the user's display name, and lets them edit it in place. */
export function DisplayNameSettings() {
  const dispatch = useAppDispatch();
  const theme = useAppSelector(getTheme);
  const language = useAppSelector(getLanguage);
  const profile = useAppSelector(userProfileSelectors.getUserProfile);
  // Guests can have null as their name. The empty string stands in for it on the screen and in the
  // comparison before saving.
  const name = profile.name ?? '';
  /** The text that the user has typed so far. Undefined while nothing is being edited. */
  const [draft, setDraft] = useState<{ text: string; hasError: boolean }>();
  const isEditing = draft !== undefined;
  const hasError = draft?.hasError ?? false;
  const field = useRef<TextField>(null);

  const label = useTranslation(ProfileAndSettingsKeys.labelDisplayName);
  const prompt = useTranslation(ProfileAndSettingsKeys.enterDisplayName);
  const texts = {
    cancel: useTranslation(ProfileAndSettingsKeys.buttonCancel),
    save: useTranslation(ProfileAndSettingsKeys.save),
    edit: useTranslation(ProfileAndSettingsKeys.edit),
  };

  // Waits until the tab bar is hidden: otherwise it would lie above the keyboard.
  useEffect(() => {
    // The field may be gone again when the callback runs, if the user ended the edit quickly,
    // hence the `?.` on the ref.
    if (isEditing) waitForBottomTabToHide(() => void field.current?.focus());
    else dispatch(toggleBottomTab(true));
  }, [isEditing, dispatch]);
  // Speaks when the error appears, not on each keystroke: while `hasError` stays true, as from ''
  // to ' ', the effect doesn't run again.
  useEffect(() => {
    if (hasError) announce(`Alert, ${prompt}`);
  }, [hasError, prompt]);

  // May run twice for one edit, when the field loses its focus after saving. The second call
  // changes nothing.
  const stopEditing = () => setDraft(undefined);
  const saveOrCancel = () => {
    const text = draft?.text.trim();
    // Saves a valid text that differs from the current name. '  Ann ' is trimmed to 'Ann' and
    // saved, an unchanged name is not sent, and a text with an error is dropped, which makes the
    // same function serve as cancel.
    if (text !== undefined && !hasError && text !== name) {
      // Comes before `updatePreferences`, which gets no name as an argument and so depends on the
      // profile being up to date.
      dispatch(updateProfileWithSideEffects({ ...profile, name: text }));
      void updatePreferences();
    }
    stopEditing();
  };

  // The error is checked first, because it occurs during editing and would otherwise be hidden
  // behind the save label.
  const title = hasError ? texts.cancel : isEditing ? texts.save : texts.edit;
  // Gives 'Cancel edit', 'Save display name' or 'Edit display name'. The added words are English,
  // so in other languages the button is read out by its translated title alone.
  const spoken = hasError ? `${title} edit` : `${title} display name`;
  const { ViewColors, TextStyles } = ThemeSelector.getThemeStyle(theme);
  return (
    <View style={[styles.section, { borderColor: ViewColors.Page.Primary.Border }]}>
      <View style={styles.labelLine}>
        <Text.H5 theme={theme} accessibilityRole="header" style={styles.label}>
          {label}
        </Text.H5>
        <Button
          // In browsers, a press would take the focus from the text field, which drops its text on blur.
          {...(isEditing && keepsInputFocus)}
          theme={theme}
          size="small"
          design="light"
          title={title}
          accessibilityLabel={language === QELLanguage.ENGLISH ? spoken : title}
          testID="display-name-button"
          debounceInterval={0}
          onPress={isEditing ? saveOrCancel : () => setDraft({ text: name, hasError: false })}
        />
      </View>
      {isEditing ? (
        <TextField
          ref={field}
          theme={theme}
          testID="display-name"
          defaultValue={draft.text}
          updateValue={(text) => setDraft({ text, hasError: isMissing(text) })}
          errorMsg={hasError ? prompt : undefined}
          maxLength={CONSTANTS.RECORDIA.MAX_NAME_CHAR}
          onSubmitEditing={saveOrCancel}
          onBlur={stopEditing}
          textInputAccessibility={{ accessibilityLabel: label }}
          buttonAccessibility={{ accessibilityLabel: 'Clear display name' }}
          errorLabelAccessibility={{ accessibilityRole: 'alert' }}
          inputStyle={TextStyles.h3}
          viewStyle={styles.field}
        />
      ) : (
        <Text.H3 theme={theme} testID="display-name-text" numberOfLines={1} style={styles.name}>
          {name}
        </Text.H3>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  section: { ...ViewStyles.FullWidth, borderTopWidth: 1, paddingVertical: 20 },
  labelLine: { flexDirection: 'row', alignItems: 'center', gap: 16, marginBottom: 4 },
  label: { flex: 1 },
  field: { marginBottom: 0 },
  // As high as the text field. Otherwise a tap that ends the editing would move the elements below under the finger.
  name: { paddingTop: 12, paddingBottom: 10 },
});
