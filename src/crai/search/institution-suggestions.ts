/*
 * Fetches one page of institutions by name and turns it into the suggestions that the search tab
 * lists.
 */
import type { CraiPrefilters } from '@contracts/crai/crai-records';
import { AsyncAuth } from '@/auth/async-auth';
import type { Suggestions } from '@/shared/location/use-suggestions';
import { RetryCondition } from '@/shared/requests/async-action';
import { formatAddress } from '../crai-display';
import { CraiSearchApiClient } from '../crai-search-client';

/**
 * Comes back with the suggestion that the user selects. The code is enough to search for that
 * institution.
 */
export interface SelectedInstitution {
  institutionCode: string;
}

/** Loads institutions whose names match the text: the page after `lastPage`. */
export async function fetchInstitutionSuggestions(
  text: string,
  lastPage: number,
  prefilter: CraiPrefilters,
): Promise<Suggestions<SelectedInstitution> | null> {
  // Pages count from 1, so a `lastPage` of 0 asks for the first one.
  const page = lastPage + 1;
  const answer = await AsyncAuth.create((token) =>
    CraiSearchApiClient.retrieveApprovedInstitutionsByName(token, page, text, prefilter),
  )
    .options({ retry: RetryCondition.NONE })
    .execute();
  // Without an answer the result is `null`, not an empty list, so the caller can tell the two
  // apart. The line break puts the address below the name.
  return (
    answer && {
      totalRecords: answer.metadata?.totalResultSize,
      items: answer.craiSuggestionList.map(({ institutionCode, institutionName, institutionAddress }) => ({
        text: `${institutionName}\n${formatAddress(institutionAddress ?? '')}`,
        dataToPassBack: { institutionCode },
      })),
      lastPage: page,
    }
  );
}
