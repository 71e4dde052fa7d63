import { Image, StyleSheet, TouchableOpacity, View } from 'react-native';
import { AuthLevel } from '@/auth/auth-level';
import { authenticator } from '@/auth/authenticator';
import { configCatSelector } from '@/base/config-cat-slice';
import { useAppSelector } from '@/base/hooks';
import { testPropsWithTestIdByOS } from '@/base/test-props';
import { featureConfig } from '@/config/feature-config';
import { Icons, Text, type Theme, ThemeSelector, ViewStyles } from '@/design-system';
import { touchArea } from '@/platform/ui/touch-area';

interface Props {
  isLoading: boolean;
  onPressChangeProfile: () => void;
  theme?: Theme;
  name: string;
}

/** Shows whose appointments are listed. The parent has to render this again when the auth level changes. */
export function ProfileDisplay({ isLoading, onPressChangeProfile, theme, name }: Props) {
  // Subscribes to the flags, not to the answer below, which would be computed and logged with each change of the store.
  useAppSelector(configCatSelector.getConfigCatKeys);
  if (!featureConfig.isAppointmentChildEnabled) return null;
  const { ViewColors, ComponentColors, TextColors, TextStyles } = ThemeSelector.getThemeStyle(theme);
  const colors = {
    backgroundColor: ViewColors.Section.Primary.Background,
    borderColor: ComponentColors.Card.Primary.Border,
  };
  const lockHeight = 0.75 * TextStyles.formLabel.lineHeight;
  return (
    <View {...testPropsWithTestIdByOS('profile-display-container')} style={[styles.section, colors]}>
      <View {...testPropsWithTestIdByOS('profile-display-rows')} style={styles.row}>
        <View {...testPropsWithTestIdByOS('profile-display-columns')} style={styles.person}>
          <Text.Form
            {...testPropsWithTestIdByOS('profile-display-viewing-as-text')}
            theme={theme}
            style={{ color: TextColors.Secondary, fontFamily: TextStyles.h5Light.fontFamily }}
          >
            Viewing as
          </Text.Form>
          <Text.Body
            {...testPropsWithTestIdByOS('profile-display-name-text')}
            theme={theme}
            weight="semi-bold"
            numberOfLines={1}
            style={[styles.name, { minHeight: TextStyles.body.lineHeight }]}
          >
            {isLoading ? '' : name.toUpperCase()}
          </Text.Body>
        </View>
        <TouchableOpacity
          accessibilityRole="button"
          {...testPropsWithTestIdByOS('profile-display-change')}
          {...touchArea(12)}
          onPress={onPressChangeProfile}
        >
          <Text.Form
            {...testPropsWithTestIdByOS('profile-display-change-text')}
            theme={theme}
            style={{ color: TextColors.Hyperlink }}
          >
            Change
          </Text.Form>
        </TouchableOpacity>
      </View>
      {!authenticator.currentAuthLevel.isHigherOrEqualTo(AuthLevel.L2) && (
        <View {...testPropsWithTestIdByOS('profile-display-login-liner')} style={[styles.row, styles.loginNotice]}>
          <Image
            {...testPropsWithTestIdByOS('profile-display-lock-icon')}
            source={Icons.Families.LockIcon}
            resizeMode="contain"
            style={{ height: lockHeight, width: (lockHeight * 5) / 6 }}
          />
          <Text.Form
            {...testPropsWithTestIdByOS('profile-display-login-text')}
            theme={theme}
            style={[styles.loginText, { fontFamily: TextStyles.h5Regular.fontFamily }]}
          >
            Auvent login required for profile change.
          </Text.Form>
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  section: { paddingHorizontal: ViewStyles.Page.paddingHorizontal, paddingVertical: 16, borderBottomWidth: 1 },
  row: { flexDirection: 'row', alignItems: 'center' },
  person: { flex: 1, marginRight: 16 },
  name: { marginTop: 4 },
  loginNotice: { marginTop: 8 },
  loginText: { flex: 1, marginLeft: 8 },
});
