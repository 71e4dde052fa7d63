import { Image, type ImageStyle, type StyleProp, StyleSheet, type TextStyle, View } from 'react-native';
import { Icons } from '../icons';
import { Text } from '../text';
import { type Theme, ThemeSelector } from '../theme';

const iconNames = {
  price: 'PriceIcon',
  date: 'DateIcon',
  time: 'TimeIcon',
  location: 'LocationIcon',
  'location-dark-grey': 'LocationDarkGreyIcon',
  language: 'LanguageIcon',
  availability: 'AvailabilityIcon',
  mail: 'MailIcon',
  phone: 'PhoneIcon',
} as const;

type CardDetailType = keyof typeof iconNames;

type CardDetailProps = {
  /** Determines the icon. An unknown type has none. */
  type?: CardDetailType;
  title?: string;
  secondaryTitle?: string;
  /** Makes the icon grey, but not the texts. */
  disabled?: boolean;
  iconStyle?: StyleProp<ImageStyle>;
  titleStyle?: StyleProp<TextStyle>;
  theme?: Theme;
};

export function CardDetail(props: CardDetailProps) {
  const { type, title, secondaryTitle, disabled = false, iconStyle, titleStyle, theme } = props;
  const { TextColors } = ThemeSelector.getThemeStyle(theme);
  const icons = disabled ? Icons.Card.Disabled : Icons.Card.Active;
  return (
    <View style={styles.row}>
      {type && Object.hasOwn(iconNames, type) && (
        <Image source={icons[iconNames[type]]} resizeMode="contain" style={[styles.icon, iconStyle]} />
      )}
      <View style={styles.texts}>
        <Text.H4 theme={theme} weight="regular" style={titleStyle}>
          {title}
        </Text.H4>
        {secondaryTitle ? (
          <Text.Body theme={theme} style={{ color: TextColors.Secondary }}>
            {secondaryTitle}
          </Text.Body>
        ) : null}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', marginBottom: 8 },
  icon: { width: 16, height: 16, marginTop: 4, marginRight: 16 },
  texts: { flex: 1 },
});
