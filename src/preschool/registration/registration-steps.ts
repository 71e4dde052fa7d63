import { useAppSelector } from '@/base/hooks';
import type { ScreenNavigation } from '@/base/route-params';
import { usePageInstead } from '@/navigation/helpers/use-page-instead';
import { interestRegistrationSelectors } from './interest-registration-slice';
import type { RegistrationChild } from './registration-records';

// What the steps of the registration share. They exist in English only.

export const REGISTRATION_TITLE = 'Indication of Interest';

/** Given to the frame of each step. */
export const registrationStep = { hasMasthead: true, header: REGISTRATION_TITLE, totalSteps: 5 } as const;

export const dateOfBirthFormat = 'd MMM yyyy';

export const START_PAGE = 'psStartIndicationOfInterestPage';

/** The child that is being registered. Who opens a page by a link, without one, begins at the start. */
export function useSelectedChild(navigation: ScreenNavigation): RegistrationChild | undefined {
  const child = useAppSelector(interestRegistrationSelectors.getSelectedChild);
  usePageInstead(navigation, !child, START_PAGE);
  return child;
}
