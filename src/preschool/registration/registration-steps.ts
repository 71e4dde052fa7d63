import { useEffect, useEffectEvent } from 'react';
import { useAppSelector } from '@/base/hooks';
import type { ScreenNavigation } from '@/base/route-params';
import { store } from '@/base/store';
import { usePageInstead } from '@/navigation/helpers/use-page-instead';
import { interestRegistrationSelectors } from './interest-registration-slice';
import type { RegistrationChild } from './registration-records';

// Shared by the steps of the registration. The texts exist in English only.

export const REGISTRATION_TITLE = 'Indication of Interest';

/** Props for the `PageContainer` of each step. */
export const registrationStep = { hasMasthead: true, header: REGISTRATION_TITLE, totalSteps: 5 } as const;

export const dateOfBirthFormat = 'd MMM yyyy';

export const START_PAGE = 'psStartIndicationOfInterestPage';

/** The child that is being registered. Without one, as after a deep link, the registration's first page opens. */
export function useSelectedChild(navigation: ScreenNavigation): RegistrationChild | undefined {
  const child = useAppSelector(interestRegistrationSelectors.getSelectedChild);
  usePageInstead(navigation, !child, START_PAGE);
  return child;
}

/**
 * Stores the input of a step when its form closes, for a user who goes back a step and returns. A form in a modal of the
 * review page drops its input instead, and so does a form whose registration has been reset meanwhile.
 */
export function useKeptInput(isOnReviewPage: boolean, storeInput: () => void): void {
  const child = useAppSelector(interestRegistrationSelectors.getSelectedChild);
  const keep = useEffectEvent(() => {
    const isCurrent = interestRegistrationSelectors.getSelectedChild(store.getState()) === child;
    if (isCurrent && !isOnReviewPage) storeInput();
  });
  useEffect(() => () => keep(), []);
}
