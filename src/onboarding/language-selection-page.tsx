import { useState } from 'react';
import { Image, StyleSheet, View } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';
import languageIllustration from '@/assets/onboarding/language-selection.png';
import { useAppDispatch, useAppSelector } from '@/base/hooks';
import { Logger } from '@/base/logger';
import { getLanguage, getTheme } from '@/base/profile-state';
import type { RouteScreenProps } from '@/base/route-params';
import { AlertBox, BlockButton, BlockSelector, Scrollview, Text, ThemeSelector } from '@/design-system';
import { AvailableLanguages, DEFAULT_LANGUAGE_CODE, useTranslation } from '@/i18n/translate';
import { OnboardingKeys } from '@/i18n/translation-keys';
import { FocusAwareStatusBar } from '@/navigation/helpers/focus-aware-status-bar';
import { selectLanguage } from '@/profile/language-selection';
import { finishOnboarding, type NavigationCallback } from './finish-onboarding';

declare module '@/base/route-params' {
  interface RouteParams {
    languageSelectionPage: { navigationCallback?: NavigationCallback };
  }
}

const rows = [AvailableLanguages.slice(0, 2), AvailableLanguages.slice(2)];

/** Seniors choose their language here, before they get to the main tabs. */
export function LanguageSelectionPage({ route }: RouteScreenProps<'languageSelectionPage'>) {
  const languageCode = useAppSelector(getLanguage);
  const theme = useAppSelector(getTheme);
  const dispatch = useAppDispatch();
  const [disabled, setDisabled] = useState(false);
  const title = useTranslation(OnboardingKeys.titleLanguageSelection);
  const description = useTranslation(OnboardingKeys.labelLanguageSelection);
  const warning = useTranslation(OnboardingKeys.alertLanguageSelection);
  const next = useTranslation(OnboardingKeys.buttonNext);

  const goOn = async () => {
    setDisabled(true);
    try {
      await finishOnboarding(route.params?.navigationCallback);
    } catch (error) {
      Logger.error('Unable to navigate to next page in onboarding: ', error);
      setDisabled(false);
    }
  };

  const { Background } = ThemeSelector.getThemeStyle(theme).ViewColors.Page.Primary;
  return (
    <SafeAreaView edges={['top']} style={[styles.page, { backgroundColor: Background }]}>
      <FocusAwareStatusBar barStyle="dark-content" />
      <Scrollview theme={theme} contentContainerStyle={styles.content}>
        <View>
          <Text.H1 theme={theme} accessibilityRole="header" style={styles.title}>
            {title}
          </Text.H1>
          <Text.Body theme={theme} style={styles.description}>
            {description}
          </Text.Body>
          {languageCode !== DEFAULT_LANGUAGE_CODE && (
            <AlertBox type="warning" theme={theme} style={styles.warning}>
              <Text.Body theme={theme}>{warning}</Text.Body>
            </AlertBox>
          )}
          {rows.map((languages, index) => (
            <View key={index} style={[styles.row, index === 0 && styles.firstRow]}>
              {languages.map(({ code, text }) => (
                <View key={code} style={styles.cell}>
                  <BlockSelector
                    theme={theme}
                    title={text}
                    showIcon={false}
                    selected={code === languageCode}
                    onPress={() => dispatch(selectLanguage(code))}
                    testID={`language-${code}`}
                  />
                </View>
              ))}
            </View>
          ))}
        </View>
        <View style={styles.bottom}>
          <View style={styles.illustration}>
            <Image source={languageIllustration} resizeMode="contain" style={styles.picture} />
          </View>
          <BlockButton theme={theme} title={next} disabled={disabled} onPress={goOn} />
        </View>
      </Scrollview>
    </SafeAreaView>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  content: { paddingBottom: 20 },
  title: { marginBottom: 8 },
  description: { marginBottom: 24 },
  warning: { marginBottom: 24 },
  row: { flexDirection: 'row', marginHorizontal: -8 },
  firstRow: { marginBottom: 16 },
  cell: { flex: 1, marginHorizontal: 8 },
  bottom: { flexGrow: 1, justifyContent: 'flex-end', marginTop: 24 },
  // Takes the height that is left, so that the button below stays in view on short phones.
  illustration: { flexGrow: 1, minHeight: 72, maxHeight: 200, marginBottom: 24 },
  picture: { position: 'absolute', width: '100%', height: '100%' },
});
