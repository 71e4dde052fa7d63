import { UserBookingStatus } from '@contracts/content/booking/booking-status';
import { StyleSheet, View } from 'react-native';
import { AccessibilityOnly, AlertBox, CheckboxItem, RadioButtonGroup, Text, type Theme } from '@/design-system';
import { HairlineDivider } from '@/shared/widgets/hairline-divider';
import { SessionInfo } from '../browsing/session-info';
import type { translationSelector } from '../event-detail-selectors';
import type { EventSessionLabel } from '../event-venue-view';
import type { EventMultipleInfo } from './registration-list';

interface AlreadyBookedWarningProps {
  eventAlreadyRegisteredLabel: string;
  index: number;
  theme?: Theme;
}

export const AlreadyBookedWarning = ({ eventAlreadyRegisteredLabel, index, theme }: AlreadyBookedWarningProps) => (
  <AlertBox type="warning" theme={theme} testID={`already-booked-${index}`} style={styles.warning}>
    <Text.H5 theme={theme}>{eventAlreadyRegisteredLabel}</Text.H5>
  </AlertBox>
);

interface SelectorProps {
  index: number;
  sessionLabel: EventSessionLabel;
  isSelected: boolean;
  allowBulkBooking: boolean;
  onPress: (index: number, allowBulkBooking: boolean) => void;
  theme?: Theme;
}

function SessionSelector({ index, sessionLabel, isSelected, allowBulkBooking, onPress, theme }: SelectorProps) {
  const { date, time, languages, price } = sessionLabel;
  /** For screen readers. Sighted users read these texts in the row beside the control. */
  const name = [date, time, languages, price].filter(Boolean).join(', ');
  const press = () => onPress(index, allowBulkBooking);
  if (allowBulkBooking) {
    return (
      <CheckboxItem
        theme={theme}
        identifier={index}
        selected={isSelected}
        onSelect={press}
        tapArea="element"
        accessibilityLabel={name}
        style={styles.control}
      />
    );
  }
  const key = String(index);
  return (
    <RadioButtonGroup
      theme={theme}
      options={[{ key, label: <AccessibilityOnly accessibilityLabel={name} />, accessibilityLabel: name }]}
      selectedKey={isSelected ? key : undefined}
      onSelect={press}
      tapArea="element"
      style={styles.control}
    />
  );
}

type SessionsProps = Omit<EventMultipleInfo, 'bookingStatus'> & {
  theme?: Theme;
  translation: ReturnType<typeof translationSelector>;
  onPress: (index: number, allowBulkBooking: boolean) => void;
};

/** The sessions to choose from. A session that can't be booked shows the reason, and has no checkbox. */
export function Sessions(props: SessionsProps) {
  const { allowBulkBooking, availabilityInfo, userBookingStatus, eventRegistrationList, sessionLabels } = props;
  const { theme, translation, onPress } = props;
  return sessionLabels.map((sessionLabel, index) => {
    const { sessionId = '' } = sessionLabel;
    const availability = availabilityInfo[index];
    return (
      <View key={sessionId || index} style={styles.session}>
        <View>
          <SessionInfo theme={theme} sessionLabel={sessionLabel} availability={availability} index={index} />
          {availability?.isNotBookable === false && (
            <View style={styles.selector}>
              <SessionSelector
                {...{ theme, index, sessionLabel, allowBulkBooking, onPress }}
                isSelected={eventRegistrationList[index]?.selected ?? false}
              />
            </View>
          )}
        </View>
        {userBookingStatus?.[sessionId] === UserBookingStatus.BOOKED && (
          <AlreadyBookedWarning
            theme={theme}
            index={index}
            eventAlreadyRegisteredLabel={translation.eventAlreadyRegisteredLabel}
          />
        )}
        <HairlineDivider style={styles.divider} />
      </View>
    );
  });
}

const styles = StyleSheet.create({
  session: { paddingTop: 16 },
  selector: { position: 'absolute', top: 0, bottom: 0, right: 0, justifyContent: 'center' },
  control: { marginBottom: 0 },
  warning: { marginTop: 8 },
  divider: { marginTop: 8 },
});
