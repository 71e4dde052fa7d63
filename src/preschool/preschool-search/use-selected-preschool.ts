import { useAppDispatch, useAppSelector } from '@/base/hooks';
import { useOwnSelection } from '@/navigation/helpers/use-own-selection';
import {
  getSelectedPreschool,
  type SelectedPreschoolState,
  setSelectedPreshoolDetails,
} from './selected-preschool-slice';

/** Returns the selected centre. The page shows it again after a look at another one. */
export function useSelectedPreschool(): SelectedPreschoolState {
  const dispatch = useAppDispatch();
  const selected = useAppSelector(getSelectedPreschool);
  useOwnSelection(getSelectedPreschool, ({ distanceInKm, details }) => {
    if (details && details !== selected.details) dispatch(setSelectedPreshoolDetails(distanceInKm, details));
  });
  return selected;
}
