import { Image, StyleSheet, TouchableOpacity, View } from 'react-native';
import icLogout from '@/assets/profile/ic-logout.png';
import { Button, Text, type Theme, ThemeSelector, ViewStyles } from '@/design-system';
import { useTranslation } from '@/i18n/translate';
import { ProfileAndSettingsKeys } from '@/i18n/translation-keys';
import { LoadingAwareCustomAlertModal } from '@/shared/widgets/loading-aware-custom-alert-modal';

interface LogoutButtonProps {
  theme: Theme;
  onLogout: () => void;
}

export function LogoutButton({ theme, onLogout }: LogoutButtonProps) {
  const { Border } = ThemeSelector.getThemeStyle(theme).ViewColors.Page.Primary;
  return (
    <TouchableOpacity
      testID="logout-button"
      accessibilityRole="button"
      onPress={onLogout}
      style={[styles.row, { borderColor: Border }]}
    >
      <Text.H4 theme={theme} style={styles.label}>
        {useTranslation(ProfileAndSettingsKeys.logout)}
      </Text.H4>
      <Image source={icLogout} accessible={false} style={styles.icon} />
    </TouchableOpacity>
  );
}

interface LogoutModalProps {
  theme: Theme;
  onConfirmLogout: () => void;
  onCancelLogout: () => void;
}

export function LogoutModal({ theme, onConfirmLogout, onCancelLogout }: LogoutModalProps) {
  const title = useTranslation(ProfileAndSettingsKeys.kindoraTitleLogout);
  const message = useTranslation(ProfileAndSettingsKeys.kindoraMessageLogout);
  const cancel = useTranslation(ProfileAndSettingsKeys.buttonCancel);
  const yes = useTranslation(ProfileAndSettingsKeys.buttonYes);
  return (
    <LoadingAwareCustomAlertModal theme={theme} isVisible backHandler={onCancelLogout} testID="logout-modal">
      <View accessibilityRole="alert">
        <Text.H4 theme={theme} accessibilityRole="header" style={styles.title}>
          {title}
        </Text.H4>
        <Text.Body theme={theme} style={styles.message}>
          {message}
        </Text.Body>
      </View>
      <View style={styles.buttons}>
        <Button theme={theme} design="light" title={cancel} onPress={onCancelLogout} style={styles.button} />
        <Button theme={theme} title={yes} onPress={onConfirmLogout} style={styles.button} />
      </View>
    </LoadingAwareCustomAlertModal>
  );
}

const styles = StyleSheet.create({
  row: {
    ...ViewStyles.FullWidth,
    flexDirection: 'row',
    alignItems: 'center',
    marginTop: 40,
    paddingVertical: 20,
    borderTopWidth: 1,
    borderBottomWidth: 1,
  },
  label: { flex: 1 },
  icon: { width: 24, height: 24 },
  title: { textAlign: 'center', marginBottom: 16 },
  message: { textAlign: 'center', marginBottom: 24 },
  // Uses some of the modal's padding: on narrow phones the buttons are too wide without it.
  buttons: { flexDirection: 'row', justifyContent: 'center', gap: 14, marginHorizontal: -24 },
  button: { width: 120, height: 48, flexShrink: 1, paddingHorizontal: 8, paddingVertical: 0 },
});
