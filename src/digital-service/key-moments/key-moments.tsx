/*
 * Shows the key moment cards of the directory document in rows of two. The cards come from the
 * store, are split into pairs, and are drawn inside DirectorySection, which covers loading and
 * failure. The optional analytics prop switches both the tracker and the logging of taps on or
 * off.
 */
import { CommonAnalyticsEvent, GeneralContentType } from '@contracts/analytics/vocabulary';
import { StyleSheet, View } from 'react-native';
import { contructItemIdByTitle } from '@/analytics/item-id';
import { withComponentTracker } from '@/analytics/with-component-tracker';
import { AnalyticsLogger } from '@/base/analytics/analytics-logger';
import { useAppSelector } from '@/base/hooks';
import { digitalServicesSelectors } from '../digital-services-slice';
import type { DirectoryCard } from '../directory-document';
import { DirectorySection } from './directory-section';
import { KeyMomentCard } from './key-moment-card';

interface KeyMomentsProps {
  /** Without it nothing is logged. */
  analytics?: { section: string };
}

/**
 * Created once, outside the component: a new wrapper on each render would be a new component type,
 * and React would remount the cards and lose their state.
 */
const TrackedCard = withComponentTracker()(KeyMomentCard);

/**
 * Two blocks of width 170 start at 0 and 200, leaving a gap of 30, whatever the window width.
 */
const skeleton = () => [0, 200].map((x) => ({ x, y: 0, width: 170, height: 180, radius: 12 }));

/**
 * Keeps the order of the cards. Five cards give rows of 2, 2 and 1, and an empty list gives no
 * rows.
 */
function inPairs(cards: readonly DirectoryCard[]): DirectoryCard[][] {
  const rows: DirectoryCard[][] = [];
  for (let start = 0; start < cards.length; start += 2) rows.push(cards.slice(start, start + 2));
  return rows;
}

/** The cards for key moments in life, two to a row. */
export function KeyMoments({ analytics }: KeyMomentsProps) {
  const { content = [] } = useAppSelector(digitalServicesSelectors.getKeyMoments);

  // The id is taken out so that the spread below doesn't pass it to the card. The position comes
  // from row.map and therefore restarts at 0 in each row: it is the column, not the index in the
  // whole list.
  function renderCard({ id: _id, ...card }: DirectoryCard, position: number) {
    // The position keeps the keys in a row distinct even when both cards have the same title.
    const itemId = `${position}_${contructItemIdByTitle(card.title)}`;
    const section = analytics?.section;
    const contentType = GeneralContentType.SERVICE_BUNDLES;
    const logPress = () =>
      AnalyticsLogger.logEvent(CommonAnalyticsEvent.SELECT_CONTENT, {
        item_id: itemId,
        section,
        content_type: contentType,
      });
    return (
      <TrackedCard
        {...card}
        key={itemId}
        testID={String(position)}
        onPressCallback={analytics && logPress}
        trackerConfig={{
          isTracking: !!analytics,
          analyticsParams: { itemId, section, contentType },
          wrapperStyle: styles.card,
        }}
      />
    );
  }

  return (
    <DirectorySection skeleton={skeleton}>
      {inPairs(content).map((row, index) => (
        <View key={index} style={[styles.row, index > 0 && styles.laterRow]}>
          {row.map(renderCard)}
        </View>
      ))}
    </DirectorySection>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', justifyContent: 'space-between' },
  laterRow: { marginTop: 16 },
  card: { width: '47.5%' },
});
