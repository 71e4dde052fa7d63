import { AsyncAuth } from '@/auth/async-auth';
import { useAppDispatch, useAppSelector } from '@/base/hooks';
import type { ScreenNavigation } from '@/base/route-params';
import { TabContent } from '@/shared/location/tab-content';
import { RetryCondition } from '@/shared/requests/async-action';
import { formatAddress } from '../display/search-display';
import { SearchApiClient } from '../search-client';
import { prefilterSelector } from '../search-slice';
import { setSelectedPreschoolDetails } from '../selected-preschool-slice';
import { useSearchInput } from './use-search-input';

export function SearchByCentreTab({ navigation }: { navigation: ScreenNavigation }) {
  const dispatch = useAppDispatch();
  const searchInput = useSearchInput();
  const prefilter = useAppSelector(prefilterSelector);

  async function fetchSuggestions(text: string, lastPage: number) {
    const page = lastPage + 1;
    const answer = await AsyncAuth.create((token) =>
      SearchApiClient.retrieveSuggestionsByName(token, page, text, prefilter),
    )
      .options({ retry: RetryCondition.NONE })
      .execute();
    return (
      answer && {
        totalRecords: answer.metadata?.totalResultSize,
        items: answer.preschoolSuggestionList.map(({ centreCode, centreName, address }) => ({
          text: `${centreName}\n${formatAddress(address)}`,
          dataToPassBack: { centreCode },
        })),
        lastPage: page,
      }
    );
  }

  const openDetails = () => navigation.push('psResultDetailsPage');
  return (
    <TabContent
      {...searchInput}
      searchbarPlaceholder="Child care centre, Kindergarten"
      fetchSuggestions={fetchSuggestions}
      suggestionSelectedHandler={({ centreCode }) =>
        void dispatch(setSelectedPreschoolDetails(centreCode, '', openDetails))
      }
    />
  );
}
