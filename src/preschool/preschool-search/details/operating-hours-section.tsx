import { StyleSheet, View } from 'react-native';
import { AlertBox, Text, type Theme } from '@/design-system';
import { ResultDetailsLabels } from '../display/details-labels';
import { DetailsSection } from './details-section';
import {
  type CentreHours,
  hoursNotices,
  nonXJVoperatingHours,
  type Timing,
  xjvOperatingHours,
} from './operating-hours';

export function OperatingHoursSection({ theme, ...centre }: CentreHours & { theme?: Theme }) {
  const { operatingHours, isXJVKindergarten } = centre;
  const groups = (isXJVKindergarten ? xjvOperatingHours : nonXJVoperatingHours)(operatingHours) ?? [];
  return (
    <DetailsSection theme={theme} title={ResultDetailsLabels.operating} testID="operating-hours-section">
      {groups.map(
        ({ shouldDisplayTiming, timing }) =>
          shouldDisplayTiming && (
            <View key={timing[0]?.label} testID="timing-wrapper" style={styles.group}>
              {timing.map((row, index) => (
                <TimingRow key={row.label} theme={theme} index={index} {...row} />
              ))}
            </View>
          ),
      )}
      {hoursNotices(centre).map(({ testID, text }, index) => (
        <AlertBox key={testID} theme={theme} type="warning" testID={testID} style={index > 0 && styles.nextNotice}>
          <Text.Body theme={theme}>{text}</Text.Body>
        </AlertBox>
      ))}
    </DetailsSection>
  );
}

const TimingRow = ({ theme, index, label, times }: Timing & { theme?: Theme; index: number }) => (
  <View testID={`timing-${index}`} style={styles.timing}>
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
);

const styles = StyleSheet.create({
  group: { rowGap: 8, marginBottom: 24 },
  timing: { flexDirection: 'row', justifyContent: 'space-between' },
  label: { marginRight: 16 },
  nextNotice: { marginTop: 16 },
});
