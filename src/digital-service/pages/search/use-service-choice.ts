import { useEffect, useState } from 'react';
import { attempt } from '@/base/attempt';
import { useAppDispatch } from '@/base/hooks';
import type { ScreenNavigation } from '@/base/route-params';
import { redirectedLoads } from '@/shared/loads/redirected-loads';
import { digitalServicesActions } from '../../digital-services-slice';
import { saveServiceRecentSearch } from '../../recent-services-client';
import { digitalServiceRouter } from './service-router';

/** Opens the service that the user has chosen, and remembers it. */
export function useServiceChoice(navigation: ScreenNavigation) {
  const dispatch = useAppDispatch();
  const [isChoosing, setChoosing] = useState(false);
  const [lookUps] = useState(redirectedLoads);
  useEffect(() => lookUps.drop, [lookUps]);

  function choose({ contentId, uuid }: { contentId: string; uuid: string }) {
    setChoosing(true);
    void dispatch(digitalServicesActions.saveAndFetchRecentAccess(uuid));
    void saveServiceRecentSearch(uuid);
    void lookUps.first({
      showLoadingModal: false,
      load: () => digitalServiceRouter(contentId),
      store: (open) => {
        // The user may have gone on to another page.
        if (navigation.isFocused()) void attempt('Opening a service', open);
      },
      onRetry: () => setChoosing(true),
      onSuccess: () => setChoosing(false),
      onFailure: () => setChoosing(false),
    });
  }
  return { isChoosing, choose };
}
