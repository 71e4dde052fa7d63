import { useEffect, useEffectEvent } from 'react';
import { useAppSelector } from '@/base/hooks';
import type { ScreenNavigation } from '@/base/route-params';
import { interestRegistrationSelectors } from './interest-registration-slice';
import type { RegistrationChild } from './registration-records';

// What the pages of the registration share. They exist in English only.

export const REGISTRATION_TITLE = 'Indication of Interest';

/** Given to the frame of each step. */
export const registrationStep = { hasMasthead: true, header: REGISTRATION_TITLE, totalSteps: 5 } as const;

export const dateOfBirthFormat = 'd MMM yyyy';

/**
 * The child that is being registered. A link opens every page, also one that needs the choice of a child: the start page
 * takes its place then. A child that goes later has gone with its user, and the page goes with them.
 */
export function useSelectedChild(navigation: ScreenNavigation): RegistrationChild | undefined {
  const child = useAppSelector(interestRegistrationSelectors.getSelectedChild);
  const leave = useEffectEvent(() => {
    if (!child) navigation.replace('psStartIndicationOfInterestPage');
  });
  useEffect(() => leave(), []);
  return child;
}
