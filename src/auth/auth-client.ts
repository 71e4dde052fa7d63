import { CheckToken } from '@contracts/auth/check-token';
import { RefreshToken } from '@contracts/auth/refresh-token';
import { ResumeConsent } from '@contracts/login/resume-consent';
import { ResumeConsentFull } from '@contracts/login/resume-consent-full';
import { featureConfig } from '@/config/feature-config';
import { callOperation } from '@/shared/requests/call-operation';
import type { Token } from '@/shared/storage/token-storage';

const CheckLevel = { ...CheckToken, route: CheckToken.routeV3 };
const Logout = { method: 'GET', route: 'auth-forwarder/api/v1/logout' } as const;
const EndAuventSession = { method: 'POST', route: 'auth-forwarder/api/v1/session-timeout' } as const;

const sessionQuery = (auventSessionId?: string | null) => (auventSessionId ? { auventSessionId } : {});

export const getAuthLevel = (token: Token) =>
  callOperation(CheckLevel, {
    token,
    // A level check must not cancel the one of a web page on which somebody has just logged in.
    allowParallel: true,
    convert: CheckToken.Transformers.transformCheckTokenV3ResponseApiDtoToDomain,
  });

/** Completes a login with basic consent. `authCode` comes from the identity service's callback. */
export const resumeConsent = (authCode: string | undefined, deviceId: string) =>
  callOperation(ResumeConsent, {
    body: { authCode, deviceId },
    convert: ResumeConsent.Transformers.transformResumeConsentResponseApiDtoToDomain,
    logErrorStack: true,
  });

/** Completes a login with full consent: the answer contains the user's person data. */
export const resumeConsentFull = (authCode: string | undefined, state: string | undefined, deviceId: string) =>
  callOperation(ResumeConsentFull, {
    body: { authCode, state, deviceId },
    convert: ResumeConsentFull.Transformers.transformResumeConsentFullResponseApiDtoToDomain,
    logErrorStack: true,
  });

export const logout = (token: Token, auventSessionId?: string | null): Promise<unknown> =>
  callOperation(Logout, { token, query: sessionQuery(auventSessionId) });

/** Undefined when the answer contains no token. The answer also stores the new token as a cookie. */
export async function getRefreshedToken(token: Token, auventSessionId?: string | null): Promise<string | undefined> {
  const query = featureConfig.redirectAuventLogout ? sessionQuery(auventSessionId) : {};
  const refreshed = await callOperation(RefreshToken, { token, query });
  return typeof refreshed === 'string' ? refreshed : undefined;
}

export const endAuventSession = (token: Token | null, auventSessionId?: string): Promise<unknown> =>
  callOperation(EndAuventSession, { token, body: { auventSessionId } });
