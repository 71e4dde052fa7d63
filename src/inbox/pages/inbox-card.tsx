import { type InboxItem, RenovationStatus } from '@contracts/notification/inbox-items';
import type { ReactNode } from 'react';
import { Image, type ImageSourcePropType, StyleSheet, View } from 'react-native';
import globalCalendar from '@/assets/inbox/global-calendar.png';
import globalClock from '@/assets/inbox/global-clock.png';
import globalInformation from '@/assets/inbox/global-information.png';
import { testPropsWithTestIdByOS } from '@/base/test-props';
import { Text, type Theme, ThemeSelector } from '@/design-system';
import { useLanguage } from '@/i18n/translate';
import { CardFrame, CardHead } from '../card-frame';
import { DeadlinePill } from '../deadline-pill';
import { type CardInfo, getCardInfo } from '../inbox-card-info';
import { InboxTypeFilter } from '../inbox-rules';
import { formatRenovationStatusAndRenderStatusPill, formatStatusAndRenderStatusPill } from '../status-pills';

interface Props {
  theme: Theme;
  data: InboxItem;
  type: InboxTypeFilter;
  onPress: (item: InboxItem) => void;
  testID: string;
}

export function InboxCard({ theme, data, type, onPress, testID }: Props) {
  const info = getCardInfo(data, type);
  const { title, timestamp, targetName, unread, message } = info;
  const part = { info, theme, testID };
  return (
    <CardFrame theme={theme} unread={unread} testID={testID} onPress={() => onPress(data)}>
      <CardHead
        theme={theme}
        title={title}
        timestamp={timestamp}
        targetName={targetName}
        titleWeight={unread ? 'bold' : undefined}
        dateWeight={unread ? undefined : 'regular'}
        testID={testID}
      />
      {type === InboxTypeFilter.ESTATE_NOTICES ? <Renovation {...part} /> : <Case {...part} />}
      <Text.Body
        {...testPropsWithTestIdByOS(`${testID}-message`)}
        theme={theme}
        weight={unread ? 'semi-bold' : undefined}
        numberOfLines={3}
        style={styles.part}
      >
        {message.replace(/[\r\n]/g, '')}
      </Text.Body>
    </CardFrame>
  );
}

interface PartProps {
  info: CardInfo;
  theme: Theme;
  testID: string;
}

/** The details of a case. Messages don't have any. */
function Case({ info: { type, status, location, receivedAt, dueDate }, theme, testID }: PartProps) {
  // Renders the status again when the language or its texts change.
  useLanguage();
  return (
    <>
      {location ? (
        <Line theme={theme} testID={testID} icon={globalInformation} iconName="location-icon" isShort>
          {location}
        </Line>
      ) : null}
      {receivedAt ? (
        <Line theme={theme} testID={testID} icon={globalClock} iconName="date-icon">
          {receivedAt}
        </Line>
      ) : null}
      {type && (
        <View style={styles.pills}>
          {formatStatusAndRenderStatusPill(status, theme, testID)}
          <DeadlinePill dueDate={dueDate} theme={theme} testID={testID} />
        </View>
      )}
    </>
  );
}

/** The dates and the status of a renovation. Lift faults don't have any. */
function Renovation({ info, theme, testID }: PartProps) {
  const { renovationStartDate, renovationEndDate, renovationStatus, demolitionDates = [] } = info;
  if (!renovationStartDate) return null;
  return (
    <>
      {renovationEndDate ? (
        <Line theme={theme} testID={testID} icon={globalClock} iconName="date-icon">
          {`Period: ${renovationStartDate} to ${renovationEndDate}`}
        </Line>
      ) : null}
      {demolitionDates.length > 0 && (
        <Line theme={theme} testID={testID} icon={globalCalendar} iconName="date-icon">
          {`Demolition dates: ${demolitionDates.join(', ')}`}
        </Line>
      )}
      {renovationStatus !== RenovationStatus.SUBMISSION && (
        <View style={styles.pills}>{formatRenovationStatusAndRenderStatusPill(renovationStatus, theme, testID)}</View>
      )}
    </>
  );
}

interface LineProps {
  icon: ImageSourcePropType;
  iconName: string;
  /** Keeps the text on one line, with some space at its end. */
  isShort?: boolean;
  theme: Theme;
  testID: string;
  children: ReactNode;
}

function Line({ icon, iconName, isShort, theme, testID, children }: LineProps) {
  return (
    <View style={styles.line}>
      <Image {...testPropsWithTestIdByOS(iconName)} source={icon} style={styles.icon} />
      <Text.H5
        {...testPropsWithTestIdByOS(`${testID}-location`)}
        theme={theme}
        weight="regular"
        numberOfLines={isShort ? 1 : undefined}
        style={[
          isShort ? styles.shortText : styles.text,
          { color: ThemeSelector.getThemeStyle(theme).TextColors.Secondary },
        ]}
      >
        {children}
      </Text.H5>
    </View>
  );
}

const styles = StyleSheet.create({
  part: { marginTop: 8 },
  line: { flexDirection: 'row', alignItems: 'flex-start', marginTop: 6 },
  icon: { width: 16, height: 16, marginTop: 2, marginRight: 8 },
  text: { flex: 1 },
  shortText: { maxWidth: '65%' },
  pills: { flexDirection: 'row', flexWrap: 'wrap', gap: 8, marginTop: 8 },
});
