/*
 * Tells the user that a search found nothing, and lets the message depend on whether a filter is
 * applied. The search page pushes this page on top of itself, so editing the filter and searching
 * again both just go back.
 */
import { useAppSelector } from '@/base/hooks';
import { getTheme } from '@/base/profile-state';
import type { RouteScreenProps } from '@/base/route-params';
import { NoPlacesFound } from '@/error-pages/no-result-error-content';
import { isFilterAppliedSelector } from '../crai-search-slice';

/** Shown when there is no institution around the searched place. */
export function CraiNoResultsPage({ navigation }: RouteScreenProps<'craiNoResultsPage'>) {
  const theme = useAppSelector(getTheme);
  const isFilterApplied = useAppSelector(isFilterAppliedSelector);
  const goBack = () => navigation.goBack();
  return <NoPlacesFound theme={theme} isFilterApplied={isFilterApplied} editFilter={goBack} backToSearch={goBack} />;
}
