import type { Coordinate } from '@contracts/preschool/coordinate';
import { useAppDispatch, useAppSelector } from '@/base/hooks';
import type { ScreenNavigation } from '@/base/route-params';
import { AddressTabContent } from '@/shared/location/address-tab-content';
import { searchPreschoolRequest } from '../search-loading';
import { filterSelector, radiusSelector, sortOptionSelector } from '../search-slice';
import { useSearchInput } from './use-search-input';

export function SearchByAddressTab({ navigation }: { navigation: ScreenNavigation }) {
  const dispatch = useAppDispatch();
  const searchInput = useSearchInput();
  const filter = useAppSelector(filterSelector);
  const radius = useAppSelector(radiusSelector);
  const sortOption = useAppSelector(sortOptionSelector);

  const search = (coordinates: Coordinate, isSearchByCurrentLocation: boolean) =>
    dispatch(
      searchPreschoolRequest(coordinates, filter, radius, sortOption, true, 1, true, ({ preschoolList }, isWanted) => {
        if (!isWanted) return;
        if (preschoolList.length === 0) navigation.navigate('psNoResultPage');
        else navigation.navigate('psResultPage', { coordinates, isSearchByCurrentLocation });
      }),
    );

  return <AddressTabContent {...searchInput} onSelect={(...choice) => void search(...choice)} />;
}
