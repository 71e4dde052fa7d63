import { useState } from 'react';
import { attempt } from '@/base/attempt';
import { useAppDispatch } from '@/base/hooks';
import { Logger } from '@/base/logger';
import { digitalServicesActions } from '../../digital-services-slice';
import { saveServiceRecentSearch } from '../../recent-services-client';
import { digitalServiceRouter } from './service-router';

/** Opens the service that the user has chosen, and saves it as a recent one. */
export function useServiceChoice() {
  const dispatch = useAppDispatch();
  const [isChoosing, setChoosing] = useState(false);

  async function choose({ contentId, uuid }: { contentId: string; uuid: string }) {
    setChoosing(true);
    void dispatch(digitalServicesActions.saveAndFetchRecentAccess(uuid));
    saveServiceRecentSearch({ uuid }).catch((error) => Logger.debug('The recent search was not saved', error));
    await attempt('Opening a service', () => digitalServiceRouter(contentId));
    setChoosing(false);
  }
  return { isChoosing, choose };
}
