import {
  GetCentresEligibility,
  type GetCentresEligibilityRequestApiDomain,
  GetPreviousRegisteredCentres,
  RegisterInterest,
  type RegisterInterestRequestApiDomain,
} from '@contracts/preschool/registration';
import { userAuthManager } from '@/profile/person-data/user-auth-manager';
import { callOperation } from '@/shared/requests/call-operation';
import type { Token } from '@/shared/storage/token-storage';
import type { RegistrationChild } from './registration-records';

export const RegisterInterestApiClient = {
  /** The youngest child comes first. */
  async getChildren(token: Token): Promise<RegistrationChild[]> {
    const children = await userAuthManager.getChildren(token);
    return children.map(({ birthCertNo, name, dob }) => ({ birthCertNo, name, dob }));
  },

  async getCentresEligibility(token: Token, body: GetCentresEligibilityRequestApiDomain) {
    const { transformResponseApiDtoToDomain: convert } = GetCentresEligibility.Transformers;
    const { centres } = await callOperation(GetCentresEligibility, { token, body, convert });
    return centres;
  },

  getPreviousRegisteredCentres(token: Token, childId: string) {
    const { transformResponseApiDtoToDomain: convert } = GetPreviousRegisteredCentres.Transformers;
    return callOperation(GetPreviousRegisteredCentres, { token, body: { childId }, allowParallel: true, convert });
  },

  async registerInterest(token: Token, body: RegisterInterestRequestApiDomain): Promise<void> {
    await callOperation(RegisterInterest, { token, body });
  },
};
