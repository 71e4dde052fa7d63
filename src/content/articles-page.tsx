import { GeneralContentType } from '@contracts/analytics/vocabulary';
import { withPageTracker } from '@/analytics/with-page-tracker';
import type { RouteScreenProps } from '@/base/route-params';
import { ArticlesKeys } from '@/i18n/translation-keys';
import { mapFamiliesFiltersToTargetAudiences } from './age-group-filter';
import { ArticlesSelector, updateFilters } from './articles-slice';
import { TrackedContentCard } from './content-card';
import { ContentListing, type ListingKind } from './content-listing';
import { getArticles } from './listing-client';
import { PAGE_SIZE } from './use-content-listing';

const articles: ListingKind = {
  contentType: GeneralContentType.ARTICLES,
  filterScreenName: 'articlesFiltersModal',
  noResultTitle: ArticlesKeys.labelNoArticlesFound,
  noResultTestID: 'articles-list-no-result',
  selectors: ArticlesSelector,
  updateFilters,
  fetchPage: (page, { demographic, categories }) =>
    getArticles(page, PAGE_SIZE, mapFamiliesFiltersToTargetAudiences(demographic), [...categories]),
  renderCard: ({ item, index }) => (
    <TrackedContentCard content={item} index={index} testID={`card-articles-${index}`} />
  ),
};

export const ContentArticlesPage = withPageTracker()(({ navigation }: RouteScreenProps<'articles'>) => (
  <ContentListing kind={articles} navigation={navigation} />
));
