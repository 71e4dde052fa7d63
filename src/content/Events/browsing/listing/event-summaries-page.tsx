import { UserRatingsPages } from '@contracts/analytics/vocabulary';
import { useLayoutEffect, useState } from 'react';
import { type ListRenderItem, StyleSheet, View } from 'react-native';
import { withPageTracker } from '@/analytics/with-page-tracker';
import { withScrollableTracker } from '@/analytics/with-scrollable-tracker';
import artworkNotFound from '@/assets/shared/artwork-not-found.png';
import { useAppSelector } from '@/base/hooks';
import { getTheme } from '@/base/profile-state';
import type { RouteScreenProps } from '@/base/route-params';
import { store } from '@/base/store';
import { featureConfig } from '@/config/feature-config';
import { FilterHeader } from '@/content/filter-header';
import { PaginatedFlatList, type PaginatedFlatListProps, Text, ThemeSelector } from '@/design-system';
import { ErrorPageDisplay } from '@/error-pages/error-page-display';
import { translateContext, useTranslation } from '@/i18n/translate';
import { CommonKeys, EventsKeys } from '@/i18n/translation-keys';
import { type WithScreenNameProps, withScreenName } from '@/navigation/helpers/screen-map';
import { titledModal } from '@/navigation/helpers/titled-modal';
import { userProfileSelectors } from '@/profile/user-profile-slice';
import { UserRatingSection } from '@/user-ratings/user-rating-section';
import { type EventSummaryCard, eventSummaryPageSelector } from '../../event-labels';
import { ContentItemIDs, generateScreenName, logEditFilterEvent } from '../../events-analytics';
import { EventTemporalZone, eventsState, filterSelector, getFilterCount } from '../../events-slice';
import { EventFilterModal } from '../filter/event-filter-modal';
import { labelMapping } from '../filter/filter-options';
import { TrackedCardEvent } from './card-event';
import { createRatingCounter, USER_RATING_SECTION_ID } from './rating-entry';
import { TimedAlertBox } from './timed-alert-box';
import { useEventSummaries } from './use-event-summaries';

const TrackedList = withScrollableTracker({ flex: 1 })<PaginatedFlatListProps<EventSummaryCard>>(PaginatedFlatList);

const renderEntry: ListRenderItem<EventSummaryCard> = ({ item, index }) =>
  item.id === USER_RATING_SECTION_ID ? (
    <UserRatingSection
      page={UserRatingsPages.eventSummaryPage}
      containerStyle={styles.rating}
      testID="event-list-rating"
    />
  ) : (
    <TrackedCardEvent event={item} index={index} />
  );

const screenName = () =>
  featureConfig.isScreenNameRefreshEnabled
    ? 'eventList'
    : generateScreenName('List', userProfileSelectors.getAgeGroup(store.getState()));

/** Shows for instance "12 results • Near Me • 2km". */
function Results() {
  const theme = useAppSelector(getTheme);
  const { region, distance } = useAppSelector(filterSelector).location;
  const totalEventSummaries = useAppSelector((state) => eventsState(state).totalSummaries);
  const one = useTranslation(CommonKeys.labelResult, { numResult: totalEventSummaries });
  const many = useTranslation(EventsKeys.labelResults, { number: totalEventSummaries });
  const place = useTranslation(labelMapping[region]);
  const { Secondary: color } = ThemeSelector.getThemeStyle(theme).TextColors;
  return (
    <Text.H5 theme={theme} testID="results-label">
      {`${totalEventSummaries === 1 ? one : many} • ${place}`}
      {region === EventTemporalZone.NEAR_ME && (
        <>
          {' • '}
          <Text.H5 theme={theme} style={{ color }}>{`${distance}km`}</Text.H5>
        </>
      )}
    </Text.H5>
  );
}

type Props = RouteScreenProps<'events'> & WithScreenNameProps;

/** Lists the events that match the user's filter. */
function EventSummaries({ navigation, setScreenNameFn }: Props) {
  const theme = useAppSelector(getTheme);
  const eventSummaries = useAppSelector(eventSummaryPageSelector) ?? [];
  const filterCount = useAppSelector(getFilterCount);
  const { isReady, hideContents, applyFilter, loadMoreEventSummaries } = useEventSummaries(navigation);
  const [countRating] = useState(createRatingCounter);
  useLayoutEffect(() => setScreenNameFn(screenName), [setScreenNameFn]);
  const noEvents = {
    title: useTranslation(EventsKeys.contentNoEvents),
    description: useTranslation(EventsKeys.contentNoEventsDetails),
  };
  const editFilter = useTranslation(EventsKeys.buttonEditFilter2);

  function showNavigatorEventFiltersModal(itemId: ContentItemIDs) {
    logEditFilterEvent(itemId);
    const filter = <EventFilterModal onFilterUpdated={() => void applyFilter()} />;
    const title = translateContext(EventsKeys.labelFilter);
    navigation.navigate('basicModal', titledModal(title, 'eventFiltersModal', filter));
  }

  const { Background } = ThemeSelector.getThemeStyle(theme).ViewColors.Page.Primary;
  const page = [styles.page, { backgroundColor: Background }];
  if (!isReady) return <View style={page} />;
  if (eventSummaries.length === 0 && !hideContents) {
    return (
      <ErrorPageDisplay
        {...noEvents}
        theme={theme}
        testID="event-list-no-result"
        imageSource={artworkNotFound}
        imageResizeMode="center"
        actionButton={{
          title: editFilter,
          testID: 'no-result-edit-filter',
          onPress: () => showNavigatorEventFiltersModal(ContentItemIDs.EDIT_FILTER_BUTTON_NO_RESULTS),
        }}
      >
        <TimedAlertBox theme={theme} />
      </ErrorPageDisplay>
    );
  }
  return (
    <View style={page}>
      <FilterHeader
        theme={theme}
        editFilterOnPress={() => showNavigatorEventFiltersModal(ContentItemIDs.EDIT_FILTER_BUTTON)}
        appliedFilters={filterCount}
        testID="event-filter"
      >
        <Results />
      </FilterHeader>
      {!hideContents && (
        <TrackedList
          data={eventSummaries}
          keyExtractor={({ id }, index) => `${id}_${index}`}
          renderItem={renderEntry}
          ListHeaderComponent={<TimedAlertBox theme={theme} />}
          onLoadMoreData={loadMoreEventSummaries}
          onViewableItemsChanged={countRating}
          testID="event-list"
        />
      )}
    </View>
  );
}

export const EventSummariesPage = withScreenName(withPageTracker()(EventSummaries));
export default EventSummariesPage;

const styles = StyleSheet.create({
  page: { flex: 1, overflow: 'hidden' },
  rating: { marginHorizontal: 20, marginTop: 8, marginBottom: 24 },
});
