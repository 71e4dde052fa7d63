import { GeneralContentType } from '@contracts/analytics/vocabulary';
import type { ContentSummaryApiDomain } from '@contracts/content/content-summaries';
import type { QELLanguage } from '@contracts/core';
import { type ComponentProps, useCallback } from 'react';
import type { ListRenderItemInfo } from 'react-native';
import { withComponentTracker } from '@/analytics/with-component-tracker';
import { withPageTracker } from '@/analytics/with-page-tracker';
import { useAppSelector } from '@/base/hooks';
import { getLanguage } from '@/base/profile-state';
import type { RouteScreenProps } from '@/base/route-params';
import { store } from '@/base/store';
import type { Theme } from '@/design-system';
import { GovSchemesKeys } from '@/i18n/translation-keys';
import { mapFamiliesFiltersToTargetAudiences } from './age-group-filter';
import { ContentCard } from './content-card';
import { ContentList } from './content-list';
import { ContentListing, type ListingKind } from './content-listing';
import { isSeniorSelector } from './Events/events-slice';
import { GovSchemesSelector, updateFilters } from './gov-schemes-slice';
import { getGovernmentSchemes } from './listing-client';
import { PAGE_SIZE } from './use-content-listing';

interface CardSchemeProps {
  scheme: { item: ContentSummaryApiDomain; index: number };
  /** Adds a button. Then only the button is clickable, not the whole card. */
  showButton?: boolean;
  theme?: Theme;
}

export const CardScheme = ({ scheme: { item, index }, ...card }: CardSchemeProps) => (
  <ContentCard {...card} content={item} index={index} testID={`card-gov-schemes-${index}`} />
);

export const TrackedCardScheme = withComponentTracker()(CardScheme);

interface GovernmentSchemesComponentProps {
  theme?: Theme;
  content: readonly ContentSummaryApiDomain[];
  /** Has no effect: the cards follow the profile's language by themselves. */
  languageCode?: QELLanguage;
  handleLoadMore: () => unknown;
  forceShowLoadingIndicator?: boolean;
  /** Seniors get a button, which is easier to recognise than a clickable card. */
  isSenior: boolean;
}

export function GovernmentSchemesComponent(props: GovernmentSchemesComponentProps) {
  const { theme, content, handleLoadMore, forceShowLoadingIndicator, isSenior } = props;
  const renderSchemeCard = useCallback(
    (scheme: ListRenderItemInfo<ContentSummaryApiDomain>) => (
      <TrackedCardScheme
        scheme={scheme}
        showButton={isSenior}
        theme={theme}
        trackerConfig={{
          isTracking: true,
          analyticsParams: { itemId: scheme.item.id, contentType: GeneralContentType.GOVSCHEMES },
        }}
      />
    ),
    [theme, isSenior],
  );
  return (
    <ContentList
      content={content}
      renderCard={renderSchemeCard}
      onLoadMoreData={handleLoadMore}
      forceShowLoadingIndicator={forceShowLoadingIndicator}
      testID="govschemes-list"
    />
  );
}

function SchemeList({ onLoadMoreData, ...list }: ComponentProps<ListingKind['List']>) {
  return (
    <GovernmentSchemesComponent {...list} handleLoadMore={onLoadMoreData} isSenior={useAppSelector(isSeniorSelector)} />
  );
}

const fetchGovSchemes: ListingKind['fetchPage'] = (page, { demographic, categories }) =>
  getGovernmentSchemes(
    page,
    PAGE_SIZE,
    mapFamiliesFiltersToTargetAudiences(demographic),
    getLanguage(store.getState()),
    [...categories],
  );

const schemes: ListingKind = {
  contentType: GeneralContentType.GOVSCHEMES,
  filterScreenName: 'govSchemesFiltersModal',
  noResultTitle: GovSchemesKeys.labelNoSchemesFound,
  noResultTestID: 'gov-schemes-list-no-result',
  selectors: GovSchemesSelector,
  updateFilters,
  fetchPage: fetchGovSchemes,
  List: SchemeList,
};

export const GovernmentSchemes = withPageTracker()(({ navigation }: RouteScreenProps<'governmentSchemes'>) => (
  <ContentListing kind={schemes} navigation={navigation} />
));
