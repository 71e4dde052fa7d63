import { useAppDispatch } from '@/base/hooks';
import { useOwnSelection } from '@/navigation/helpers/use-own-selection';
import {
  getSelectedPreschool,
  type SelectedPreschoolState,
  setSelectedPreshoolDetails,
} from './selected-preschool-slice';

/** Returns the selected centre. The page keeps it during a look at another one. */
export function useSelectedPreschool(): SelectedPreschoolState {
  const dispatch = useAppDispatch();
  return useOwnSelection(getSelectedPreschool, ({ distanceInKm, details }) => {
    if (details) dispatch(setSelectedPreshoolDetails(distanceInKm, details));
  });
}
