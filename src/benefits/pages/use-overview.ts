import { attempt } from '@/base/attempt';
import { useAppDispatch, useAppSelector } from '@/base/hooks';
import { getLanguage } from '@/base/profile-state';
import { benefitsActions } from '../benefits-actions';
import { benefitsSelectors } from '../benefits-selectors';

/** For pages that load nothing when they open: what the last load of all benefits has told of theirs. */
export function useOverview(benefit: { error?: boolean } | null) {
  const dispatch = useAppDispatch();
  const language = useAppSelector(getLanguage);
  const { isLoaded, error } = useAppSelector(benefitsSelectors.getBenefitsViewModel);
  const hasFailed = benefit ? Boolean(benefit.error) : error;
  return {
    /** Without a benefit, too: then the user has none. */
    isAnswered: !hasFailed && (benefit !== null || isLoaded),
    hasFailed,
    reload: () =>
      attempt('Loading the benefits', () => dispatch(benefitsActions.getBenefitsDetailsRequest(language, true))),
  };
}
