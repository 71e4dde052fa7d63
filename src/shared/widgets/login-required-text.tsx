import { Image, type ImageStyle, type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native';
import { Icons, Text, type Theme } from '@/design-system';
import { useTranslation } from '@/i18n/translate';
import { ServicesKeys } from '@/i18n/translation-keys';

interface LoginRequiredTextProps {
  /** Style of the row. */
  loginTitle?: StyleProp<ViewStyle>;
  loginIcon?: StyleProp<ImageStyle>;
  loginTitleText?: StyleProp<TextStyle>;
  theme?: Theme;
}

/** Tells the user that a link needs a login with the identity service. The caller renders the link itself. */
export function LoginRequiredText({ loginTitle, loginIcon, loginTitleText, theme }: LoginRequiredTextProps) {
  const notice = useTranslation(ServicesKeys.auventLoginRequired);
  return (
    <View style={[styles.row, loginTitle]}>
      <Image source={Icons.Families.LockIcon} accessible={false} style={loginIcon} />
      <Text.H5 theme={theme} weight="regular" style={[styles.text, loginTitleText]}>
        {` ${notice}`}
      </Text.H5>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center' },
  text: { flexShrink: 1 },
});
