import { useAppSelector } from '@/base/hooks';
import { getTheme } from '@/base/profile-state';
import type { RouteScreenProps } from '@/base/route-params';
import { NoResultErrorContent } from '@/error-pages/no-result-error-content';
import { isFilterAppliedSelector } from '../crai-search-slice';

/** There is no institution around the searched place. */
export function CraiNoResultsPage({ navigation }: RouteScreenProps<'craiNoResultsPage'>) {
  const theme = useAppSelector(getTheme);
  const isFilterApplied = useAppSelector(isFilterAppliedSelector);
  return (
    <NoResultErrorContent
      theme={theme}
      onPress={() => navigation.goBack()}
      callToActionTitle={isFilterApplied ? 'Edit filter' : 'Back to search'}
    />
  );
}
