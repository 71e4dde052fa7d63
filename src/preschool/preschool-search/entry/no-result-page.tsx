import { useAppSelector } from '@/base/hooks';
import { getTheme } from '@/base/profile-state';
import type { RouteScreenProps } from '@/base/route-params';
import { isFilterAppliedSelector } from '../search-slice';
import { NoResultErrorContent } from './no-result-error-content';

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
