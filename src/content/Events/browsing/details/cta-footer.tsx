import { Children, type ReactNode } from 'react';
import { StyleSheet, TouchableOpacity, View } from 'react-native';
import { Dropdown, Text, type Theme, ThemeSelector } from '@/design-system';
import { useTranslation } from '@/i18n/translate';
import { EventsKeys } from '@/i18n/translation-keys';
import { getDateLabel } from '../../event-labels';
import type { EventSessionView } from '../../event-venue-view';
import { CustomDropdownItem } from './custom-dropdown-item';

interface ActionPanelProps {
  theme?: Theme;
  children: ReactNode;
}

/** A bar in which several actions share the width. */
export function ActionPanel({ theme, children }: ActionPanelProps) {
  const { Background, Border } = ThemeSelector.getThemeStyle(theme).ViewColors.Page.Primary;
  const actions = Children.toArray(children);
  return (
    <View style={[styles.panel, { backgroundColor: Background, borderColor: Border }]}>
      {actions.length > 1
        ? actions.map((action, index) => (
            <View
              key={`action-${index + 1}`}
              style={[styles.cell, index < actions.length - 1 && [styles.divided, { borderColor: Border }]]}
            >
              {action}
            </View>
          ))
        : actions}
    </View>
  );
}

interface CtaLinkProps {
  theme?: Theme;
  children: string;
  onPress?: () => void;
  testID?: string;
}

function CtaLink({ theme, children, onPress, testID }: CtaLinkProps) {
  const { Text: color } = ThemeSelector.getThemeStyle(theme).ComponentColors.Button.Secondary;
  return (
    <TouchableOpacity accessibilityRole="button" testID={testID} onPress={onPress} style={styles.link}>
      <Text.Hyperlink theme={theme} style={[styles.linkText, { color }]}>
        {children}
      </Text.Hyperlink>
    </TouchableOpacity>
  );
}

/** Creates the rows of the dropdown. Adds the dates if some sessions would otherwise look the same. */
function toOptions(sessions: readonly EventSessionView[]) {
  const texts = new Set(sessions.map(({ language, formattedTime }) => `${language} ${formattedTime}`));
  const needDates = texts.size < sessions.length;
  return sessions.map((session) => {
    const { language, formattedTime, time } = session;
    const date = needDates && getDateLabel(time.startDate, time.endDate);
    return { session, language, formattedTime: date ? `${date}, ${formattedTime}` : formattedTime };
  });
}

interface CtaDropdownProps {
  theme?: Theme;
  sessions: readonly EventSessionView[];
  onPressAddToCalendar?: (session: EventSessionView) => void;
}

export function CtaDropdown({ theme, sessions, onPressAddToCalendar }: CtaDropdownProps) {
  const label = useTranslation(EventsKeys.buttonAddToCalendar);
  return (
    <Dropdown
      theme={theme}
      data={toOptions(sessions)}
      keyExtractor={({ session }) => session.sessionId}
      // For screen readers only: `CustomDropdownItem` renders the rows.
      valueExtractor={({ language, formattedTime }) => [language, formattedTime].filter(Boolean).join(', ')}
      optionCase="capitalize"
      updateValue={({ session }) => onPressAddToCalendar?.(session)}
      selectorUI={<CtaLink>{label}</CtaLink>}
      selectionListUI={<CustomDropdownItem />}
    />
  );
}

interface CtaFooterProps extends CtaDropdownProps {
  /** The user has to choose one of several sessions. */
  isVariousTimings?: boolean;
  showFindOutMore?: boolean;
  onPressFindOutMore?: () => void;
}

/** The buttons below an event's page. */
export function CtaFooter(props: CtaFooterProps) {
  const { theme, sessions, isVariousTimings = false, showFindOutMore = false, onPressFindOutMore } = props;
  const { onPressAddToCalendar } = props;
  const addToCalendar = useTranslation(EventsKeys.buttonAddToCalendar);
  const findOutMore = useTranslation(EventsKeys.buttonFindOutMore);
  const [firstSession] = sessions;
  return (
    <ActionPanel theme={theme}>
      {isVariousTimings ? (
        <CtaDropdown theme={theme} sessions={sessions} onPressAddToCalendar={onPressAddToCalendar} />
      ) : (
        <CtaLink theme={theme} onPress={() => firstSession && onPressAddToCalendar?.(firstSession)}>
          {addToCalendar}
        </CtaLink>
      )}
      {showFindOutMore && (
        <CtaLink theme={theme} onPress={onPressFindOutMore}>
          {findOutMore}
        </CtaLink>
      )}
    </ActionPanel>
  );
}

const styles = StyleSheet.create({
  panel: { flexDirection: 'row', justifyContent: 'center', paddingVertical: 8, borderTopWidth: 1 },
  cell: { flex: 1, justifyContent: 'center' },
  divided: { borderRightWidth: 1 },
  link: { flexGrow: 1, justifyContent: 'center', paddingHorizontal: 8, paddingVertical: 12 },
  linkText: { textAlign: 'center' },
});
