/*
 * Lists the stored clicks and impressions with titles that are looked up for the current user and
 * language. The store supplies the raw events, an effect resolves their titles into local state,
 * and the page renders the list of the chosen tab from that state. Pruning goes the other way: the
 * buttons dispatch to the store, and the changed events start the effect again.
 */
import { DateUtils } from '@contracts/core';
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import {
  type AnalyticsEventsState,
  analyticsEventsSelectors,
  INITIAL_STATE,
  pruneAnalyticsEvent,
} from '@/base/analytics/analytics-events-slice';
import { getFormattedString } from '@/base/dates/date-helpers';
import type { ZonedDateTime } from '@/base/dates/dates';
import { deepEqual } from '@/base/deep-equal';
import { useAppDispatch, useAppSelector, useFlag } from '@/base/hooks';
import { Logger } from '@/base/logger';
import { getLanguage } from '@/base/profile-state';
import { reasonOf } from '@/base/unknown-values';
import { BlockSelector, Button, Scrollview, Text, Theme } from '@/design-system';
import { userProfileSelectors } from '@/profile/user-profile-slice';
import { type TitledEvent, withTitles } from './event-titles';

const MINUTE_MS = 60_000;

/** Always in English. */
export const dateTimeFormatter = {
  format: (dateTime: ZonedDateTime | null): string => getFormattedString(dateTime, 'd MMM yyyy HH:mm:ss'),
};

type ListName = keyof AnalyticsEventsState;
type TitledEvents = Readonly<Record<ListName, readonly TitledEvent[]>>;

/** The stored events with their titles. Returns the previous list while new titles are loading or can't be loaded. */
function useTitledEvents(): TitledEvents {
  // The fallback has to be a constant. A fresh object with new arrays on each render would change
  // the effect's dependencies each time, and the effect, which sets state, would run without end.
  const { clicks, impressions } = useAppSelector(analyticsEventsSelectors.getAnalyticsEvents) ?? INITIAL_STATE;
  // `deepEqual` keeps the previous reference while the contents are equal, so an equal but newly
  // built value doesn't load the titles again.
  const targetAudiences = useAppSelector(userProfileSelectors.getTransformedParentingMoments, deepEqual);
  const categories = useAppSelector(userProfileSelectors.getTransformedInterests, deepEqual);
  const language = useAppSelector(getLanguage);
  const [titled, setTitled] = useState<TitledEvents>(INITIAL_STATE);
  useEffect(() => {
    // An effect may return only a clean-up function and not a promise, hence the inner async
    // function.
    const resolve = async () => {
      const reader = { targetAudiences, categories, language };
      const titledClicks = await withTitles(clicks, reader);
      // Sets both lists in one step, after clicks and then impressions have been resolved. If
      // either fails, this is not reached and both lists stay as they were.
      setTitled({ clicks: titledClicks, impressions: await withTitles(impressions, reader) });
    };
    resolve().catch((error: unknown) => Logger.info(`The events' titles could not be read: ${reasonOf(error)}`));
  }, [clicks, impressions, targetAudiences, categories, language]);
  return titled;
}

/**
 * Gives four lines: title, content type, item id and time. The title must stay first, as the tests
 * read it from there.
 */
const describe = ({ title, contentType, itemId, timestamp }: TitledEvent) =>
  [title, contentType, itemId, dateTimeFormatter.format(DateUtils.msToZonedDateTime(timestamp))].join('\n');

/** Shows the clicks and impressions that the app has stored for the user's recommendations. */
export function AnalyticsEventsPage() {
  const dispatch = useAppDispatch();
  // In minutes, while the action takes milliseconds: 30 becomes 30 * 60,000 = 1,800,000. "Clear
  // session data" sends the same action with an age of 0.
  const maxAge = useFlag('MOBILE_ANALYTICS_EVENTS_MAX_AGE_MINUTES');
  // The same item can occur more than once, so the rows below use their index as key and not the
  // item id.
  const events = useTitledEvents();
  const [tab, setTab] = useState<ListName>('clicks');
  return (
    <Scrollview theme={Theme.THEME_1} contentContainerStyle={styles.page}>
      <Button
        theme={Theme.THEME_1}
        title={`Prune events by ${maxAge} mins`}
        onPress={() => dispatch(pruneAnalyticsEvent(maxAge * MINUTE_MS))}
      />
      <Button theme={Theme.THEME_1} title="Clear session data" onPress={() => dispatch(pruneAnalyticsEvent(0))} />
      <View style={styles.tabs}>
        <Tab title="Clicks" selected={tab === 'clicks'} onPress={() => setTab('clicks')} />
        <Tab title="Impressions" selected={tab === 'impressions'} onPress={() => setTab('impressions')} />
      </View>
      <Text.H3 theme={Theme.THEME_1} accessibilityRole="header">
        {tab === 'clicks' ? 'Clicks:' : 'Impressions:'}
      </Text.H3>
      {events[tab].map((event, index) => (
        <Text.Body key={index} theme={Theme.THEME_1}>
          {describe(event)}
        </Text.Body>
      ))}
    </Scrollview>
  );
}

/**
 * The wrapper's `flex: 1` gives both tabs the same share of the row.
 */
const Tab = (props: { title: string; selected: boolean; onPress: () => void }) => (
  <View style={styles.tab}>
    <BlockSelector theme={Theme.THEME_1} showIcon={false} {...props} />
  </View>
);

const styles = StyleSheet.create({
  page: { gap: 16 },
  tabs: { flexDirection: 'row', gap: 16 },
  tab: { flex: 1 },
});
