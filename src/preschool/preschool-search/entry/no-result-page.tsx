import { useAppSelector } from '@/base/hooks';
import { getTheme } from '@/base/profile-state';
import type { RouteScreenProps } from '@/base/route-params';
import { NoResultErrorContent } from '@/error-pages/no-result-error-content';
import { isFilterAppliedSelector } from '../search-slice';

export function NoResultPage({ navigation }: RouteScreenProps<'psNoResultPage'>) {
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
