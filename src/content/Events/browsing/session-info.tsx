import { EventSessionBookingStatus } from '@contracts/content/booking/booking-status';
import { Image, StyleSheet, View } from 'react-native';
import { testPropsWithTestIdByOS } from '@/base/test-props';
import { Icons, Text, Theme, ThemeSelector } from '@/design-system';
import type { SessionAvailability } from '../event-availability';
import type { EventSessionLabel } from '../event-venue-view';

const icons = {
  price: 'PriceIcon',
  date: 'DateIcon',
  time: 'TimeIcon',
  location: 'LocationIcon',
  language: 'LanguageIcon',
  availability: 'AvailabilityIcon',
} as const;

interface EventDetailsInfoProps {
  theme?: Theme;
  type: keyof typeof icons;
  title?: string;
  secondaryTitle?: string | null;
  /** Shown in bold after the title. */
  content?: string;
  disable?: boolean;
  shouldHighlightContent?: boolean;
  icon?: boolean;
}

/** One line about a session, with an icon. */
export function EventDetailsInfo(props: EventDetailsInfoProps) {
  const { theme = Theme.THEME_1, type, title, secondaryTitle, content, disable, shouldHighlightContent } = props;
  const { icon = true } = props;
  const { TextColors } = ThemeSelector.getThemeStyle(theme);
  const greyed = disable && { color: TextColors.Disabled };
  const { Active, Disabled } = Icons.Card;
  return (
    <View style={styles.row}>
      {icon && <Image source={(disable ? Disabled : Active)[icons[type]]} resizeMode="contain" style={styles.icon} />}
      <View style={styles.texts}>
        <Text.H4 theme={theme} weight="regular" style={greyed}>
          {title}
          {!!content && (
            <Text.H4
              theme={theme}
              weight="bold"
              style={shouldHighlightContent ? { color: TextColors.Validation.Error } : greyed}
            >
              {content}
            </Text.H4>
          )}
        </Text.H4>
        {!!secondaryTitle && (
          <Text.Body theme={theme} style={{ color: disable ? TextColors.Disabled : TextColors.Secondary }}>
            {secondaryTitle}
          </Text.Body>
        )}
      </View>
    </View>
  );
}

interface SessionInfoProps {
  theme?: Theme;
  sessionLabel: EventSessionLabel;
  /** Empty if the session's status is unknown. */
  availability?: Partial<SessionAvailability>;
  /** Suffix of the test id. */
  index?: string | number;
}

/** The details of a session and the number of places left. Takes 80% of the width, to leave room for a checkbox. */
export function SessionInfo({ theme, sessionLabel, availability, index = '' }: SessionInfoProps) {
  const { price, date, dateTimeDesc, time, languages } = sessionLabel;
  const row = { theme, disable: availability?.isNotBookable };
  const isFull = availability?.bookingStatus === EventSessionBookingStatus.BOOKING_OPEN && availability.vacancy === 0;
  return (
    <View {...testPropsWithTestIdByOS(`session-info-${index}`)} style={styles.session}>
      {!!price && <EventDetailsInfo {...row} type="price" title={price} />}
      {!!date && <EventDetailsInfo {...row} type="date" title={date} secondaryTitle={dateTimeDesc} />}
      {!!time && <EventDetailsInfo {...row} type="time" title={time} />}
      {!!languages && <EventDetailsInfo {...row} type="language" title={languages} />}
      {!!availability?.content && (
        <EventDetailsInfo
          {...row}
          type="availability"
          title={availability.title}
          content={availability.content}
          shouldHighlightContent={isFull}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  session: { width: '80%' },
  row: { flexDirection: 'row', marginBottom: 8 },
  icon: { width: 16, height: 16, marginTop: 4, marginRight: 16 },
  texts: { flex: 1 },
});
