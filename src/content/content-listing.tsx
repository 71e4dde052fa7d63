import { CommonAnalyticsEvent } from '@contracts/analytics/vocabulary';
import type { ContentSummaryApiDomain } from '@contracts/content/content-summaries';
import type { ComponentType } from 'react';
import { StyleSheet, View } from 'react-native';
import artworkNotFound from '@/assets/shared/artwork-not-found.png';
import { AnalyticsLogger } from '@/base/analytics/analytics-logger';
import { useAppDispatch, useAppSelector } from '@/base/hooks';
import { getTheme } from '@/base/profile-state';
import type { ScreenNavigation } from '@/base/route-params';
import { store } from '@/base/store';
import { Text, type Theme, ThemeSelector } from '@/design-system';
import { ErrorPageDisplay } from '@/error-pages/error-page-display';
import { inEnglish, useTexts } from '@/i18n/translate';
import { CommonKeys } from '@/i18n/translation-keys';
import { titledModal } from '@/navigation/helpers/titled-modal';
import type { ContentFilter } from './content-filter';
import { ContentItemIDs } from './Events/events-analytics';
import { FilterHeader } from './filter-header';
import { FilterModal, type FilterModalProps } from './filter-modal';
import type { createFilterSlice } from './filter-reducer';
import type { SummariesPage } from './listing-client';
import { useContentListing } from './use-content-listing';

type FilterSlice = Pick<ReturnType<typeof createFilterSlice>, 'updateFilters' | 'selectors'>;

export interface ListingKind extends FilterSlice {
  /** The list's name in analytics. */
  contentType: FilterModalProps['forPage'];
  filterScreenName: string;
  /** A translation key. */
  noResultTitle: string;
  noResultTestID: string;
  fetchPage: (page: number, filter: ContentFilter) => Promise<SummariesPage>;
  List: ComponentType<{
    theme: Theme;
    content: readonly ContentSummaryApiDomain[];
    onLoadMoreData: () => Promise<void>;
  }>;
}

interface ContentListingProps {
  kind: ListingKind;
  navigation: ScreenNavigation;
}

/** Lists the articles or schemes that match the user's filter. */
export function ContentListing({ kind, navigation }: ContentListingProps) {
  const { contentType, selectors, updateFilters } = kind;
  const dispatch = useAppDispatch();
  const theme = useAppSelector(getTheme);
  const text = useTexts();
  const filterCount = useAppSelector(selectors.getFilterCount);
  const { listing, reload, loadMore } = useContentListing((page) =>
    kind.fetchPage(page, selectors.getFilters(store.getState())),
  );

  function handleOpenFilter(itemId: ContentItemIDs) {
    AnalyticsLogger.logEvent(CommonAnalyticsEvent.SELECT_CONTENT, { content_type: contentType, item_id: itemId });
    const filter = (
      <FilterModal
        storeFilters={selectors.getFilters(store.getState())}
        updateFilters={(chosen) => dispatch(updateFilters(chosen))}
        forPage={contentType}
        handleApplyOnPress={reload}
      />
    );
    navigation.navigate('basicModal', titledModal(text(CommonKeys.labelFilter), kind.filterScreenName, filter));
  }

  const { Background } = ThemeSelector.getThemeStyle(theme).ViewColors.Page.Primary;
  const page = [styles.page, { backgroundColor: Background }];
  if (!listing) return <View style={page} />;
  const { items, totalContent } = listing;
  if (items.length === 0) {
    return (
      <ErrorPageDisplay
        theme={theme}
        testID={kind.noResultTestID}
        imageSource={artworkNotFound}
        imageResizeMode="center"
        title={inEnglish(kind.noResultTitle)}
        description={inEnglish(CommonKeys.filterTryWidening)}
        actionButton={{
          title: inEnglish(CommonKeys.buttonEditFilter2),
          testID: 'no-result-edit-filter',
          onPress: () => handleOpenFilter(ContentItemIDs.EDIT_FILTER_BUTTON_NO_RESULTS),
        }}
      />
    );
  }
  const results =
    totalContent === 1
      ? text(CommonKeys.labelResult, { numResult: totalContent })
      : text(CommonKeys.labelResults, { numResults: totalContent });
  return (
    <View style={page}>
      <FilterHeader
        theme={theme}
        editFilterOnPress={() => handleOpenFilter(ContentItemIDs.EDIT_FILTER_BUTTON)}
        appliedFilters={filterCount}
        testID={`${contentType}-filter`}
      >
        <Text.H5 theme={theme} testID="results-label">
          {filterCount > 0 ? results : inEnglish(CommonKeys.labelAllResults)}
        </Text.H5>
      </FilterHeader>
      <kind.List theme={theme} content={items} onLoadMoreData={loadMore} />
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, overflow: 'hidden' },
});
