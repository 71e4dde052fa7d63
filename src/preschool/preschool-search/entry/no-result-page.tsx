/*
 * Tells the user that a search found nothing, and lets the shared error content know whether a
 * filter is applied.
 */
import { useAppSelector } from '@/base/hooks';
import { getTheme } from '@/base/profile-state';
import type { RouteScreenProps } from '@/base/route-params';
import { NoPlacesFound } from '@/error-pages/no-result-error-content';
import { isFilterAppliedSelector } from '../search-slice';

export function NoResultPage({ navigation }: RouteScreenProps<'psNoResultPage'>) {
  const theme = useAppSelector(getTheme);
  const isFilterApplied = useAppSelector(isFilterAppliedSelector);
  // Serves both buttons, so each leads to the previous page in the navigation history.
  const goBack = () => navigation.goBack();
  return <NoPlacesFound theme={theme} isFilterApplied={isFilterApplied} editFilter={goBack} backToSearch={goBack} />;
}
