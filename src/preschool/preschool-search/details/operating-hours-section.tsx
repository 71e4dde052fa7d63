import { StyleSheet, View } from 'react-native';
import { AlertBox, Text, type Theme } from '@/design-system';
import { ResultDetailsLabels } from '../details-labels';
import { DetailsSection } from './details-section';
import { type CentreHours, hoursNotices, nonXJVoperatingHours, xjvOperatingHours } from './operating-hours';

export function OperatingHoursSection({ theme, ...centre }: CentreHours & { theme?: Theme }) {
  const { operatingHours, isXJVKindergarten } = centre;
  const timings = isXJVKindergarten ? xjvOperatingHours(operatingHours) : nonXJVoperatingHours(operatingHours);
  return (
    <DetailsSection theme={theme} title={ResultDetailsLabels.operating} testID="operating-hours-section">
      {timings.map(({ label, times }, index) => (
        <View key={label} testID={`timing-${index}`} style={styles.timing}>
          <Text.Body theme={theme} testID="timing-label" style={styles.label}>
            {label}
          </Text.Body>
          <View>
            {times.map((time) => (
              <Text.Body key={time} theme={theme} weight="semi-bold" testID="timing-hours">
                {time}
              </Text.Body>
            ))}
          </View>
        </View>
      ))}
      {hoursNotices(centre).map(({ testID, text }, index) => (
        <AlertBox key={testID} theme={theme} type="warning" testID={testID} style={index > 0 && styles.nextNotice}>
          <Text.Body theme={theme}>{text}</Text.Body>
        </AlertBox>
      ))}
    </DetailsSection>
  );
}

const styles = StyleSheet.create({
  timing: { flexDirection: 'row', justifyContent: 'space-between', marginBottom: 16 },
  label: { marginRight: 16 },
  nextNotice: { marginTop: 16 },
});
