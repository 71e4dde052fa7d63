import { isHttpError } from '@/base/async-errors';
import type { Coordinates } from '../device/position';
import { fetchAddressSuggestions } from './address-suggestions';
import { TabContent, type TabContentProps } from './tab-content';

type AddressTabContentProps = Pick<
  TabContentProps<Coordinates>,
  'theme' | 'searchInput' | 'updateSearchInput' | 'isUserTyping' | 'setUserTyping' | 'loadsAgainOnRetry'
> & {
  onSelect: (coordinates: Coordinates, isSearchByCurrentLocation: boolean) => void;
};

/** The map service refuses texts that it can't make anything of. */
const isRefusal = (error: unknown) => isHttpError(error) && Math.floor((error.httpCode ?? 0) / 100) === 4;

/** The search around an address, or around where the user is. */
export const AddressTabContent = ({ onSelect, ...props }: AddressTabContentProps) => (
  <TabContent
    {...props}
    searchbarPlaceholder="Street name, Postal code"
    fetchSuggestions={fetchAddressSuggestions}
    isNothingFound={isRefusal}
    suggestionSelectedHandler={(coordinates) => onSelect(coordinates, false)}
    onCurrentLocation={(position) => onSelect(position, true)}
  />
);
