import { GeneralContentType } from '@contracts/analytics/vocabulary';
import type { ContentSummaryApiDomain } from '@contracts/content/content-summaries';
import { useCallback } from 'react';
import type { ListRenderItemInfo } from 'react-native';
import { withComponentTracker } from '@/analytics/with-component-tracker';
import { withPageTracker } from '@/analytics/with-page-tracker';
import { typeToTag } from '@/base/analytics/content-tags';
import type { RouteScreenProps } from '@/base/route-params';
import type { Theme } from '@/design-system';
import { ArticlesKeys } from '@/i18n/translation-keys';
import { mapFamiliesFiltersToTargetAudiences } from './age-group-filter';
import { ArticlesSelector, updateFilters } from './articles-slice';
import { ContentCard, type PressItem } from './content-card';
import { ContentList } from './content-list';
import { ContentListing, type ListingKind } from './content-listing';
import { getArticles } from './listing-client';
import { PAGE_SIZE } from './use-content-listing';

const TrackedCard = withComponentTracker()(ContentCard);

interface ArticlesPageComponentProps {
  theme?: Theme;
  content: readonly ContentSummaryApiDomain[];
  onLoadMoreData: () => unknown;
  forceShowLoadingIndicator?: boolean;
  /** By default, a tap opens the article. */
  handlePress?: PressItem;
}

export function ArticlesPageComponent({ theme, content, handlePress, ...list }: ArticlesPageComponentProps) {
  const renderCard = useCallback(
    ({ item, index }: ListRenderItemInfo<ContentSummaryApiDomain>) => (
      <TrackedCard
        theme={theme}
        content={item}
        index={index}
        handlePress={handlePress}
        testID={`card-articles-${index}`}
        trackerConfig={{
          isTracking: true,
          analyticsParams: { itemId: item.id, contentType: typeToTag[item.type] },
        }}
      />
    ),
    [theme, handlePress],
  );
  return <ContentList {...list} content={content} renderCard={renderCard} testID="articles-list" />;
}

const fetchArticles: ListingKind['fetchPage'] = (page, { demographic, categories }) =>
  getArticles(page, PAGE_SIZE, mapFamiliesFiltersToTargetAudiences(demographic), [...categories]);

const articles: ListingKind = {
  contentType: GeneralContentType.ARTICLES,
  filterScreenName: 'articlesFiltersModal',
  noResultTitle: ArticlesKeys.labelNoArticlesFound,
  noResultTestID: 'articles-list-no-result',
  selectors: ArticlesSelector,
  updateFilters,
  fetchPage: fetchArticles,
  List: ArticlesPageComponent,
};

export const ContentArticlesPage = withPageTracker()(({ navigation }: RouteScreenProps<'articles'>) => (
  <ContentListing kind={articles} navigation={navigation} />
));
