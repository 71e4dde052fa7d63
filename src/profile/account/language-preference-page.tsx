import { StyleSheet } from 'react-native';
import { useAppDispatch, useAppSelector } from '@/base/hooks';
import { getLanguage, getTheme } from '@/base/profile-state';
import { RadioButtonGroup, Text } from '@/design-system';
import { AvailableLanguages, useTranslation } from '@/i18n/translate';
import { OnboardingKeys, ProfileAndSettingsKeys } from '@/i18n/translation-keys';
import { MastheadScrollview } from '@/navigation/helpers/page-masthead';
import { selectLanguage } from '../language-selection';
import { ProfileHeader } from '../profile-header';

export function LanguagePreferencePage() {
  const dispatch = useAppDispatch();
  const theme = useAppSelector(getTheme);
  const selected = useAppSelector(getLanguage);
  const title = useTranslation(ProfileAndSettingsKeys.languagePreference);
  const note = useTranslation(OnboardingKeys.alertLanguageSelection);

  return (
    <MastheadScrollview theme={theme} title={title} contentContainerStyle={styles.page}>
      <ProfileHeader theme={theme} title={title} />
      <Text.Body theme={theme} style={styles.note}>
        {note}
      </Text.Body>
      <RadioButtonGroup
        theme={theme}
        testID="language-preference"
        options={AvailableLanguages.map(({ code, text }) => ({ key: code, label: text }))}
        selectedKey={selected}
        onSelect={(key) => {
          const language = AvailableLanguages.find(({ code }) => code === key);
          if (language) dispatch(selectLanguage(language.code));
        }}
      />
    </MastheadScrollview>
  );
}

const styles = StyleSheet.create({ page: { paddingTop: 0 }, note: { marginBottom: 40 } });
