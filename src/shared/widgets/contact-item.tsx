import { Image, type StyleProp, StyleSheet, type TextStyle, TouchableOpacity, View } from 'react-native';
import { Icons, pressLinkByEnter, Text, Theme, ThemeSelector } from '@/design-system';
import { openEmail, openTel } from '@/shared/device/links';
import { PhoneNumUtil } from './phone-number';

const kinds = {
  email: { icon: Icons.Card.Active.MailIcon, open: openEmail, format: String },
  phone: { icon: Icons.Card.Active.PhoneIcon, open: openTel, format: PhoneNumUtil.formatPhoneNumber },
};

interface ContactItemProps {
  contact: string | number;
  type: keyof typeof kinds;
  /** The owner of the number or address, shown in brackets. */
  contactSuffix?: string;
  /** False leaves the icon's place empty, so that the text stays aligned with rows that have an icon. */
  icon?: boolean;
  textStyle?: StyleProp<TextStyle>;
  theme?: Theme;
}

/** A telephone number or an e-mail address that opens the dialler or the mail composer. */
export function ContactItem(props: ContactItemProps) {
  const { contact, type, contactSuffix, icon = true, textStyle, theme = Theme.THEME_1 } = props;
  const { icon: picture, open, format } = kinds[type];
  const { Hyperlink: color } = ThemeSelector.getThemeStyle(theme).TextColors;
  return (
    <View style={styles.row}>
      {icon ? <Image source={picture} style={styles.icon} /> : <View style={styles.icon} />}
      <TouchableOpacity
        accessibilityRole="link"
        onPress={() => open(String(contact))}
        {...pressLinkByEnter}
        style={styles.texts}
      >
        <Text.H4 theme={theme} style={[{ color }, textStyle]}>
          {format(contact)}
        </Text.H4>
        {!!contactSuffix && <Text.H4 theme={theme} style={{ color }}>{` (${contactSuffix})`}</Text.H4>}
      </TouchableOpacity>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center' },
  icon: { width: 16, height: 16, marginRight: 8 },
  texts: { flexShrink: 1, flexDirection: 'row', flexWrap: 'wrap' },
});
