import type { InboxActionItem, InboxActionItemEntry } from '@contracts/notification/inbox-items';
import { type ReactNode, useEffect, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { attempt } from '@/base/attempt';
import { debounce } from '@/base/debounce';
import { useAppSelector } from '@/base/hooks';
import { getTheme } from '@/base/profile-state';
import { testPropsWithTestIdByOS } from '@/base/test-props';
import { isRecord } from '@/base/unknown-values';
import { Text, type Theme, ThemeSelector, TimelineItem } from '@/design-system';
import { useLanguage } from '@/i18n/translate';
import { handleAction } from '@/navigation-action/handle-action';

const isText = (value: unknown) => isRecord(value) && typeof value.EN === 'string' && value.EN !== '';

/** Whether a parameter is an action item. A deep link can pass anything, and without a text the page would be empty. */
export function isActionItem(value: unknown): value is InboxActionItem {
  if (!isRecord(value) || !Array.isArray(value.entries) || !value.entries.every(isRecord)) return false;
  const [newest] = value.entries;
  return isText(newest?.title) || isText(newest?.message);
}

/** The formats that differ between the two inbox generations. */
export interface TimelineWords {
  statusPill: (status: string | undefined, theme: Theme, idPrefix: string) => ReactNode;
  dateOf: (entry: InboxActionItemEntry) => string | null;
}

interface Props {
  actionItem: InboxActionItem;
  words: TimelineWords;
}

/** Shows an action item with its current status and all its entries. */
export function Timeline({ actionItem: { entries, pubId }, words }: Props) {
  const theme = useAppSelector(getTheme);
  // Renders the statuses again when the language or its texts change.
  useLanguage();
  const { ViewColors, TextColors } = ThemeSelector.getThemeStyle(theme);
  const { title, subtitle, targetName, status } = entries[0] ?? {};
  const rule = { borderBottomColor: ViewColors.Section.Primary.Border };
  return (
    <View style={[styles.page, { backgroundColor: ViewColors.Page.Primary.Background }]}>
      <View style={[styles.heading, rule]}>
        <Text.H1 theme={theme} accessibilityRole="header">
          {title?.EN}
        </Text.H1>
        {subtitle?.EN ? (
          <Text.Body theme={theme} weight="semi-bold" style={styles.below}>
            {subtitle.EN}
          </Text.Body>
        ) : null}
      </View>
      {targetName?.EN ? (
        <View style={[styles.target, rule]}>
          <Text.H3 {...testPropsWithTestIdByOS('timeline-page-target-name')} theme={theme}>
            {targetName.EN}
          </Text.H3>
        </View>
      ) : null}
      <ScrollView contentContainerStyle={styles.content}>
        <View style={styles.status}>
          {words.statusPill(status, theme, 'timeline-page')}
          <Text.H5 theme={theme} style={[styles.number, { color: TextColors.Secondary }]}>
            {pubId}
          </Text.H5>
        </View>
        {entries.map((entry, index) => (
          <InboxTimelineItem key={entry.id ?? index} entry={entry} index={index} theme={theme} words={words} />
        ))}
      </ScrollView>
    </View>
  );
}

interface ItemProps {
  entry: InboxActionItemEntry;
  index: number;
  theme: Theme;
  words: TimelineWords;
}

/** A single entry. Only the newest one has a link. */
function InboxTimelineItem({ entry, index, theme, words }: ItemProps) {
  const { message, actionText, action } = entry;
  const [open] = useState(() =>
    debounce((target: typeof action) => void attempt('Opening an entry', () => handleAction(target)), 500, {
      leading: true,
      trailing: false,
    }),
  );
  useEffect(() => open.cancel, [open]);
  const color = ThemeSelector.getThemeStyle(theme).TextColors.Secondary;
  return (
    <TimelineItem theme={theme} isFirst={index === 0}>
      <Text.Body {...testPropsWithTestIdByOS(`timeline-page-action-message-${index}`)} theme={theme}>
        {message?.EN}
      </Text.Body>
      {index === 0 && actionText?.EN && action ? (
        <Text.Hyperlink
          {...testPropsWithTestIdByOS(`timeline-page-action-text-${index}`)}
          theme={theme}
          onPress={() => open(action)}
          style={styles.link}
        >
          {actionText.EN}
        </Text.Hyperlink>
      ) : null}
      <Text.XSmall theme={theme} style={[styles.below, { color }]}>
        {words.dateOf(entry)}
      </Text.XSmall>
    </TimelineItem>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  heading: { paddingHorizontal: 20, paddingBottom: 16, borderBottomWidth: 1 },
  target: { paddingHorizontal: 20, paddingVertical: 12, borderBottomWidth: 1 },
  content: { paddingHorizontal: 20, paddingTop: 20, paddingBottom: 40 },
  status: {
    flexDirection: 'row',
    justifyContent: 'space-between',
    alignItems: 'center',
    gap: 12,
    marginBottom: 20,
  },
  number: { fontSize: 12, lineHeight: 16 },
  below: { marginTop: 8 },
  link: { marginTop: 4, alignSelf: 'flex-start' },
});
