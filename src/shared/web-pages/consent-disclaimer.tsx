import { StyleSheet, View } from 'react-native';
import { useAppSelector } from '@/base/hooks';
import { getTheme } from '@/base/profile-state';
import { Text } from '@/design-system';
import { useTranslation } from '@/i18n/translate';
import { ProfileKeys } from '@/i18n/translation-keys';
import { Colors } from '../widgets/app-theme';

/** Shown above the consent page of the person-data service. Tells the user to scroll down to the buttons. */
export function ConsentDisclaimer() {
  const theme = useAppSelector(getTheme);
  return (
    <View style={styles.band}>
      <Text.H4 theme={theme} weight="bold" style={styles.title}>
        {useTranslation(ProfileKeys.titleNeedPermissionToContinue)}
      </Text.H4>
      <Text.Body theme={theme}>{useTranslation(ProfileKeys.descriptionScrollDownToAgree)}</Text.Body>
    </View>
  );
}

const styles = StyleSheet.create({
  // The page below overlaps this band by 10 points.
  band: { paddingHorizontal: 24, paddingTop: 16, paddingBottom: 26, backgroundColor: Colors.LIGHT_GREY },
  title: { marginBottom: 4 },
});
