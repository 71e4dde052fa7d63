import { attempt } from '@/base/attempt';
import { useAppDispatch, useAppSelector } from '@/base/hooks';
import { getLanguage } from '@/base/profile-state';
import { benefitsActions } from '../benefits-actions';
import { benefitsSelectors } from '../benefits-selectors';

/** For benefit pages that don't load anything when they open. Tells how the last load went for their benefit. */
export function useOverview(benefit: { error?: boolean } | null) {
  const dispatch = useAppDispatch();
  const language = useAppSelector(getLanguage);
  const { isLoaded, error } = useAppSelector(benefitsSelectors.getBenefitsViewModel);
  const hasFailed = benefit ? Boolean(benefit.error) : error;
  return {
    /** Also true if the backend has answered that the user doesn't have the benefit. */
    isAnswered: !hasFailed && (benefit !== null || isLoaded),
    hasFailed,
    reload: () =>
      attempt('Loading the benefits', () => dispatch(benefitsActions.getBenefitsDetailsRequest(language, true))),
  };
}
