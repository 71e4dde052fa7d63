import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { AlertBox, Text, type Theme, ThemeSelector, ViewStyles } from '@/design-system';
import { HairlineDivider } from '@/shared/widgets/hairline-divider';
import { SessionInfo } from '../browsing/session-info';
import type { EventSessionLabel, EventVenueCondition } from '../event-venue-view';
import type { SuccessTexts } from './outcome-blocks';
import type { EventCommonInfo } from './registration-list';
import { Title } from './title';

interface AggregatedEventContentsProps {
  theme: Theme;
  eventCommonInfo: EventCommonInfo;
  eventVenueCondition: Pick<EventVenueCondition, 'hasCommonDetails'>;
  /** Set this for a single session, to show its own values here, too. */
  displayMergedDetailsForMultiple: boolean;
  multipleInfoSessionLabels: readonly EventSessionLabel[];
}

/** The event, and the values that its sessions share. */
export function AggregatedEventContents(props: AggregatedEventContentsProps) {
  const { theme, eventCommonInfo, eventVenueCondition, displayMergedDetailsForMultiple } = props;
  const { title, venueName, venueDesc, sessionLabel } = eventCommonInfo;
  const ownLabel = displayMergedDetailsForMultiple ? props.multipleInfoSessionLabels[0] : undefined;
  return (
    <View style={styles.event}>
      <Title {...{ theme, title, venueName, venueDesc }} />
      {eventVenueCondition.hasCommonDetails && <SessionInfo theme={theme} sessionLabel={sessionLabel} />}
      {ownLabel && <SessionInfo theme={theme} sessionLabel={ownLabel} />}
    </View>
  );
}

interface RegisteredSessionsProps {
  theme: Theme;
  sessionLabels: readonly EventSessionLabel[];
  translation: SuccessTexts;
}

export function RegisteredSessions({ theme, sessionLabels, translation }: RegisteredSessionsProps) {
  const [showAll, setShowAll] = useState(false);
  const { Background, Border } = ThemeSelector.getThemeStyle(theme).ViewColors.Page.Primary;
  const shown = showAll ? sessionLabels : sessionLabels.slice(0, 1);
  return (
    <View style={styles.section}>
      <Text.H4 theme={theme} accessibilityRole="header" style={styles.heading}>
        {translation.registeredDatesLabel}
      </Text.H4>
      <View style={[styles.sessions, { backgroundColor: Background, borderColor: Border }]}>
        {shown.map((sessionLabel, index) => (
          <View key={sessionLabel.sessionId ?? index} style={styles.session}>
            <SessionInfo theme={theme} sessionLabel={sessionLabel} index={index} />
            {index < shown.length - 1 && <HairlineDivider style={styles.divider} />}
          </View>
        ))}
        {!showAll && (
          <Text.Hyperlink theme={theme} accessibilityRole="button" onPress={() => setShowAll(true)} style={styles.link}>
            {translation.viewAllRegisteredDatesLabel}
          </Text.Hyperlink>
        )}
      </View>
    </View>
  );
}

/** Returns for instance "1 May 2024, 9:00am, English". Values that all sessions share come from `common`. */
const unsuccessfulSessionLine = (own: EventSessionLabel, common: EventSessionLabel): string =>
  [own.date || common.date, own.time || common.time, own.languages || common.languages].filter(Boolean).join(', ');

interface UnsuccessfulSessionsProps {
  theme: Theme;
  translation: SuccessTexts;
  commonSessionLabel: EventSessionLabel;
  deltaSessionLabels: readonly EventSessionLabel[];
}

export function UnsuccessfulSessions(props: UnsuccessfulSessionsProps) {
  const { theme, translation, commonSessionLabel, deltaSessionLabels } = props;
  const { TextColors, ViewColors } = ThemeSelector.getThemeStyle(theme);
  const { Background, Border } = ViewColors.Page.Primary;
  return (
    <View style={styles.section}>
      <Text.H4
        theme={theme}
        accessibilityRole="header"
        style={[styles.heading, { color: TextColors.Validation.Error }]}
      >
        {translation.titleUnsuccessfulSessions}
      </Text.H4>
      <View style={[styles.sessions, styles.closed, { backgroundColor: Background, borderColor: Border }]}>
        <Text.H5 theme={theme}>{translation.labelUnsuccessfulSessions}</Text.H5>
        <AlertBox theme={theme} type="error">
          {deltaSessionLabels.map((label, index) => (
            <Text.H5 key={label.sessionId ?? index} theme={theme} weight="bold" bulleted>
              {unsuccessfulSessionLine(label, commonSessionLabel)}
            </Text.H5>
          ))}
        </AlertBox>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  event: { marginTop: 24, marginBottom: 16 },
  section: { marginTop: 24, marginBottom: 24 },
  heading: { marginBottom: 16 },
  sessions: { ...ViewStyles.FullWidth, paddingVertical: 16, borderTopWidth: 1 },
  closed: { gap: 16, borderBottomWidth: 1 },
  session: { marginBottom: 8 },
  divider: { marginTop: 8, marginBottom: 8 },
  link: { alignSelf: 'flex-start' },
});
