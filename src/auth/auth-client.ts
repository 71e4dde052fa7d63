import type { CheckTokenV3ResponseDataApiDomain } from '@contracts/auth/check-token';
import type { ResumeConsentResponse } from '@contracts/login/resume-consent';
import { ResumeConsentFull, type ResumeConsentFullResponse } from '@contracts/login/resume-consent-full';
import { featureConfig } from '@/config/feature-config';
import { apiClient } from '@/shared/requests/api-client';
import type { QELResponseBody } from '@/shared/requests/api-response';
import type { Token } from '@/shared/storage/token-storage';

/** An absent id is left out of the query. */
const sessionQuery = (auventSessionId?: string | null) => (auventSessionId ? { auventSessionId } : {});

export const getAuthLevel = (token: Token): Promise<CheckTokenV3ResponseDataApiDomain> =>
  apiClient.getWithAuthHeaders('auth-forwarder/api/auth-user/check-token/v3', token);

/** Ends a login with basic consent. `authCode` is what the identity service's callback brought. */
export async function resumeConsent(authCode: string | undefined, deviceId: string): Promise<ResumeConsentResponse> {
  const body = { authCode, deviceId };
  const options = { logErrorStack: true };
  const response = await apiClient.post<QELResponseBody<ResumeConsentResponse>>(
    'login/api/v1/resume-consent',
    body,
    undefined,
    undefined,
    options,
  );
  return response.getData();
}

/** Ends a login with full consent: the answer brings the user's person data. */
export async function resumeConsentFull(
  authCode: string | undefined,
  state: string | undefined,
  deviceId: string,
): Promise<ResumeConsentFullResponse> {
  const body = { authCode, state, deviceId };
  const options = { logErrorStack: true };
  const response = await apiClient.post('login/api/v1/resume-consent-full', body, undefined, undefined, options);
  const { transformResumeConsentFullResponseApiDtoToDomain: toDomain } = ResumeConsentFull.Transformers;
  return toDomain({ data: response.getData() }).data;
}

export const logout = (token: Token, auventSessionId?: string | null): Promise<unknown> =>
  apiClient.getWithAuthHeaders('auth-forwarder/api/v1/logout', token, sessionQuery(auventSessionId));

/** The answer's cookie carries the new token, too. */
export const getRefreshedToken = (token: Token, auventSessionId?: string | null): Promise<string | undefined> =>
  apiClient.postWithAuthHeaders(
    'auth-forwarder/api/v1/refresh-token',
    token,
    {},
    featureConfig.redirectAuventLogout ? sessionQuery(auventSessionId) : {},
  );

export const endAuventSession = (token: Token | null, auventSessionId: string): Promise<unknown> =>
  apiClient.postWithAuthHeaders('auth-forwarder/api/v1/session-timeout', token, { auventSessionId });
