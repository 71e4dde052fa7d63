import { GetEServiceRecentAccess, SaveEServiceRecentAccess } from '@contracts/content/recent-accesses';
import {
  ClearEServiceRecentSearch,
  GetEServiceRecentSearch,
  SaveEServiceRecentSearch,
} from '@contracts/content/recent-searches';
import { AsyncAuth } from '@/auth/async-auth';
import { Logger } from '@/base/logger';
import { callOperation } from '@/shared/requests/call-operation';
import type { Token } from '@/shared/storage/token-storage';

// These lists load and save in the background. So their failures open no alerts and no error pages.
const quietly = <T>(request: (token: Token) => Promise<T>) =>
  AsyncAuth.create(request).options({ useErrorDelegate: false });

const withoutLogin = (error: unknown) => Promise.reject(error);

/** Loads the services that the user has opened, the latest first. */
export function getServiceRecentAccesses({ offersLogin = true } = {}) {
  const load = quietly((token) =>
    callOperation(GetEServiceRecentAccess, {
      token,
      convert: GetEServiceRecentAccess.Transformers.transformQueryEServiceRecentAccessResponseApiDtoToDomain,
    }),
  );
  return offersLogin ? load.execute() : load.execute(withoutLogin);
}

/** Never throws. */
export async function saveServiceRecentAccess(uuid: string): Promise<void> {
  try {
    await quietly((token) => callOperation(SaveEServiceRecentAccess, { token, body: { uuid } })).execute(withoutLogin);
  } catch (error) {
    Logger.debug("Error trying to save user's recent access", error);
  }
}

/** Loads the services that the user has opened from the search. */
export const getServiceRecentSearches = () =>
  quietly((token) =>
    callOperation(GetEServiceRecentSearch, {
      token,
      convertData: GetEServiceRecentSearch.Transformers.transformQueryEServiceRecentSearchResponseDataApiDtoToDomain,
    }),
  ).execute(withoutLogin);

export async function saveServiceRecentSearch(body: { uuid: string }): Promise<void> {
  await quietly((token) => callOperation(SaveEServiceRecentSearch, { token, body })).execute(withoutLogin);
}

export const clearServiceRecentSearch = () =>
  AsyncAuth.create((token) => callOperation(ClearEServiceRecentSearch, { token }))
    .options({ showLoadingModal: true })
    .useCommonErrorHandler()
    .execute();
