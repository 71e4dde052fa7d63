import { GeneralContentType } from '@contracts/analytics/vocabulary';
import { withPageTracker } from '@/analytics/with-page-tracker';
import { useAppSelector } from '@/base/hooks';
import { getLanguage } from '@/base/profile-state';
import type { RouteScreenProps } from '@/base/route-params';
import { store } from '@/base/store';
import { GovSchemesKeys } from '@/i18n/translation-keys';
import { mapFamiliesFiltersToTargetAudiences } from './age-group-filter';
import { TrackedContentCard } from './content-card';
import { ContentListing, type ListingKind } from './content-listing';
import { isSeniorSelector } from './Events/events-slice';
import { GovSchemesSelector, updateFilters } from './gov-schemes-slice';
import { getGovernmentSchemes } from './listing-client';
import { PAGE_SIZE } from './use-content-listing';

type CardSchemeProps = Pick<Parameters<typeof TrackedContentCard>[0], 'content' | 'index'>;

/** Seniors get a button, which is easier to recognise than a clickable card. */
const CardScheme = (props: CardSchemeProps) => (
  <TrackedContentCard
    {...props}
    showButton={useAppSelector(isSeniorSelector)}
    testID={`card-gov-schemes-${props.index}`}
  />
);

const schemes: ListingKind = {
  contentType: GeneralContentType.GOVSCHEMES,
  filterScreenName: 'govSchemesFiltersModal',
  noResultTitle: GovSchemesKeys.labelNoSchemesFound,
  noResultTestID: 'gov-schemes-list-no-result',
  selectors: GovSchemesSelector,
  updateFilters,
  fetchPage: (page, { demographic, categories }) =>
    getGovernmentSchemes(
      page,
      PAGE_SIZE,
      mapFamiliesFiltersToTargetAudiences(demographic),
      getLanguage(store.getState()),
      [...categories],
    ),
  renderCard: ({ item, index }) => <CardScheme content={item} index={index} />,
};

export const GovernmentSchemes = withPageTracker()(({ navigation }: RouteScreenProps<'governmentSchemes'>) => (
  <ContentListing kind={schemes} navigation={navigation} />
));
