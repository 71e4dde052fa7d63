import {
  Image,
  type ImageSourcePropType,
  type StyleProp,
  StyleSheet,
  type TextStyle,
  TouchableOpacity,
  View,
  type ViewStyle,
} from 'react-native';
import websiteIcon from '@/assets/appointments/ic-website.png';
import { testPropsWithTestIdByOS } from '@/base/test-props';
import { Icons, Text, type Theme, ThemeSelector, useDebouncedOnPress } from '@/design-system';
import { navigateToWebView } from '@/navigation/helpers/navigate-to-web-view';
import { RemoteImage } from '@/platform/ui/remote-image';
import { touchArea } from '@/platform/ui/touch-area';

interface Props {
  theme?: Theme;
  logoUrl?: string;
  date: string;
  startTime: string;
  endTime: string;
  isVirtual?: boolean;
  /** The web address of an online appointment. */
  url?: string;
  handleAddToCalendar: () => void;
}

/** Shows the date and time of an appointment, and the logo of the agency. */
export function HeaderSection(props: Props) {
  const { theme, logoUrl, date, startTime, endTime, isVirtual, url, handleAddToCalendar } = props;
  const { h5 } = ThemeSelector.getThemeStyle(theme).TextStyles;
  const { DateIcon, TimeIcon } = Icons.Card.Active;
  return (
    <View {...testPropsWithTestIdByOS('header-section-container')}>
      <View style={styles.row}>
        <View style={styles.texts}>
          <View style={styles.line}>
            <Icon name="date-icon" source={DateIcon} size={{ width: 16, height: 17 }} />
            <Text.H3 {...testPropsWithTestIdByOS('date-text')} theme={theme} style={styles.text}>
              {date}
            </Text.H3>
          </View>
          <View style={[styles.line, styles.below]}>
            <Icon name="time-icon" source={TimeIcon} size={{ width: 16, height: 16 }} />
            <View style={styles.times}>
              <Text.H3 {...testPropsWithTestIdByOS('start-time-text')} theme={theme}>
                {startTime}
              </Text.H3>
              {endTime ? (
                <Text.H3 {...testPropsWithTestIdByOS('end-time-text')} theme={theme}>
                  {` - ${endTime}`}
                </Text.H3>
              ) : null}
            </View>
          </View>
          <Link
            name="calendar"
            text="Add to calendar"
            theme={theme}
            onPress={handleAddToCalendar}
            style={[styles.below, styles.calendar]}
            textStyle={{ fontSize: h5.fontSize, lineHeight: h5.lineHeight }}
          />
        </View>
        {logoUrl ? (
          <RemoteImage source={{ uri: logoUrl }} resizeMode="contain" testID="agency-image" style={styles.logo} />
        ) : null}
      </View>
      {isVirtual && url ? (
        <View style={[styles.line, styles.below]}>
          <Icon name="url-icon" source={websiteIcon} size={{ width: 15, height: 16 }} />
          <Link
            name="url"
            text={url}
            theme={theme}
            onPress={() => void navigateToWebView(null, url, { screenName: 'external@.virtual_appointment' })}
            style={styles.text}
          />
        </View>
      ) : null}
    </View>
  );
}

interface IconProps {
  name: string;
  source: ImageSourcePropType;
  size: { width: number; height: number };
}

const Icon = ({ name, source, size }: IconProps) => (
  <Image {...testPropsWithTestIdByOS(name)} source={source} resizeMode="contain" style={[styles.icon, size]} />
);

interface LinkProps {
  name: string;
  text: string;
  theme?: Theme;
  onPress: () => void;
  style?: StyleProp<ViewStyle>;
  textStyle?: StyleProp<TextStyle>;
}

const Link = ({ name, text, theme, onPress, style, textStyle }: LinkProps) => (
  <TouchableOpacity
    accessibilityRole="button"
    {...testPropsWithTestIdByOS(`${name}-touchable`)}
    // A larger area at the top would cover the link above.
    {...touchArea({ top: 8, bottom: 16 })}
    onPress={useDebouncedOnPress(onPress)}
    style={style}
  >
    <Text.Hyperlink {...testPropsWithTestIdByOS(`${name}-link`)} theme={theme} style={textStyle}>
      {text}
    </Text.Hyperlink>
  </TouchableOpacity>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'flex-start' },
  texts: { flex: 1, marginRight: 16 },
  line: { flexDirection: 'row', alignItems: 'flex-start' },
  below: { marginTop: 8 },
  icon: { marginTop: 4, marginRight: 16 },
  text: { flex: 1 },
  times: { flex: 1, flexDirection: 'row', flexWrap: 'wrap' },
  // Aligns the link with the texts beside the icons.
  calendar: { marginLeft: 32, alignSelf: 'flex-start' },
  logo: { width: 64, height: 64 },
});
