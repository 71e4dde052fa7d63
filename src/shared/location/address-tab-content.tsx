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

/** The map service answers with a status of 400 to 499 if it can't interpret the text. */
const isRefusal = (error: unknown) => isHttpError(error) && Math.floor((error.httpCode ?? 0) / 100) === 4;

/** Search around an address, or around the user's position. */
export const AddressTabContent = ({ onSelect, ...props }: AddressTabContentProps) => (
  <TabContent
    {...props}
    searchbarPlaceholder="Street name, Postal code"
    fetchSuggestions={fetchAddressSuggestions}
    isNothingFound={isRefusal}
    suggestionSelectedHandler={(coordinates) => onSelect(coordinates, false)}
    onCurrentLocation={onSelect}
  />
);
