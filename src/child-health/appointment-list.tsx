import { FlatList, StyleSheet, View } from 'react-native';
import icNoAppointments from '@/assets/child-health/no-appointments.png';
import icNoChildRecords from '@/assets/child-health/no-child-records.png';
import { testPropsWithTestIdByOS } from '@/base/test-props';
import { Icons, Text, type Theme, ThemeSelector, ViewStyles } from '@/design-system';
import { LoadingIndicator } from '@/shared/widgets/loading-indicator';
import type { JXQAppointment } from './child-health-client';
import { appointmentDateText, daysFromNow } from './child-health-texts';
import { IconLine } from './icon-line';
import { NoRecordsFound, TextWithContact } from './no-records-found';

interface AppointmentListProps {
  isLoading: boolean;
  /** Null if the appointments could not be loaded. */
  appointments: readonly JXQAppointment[] | null;
  theme?: Theme;
}

export function AppointmentList({ isLoading, appointments, theme }: AppointmentListProps) {
  const { Background: backgroundColor } = ThemeSelector.getThemeStyle(theme).ViewColors.Page.Secondary;
  if (isLoading) {
    return (
      <View style={styles.list}>
        <LoadingIndicator backgroundColor={backgroundColor} />
      </View>
    );
  }
  if (!appointments) {
    return (
      <NoRecordsFound testID="error-message" image={icNoChildRecords} title="Oops!" theme={theme}>
        <TextWithContact text="We are unable to retrieve your child’s appointments." theme={theme} />
      </NoRecordsFound>
    );
  }
  if (appointments.length === 0) {
    return (
      <NoRecordsFound testID="no-appointments-message" image={icNoAppointments} title="No Appointments" theme={theme}>
        <TextWithContact
          text="Your child has no upcoming appointments at the participating public healthcare institutions."
          theme={theme}
        />
      </NoRecordsFound>
    );
  }
  return (
    <FlatList
      data={appointments}
      keyExtractor={(_, index) => `appointment${index}`}
      renderItem={({ item, index }) => <AppointmentListItem appointment={item} index={index} theme={theme} />}
      style={[styles.list, { backgroundColor }]}
    />
  );
}

interface AppointmentListItemProps {
  appointment: JXQAppointment;
  index: number;
  theme?: Theme;
}

export function AppointmentListItem({ appointment, index, theme }: AppointmentListItemProps) {
  const { Border: borderColor } = ThemeSelector.getThemeStyle(theme).ViewColors.Page.Secondary;
  const { DateIcon, LocationIcon } = Icons.Card.Active;
  const days = daysFromNow(appointment);
  return (
    <View style={[styles.item, { borderColor }]}>
      <View accessible style={styles.days}>
        <Text.H1 {...testPropsWithTestIdByOS('days-from-now-text')} theme={theme}>
          {days}
        </Text.H1>
        <Text.H5 theme={theme} style={styles.centred}>
          {days === undefined ? '' : 'more\ndays\n '}
        </Text.H5>
      </View>
      <View style={styles.details}>
        <IconLine
          icon={DateIcon}
          text={appointmentDateText(appointment)}
          textTestID={`appointment-${index}-date`}
          theme={theme}
        />
        <IconLine
          icon={LocationIcon}
          text={appointment.address}
          textTestID={`appointment-${index}-address`}
          theme={theme}
        />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  list: { flex: 1 },
  item: {
    flexDirection: 'row',
    paddingHorizontal: ViewStyles.Page.paddingHorizontal,
    paddingTop: 16,
    borderBottomWidth: 1,
  },
  days: { minWidth: 64, alignItems: 'center', marginRight: 16 },
  centred: { textAlign: 'center' },
  details: { flex: 1, paddingBottom: 16 },
});
