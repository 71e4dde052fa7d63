import type { QELLanguage } from '@contracts/core';
import { AsyncAuth } from '@/auth/async-auth';
import { AuthLevel } from '@/auth/auth-level';
import { authenticator } from '@/auth/authenticator';
import { AsyncActionErrorType, isErrorOfType, isNotAuthenticatedError } from '@/base/async-errors';
import { getLocalDateNow } from '@/base/dates/date-helpers';
import { logger } from '@/base/logger';
import type { AppThunk } from '@/base/store';
import { reasonOf } from '@/base/unknown-values';
import { benefitsActions } from '@/benefits/benefits-actions';
import { BenefitsApiClient, BenefitsServices } from '@/benefits/benefits-client';
import { statementOfBenefitsActions } from '@/benefits/benefits-slice';
import { digitalServicesActions } from '@/digital-service/digital-services-slice';
import { userProfileSelectors } from '@/profile/user-profile-slice';
import { RetryCondition } from '@/shared/requests/async-action';
import { isHomeInView } from './home-in-view';

// What several sections of the home page show is fetched here, once for all of them.

/**
 * Nearly all of the page is about the user, so who comes back after their session has ended logs in there. Only the benefits
 * lead to it, not every section, and not over a page that the user has moved on to.
 */
async function offerLogin(): Promise<void> {
  if (!isHomeInView()) return;
  if (authenticator.currentAuthLevel === AuthLevel.L2) await authenticator.sessionTimeout();
  // Of a login that can't be completed the user has heard.
  await authenticator.authenticate().catch((error: unknown) => logger.warn(`Nobody has logged in: ${reasonOf(error)}`));
}

/** A newer load has taken this one's place, or another user: whatever is to be stored is not this load's to store. */
const isReplaced = (error: unknown) => isErrorOfType(error, AsyncActionErrorType.REQUEST_CANCELLED);

/** Pages that load the benefits use the same identifier: the later load counts. */
const BENEFITS_REQUEST = 'getBenefits';

export const loadBenefits =
  (languageCode: QELLanguage): AppThunk<Promise<void>> =>
  async (dispatch) => {
    try {
      const benefits = await AsyncAuth.create((token) =>
        BenefitsApiClient.getBenefits(token, languageCode, [], BENEFITS_REQUEST),
      ).executeInBackground();
      if (benefits) dispatch(benefitsActions.updateBenefitsAndHistory(benefits));
    } catch (error) {
      if (isReplaced(error)) return;
      logger.warn(`The benefits were not loaded: ${reasonOf(error)}`);
      await dispatch(benefitsActions.fullLoadFailed());
      if (isNotAuthenticatedError(error)) void offerLogin();
    }
  };

/** After a press on "Try again". What there was before a failure stays. */
export const reloadBenefits =
  (languageCode: QELLanguage): AppThunk<Promise<void>> =>
  async (dispatch) => {
    dispatch(benefitsActions.setIsLoaded(false));
    try {
      dispatch(
        benefitsActions.updateBenefitsAndHistory(await BenefitsServices.getBenefits(languageCode, false, [], false)),
      );
    } catch (error) {
      if (!isReplaced(error)) dispatch(benefitsActions.setIsLoaded(true));
    }
  };

type Statement = Awaited<ReturnType<typeof BenefitsServices.getStatementOfBenefits>>;

const storeStatement =
  (load: () => Promise<Statement | null>): AppThunk<Promise<void>> =>
  async (dispatch) => {
    const { setIsLoaded, setHasError, updateStatementOfBenefits } = statementOfBenefitsActions;
    dispatch(setIsLoaded(false));
    try {
      const statement = await load();
      if (!statement) return;
      dispatch(updateStatementOfBenefits(statement.benefitsTotalAmount, statement.benefitsYear));
    } catch (error) {
      if (isReplaced(error)) return;
      dispatch(setHasError());
    }
    dispatch(setIsLoaded(true));
  };

/** Of this year. Without a connection the user is offered to try again. */
const loadStatementOfBenefits = () =>
  storeStatement(() =>
    AsyncAuth.create((token) => BenefitsApiClient.getStatementOfBenefits(token, getLocalDateNow().year()))
      .options({ retry: RetryCondition.ON_CONNECTIVITY_ERRORS })
      .execute((error) => Promise.reject(error)),
  );

export const reloadStatementOfBenefits = () => storeStatement(() => BenefitsServices.getStatementOfBenefits());

/** What sections read from the store. None of these waits for another; the result for what the user sees first. */
export const loadSharedContent = (): AppThunk<Promise<unknown>> => (dispatch, getState) => {
  const { getLanguage, getAgeGroup } = userProfileSelectors;
  const benefits = dispatch(loadBenefits(getLanguage(getState())));
  void dispatch(digitalServicesActions.fetchAndSetDigitalServicesContent(getAgeGroup(getState())));
  void dispatch(digitalServicesActions.fetchAndSetRecentAccesses({ offersLogin: false }));
  return Promise.all([benefits, dispatch(loadStatementOfBenefits())]);
};
