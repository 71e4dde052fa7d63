import {
  CommonAnalyticsEvent,
  type ExploreSections,
  ExploreContentType as ExploreTag,
  GeneralContentType,
} from '@contracts/analytics/vocabulary';
import { useEffect, useState } from 'react';
import { type ImageSourcePropType, StyleSheet } from 'react-native';
import { AnalyticsLogger } from '@/base/analytics/analytics-logger';
import { Shadow, type Theme } from '@/design-system';
import { LoadState } from '@/shared/loads/load-state';
import type { ExploreContentType } from './explore-content-type';
import type { ContentSummary } from './sections/content-card-actions';
import { TrackedContentHorizontalScrollSection } from './sections/tracked-content-horizontal-scroll-section';
import type { ContentQuery } from './use-content-query';

export interface ExploreSectionProps {
  theme: Theme;
  /** A new value triggers a new load. */
  lastUpdate: Date;
  /** Reports whether the section has anything to show. */
  setToShow: (kind: ExploreContentType, isShown: boolean) => void;
}

/** Returns the time of the row's latest refresh, either by the page or by the row's own retry button. */
export function useRowUpdate(lastUpdate: Date): [rowUpdate: Date, refresh: () => void] {
  const [own, setOwn] = useState({ lastUpdate, rowUpdate: lastUpdate });
  const rowUpdate = own.lastUpdate === lastUpdate ? own.rowUpdate : lastUpdate;
  return [rowUpdate, () => setOwn({ lastUpdate, rowUpdate: new Date() })];
}

interface ExploreRow {
  query: ContentQuery<ContentSummary>;
  refresh: () => void;
}

const stateOf = ({ query: [, isLoading, error] }: ExploreRow): LoadState => {
  if (isLoading) return LoadState.LOADING;
  return error ? LoadState.ERROR : LoadState.DONE;
};

/** The section is hidden if all its rows have loaded without any results. */
const isWorthShowing = (row: ExploreRow) => row.query[0].length > 0 || stateOf(row) !== LoadState.DONE;

/** If both rows have failed, only the first one has a retry button. That button reloads both. */
const sectionStatus = (recommended: ExploreRow, latest?: ExploreRow) => ({
  recommended: {
    state: stateOf(recommended),
    onRefresh: () => {
      recommended.refresh();
      if (latest && stateOf(latest) === LoadState.ERROR) latest.refresh();
    },
  },
  latest: latest && { state: stateOf(latest), onRefresh: latest.refresh },
});

interface Props extends Omit<ExploreSectionProps, 'lastUpdate'> {
  kind: ExploreContentType;
  title: string;
  subtitle: string;
  latestTitle?: string;
  recommended: ExploreRow;
  latest?: ExploreRow;
  picture: ImageSourcePropType;
  /** The section's names in analytics. */
  names: { section: ExploreSections; recommended: ExploreSections; latest?: ExploreSections };
  /** Opens the whole list, and calls `log` when it opens. */
  openAll: (log: () => void) => void;
  cardBgColor?: string;
}

const noShadows = {};

/** A section for one kind of content, with recommended items and the latest ones. */
export function ExploreSection(props: Props) {
  const { kind, theme, setToShow, recommended, latest, names } = props;
  const isShown = isWorthShowing(recommended) || (latest !== undefined && isWorthShowing(latest));
  useEffect(() => setToShow(kind, isShown), [setToShow, kind, isShown]);
  if (!isShown) return null;

  const logAll = () =>
    AnalyticsLogger.logEvent(CommonAnalyticsEvent.SELECT_CONTENT, {
      content_type: GeneralContentType.SEE_ALL_BUTTON,
      item_id: GeneralContentType.SEE_ALL_BUTTON,
      section: names.section,
    });
  return (
    <>
      <TrackedContentHorizontalScrollSection
        theme={theme}
        title={props.title}
        headerContainerStyle={styles.header}
        sectionSubtitle={props.subtitle}
        items={recommended.query[0]}
        contentTitle={props.latestTitle}
        latestContents={latest?.query[0]}
        handleSeeAll={() => props.openAll(logAll)}
        analytics={{
          contentType: ExploreTag.EXPLORE_SECTION,
          recSectionType: names.recommended,
          latestSectionType: names.latest,
        }}
        staticBackgroundImage={props.picture}
        backgroundHeight={208}
        cardBgColor={props.cardBgColor}
        shadowPositions={noShadows}
        style={styles.section}
        status={sectionStatus(recommended, latest)}
      />
      <Shadow position="bottom" theme={theme} />
    </>
  );
}

const styles = StyleSheet.create({
  // Replaces the space of the shadows, which are turned off here.
  section: { marginHorizontal: 3, marginVertical: 8 },
  header: { paddingHorizontal: 20, paddingTop: 24, paddingBottom: 8 },
});
