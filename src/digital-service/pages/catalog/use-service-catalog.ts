import type { EServiceGroupData } from '@contracts/content/eservice-groups';
import { type EnumValue, enumOf } from '@contracts/core/enumerations';
import type { QELLanguage } from '@contracts/core/language';
import { useIsFocused } from '@react-navigation/native';
import { useEffect, useEffectEvent, useState } from 'react';
import { followAppState, onAppForeground, onConnectionReturn } from '@/base/app-listeners';
import { useAppSelector } from '@/base/hooks';
import { Logger } from '@/base/logger';
import { getLanguage } from '@/base/profile-state';
import { subscribe } from '@/platform/reachability';
import { newestOnly } from '@/shared/loads/newest-only';
import { getServiceCatalog } from '../../directory-client';

const CatalogLoadState = enumOf({ INITIAL: 0, REFRESHING: 1, LOADED: 2, ERROR: 3 });
type CatalogLoadState = EnumValue<typeof CatalogLoadState>;

/**
 * Loads the groups of services in the user's language. If that has failed, tries again when the user returns to the
 * page or app, or when the connection is back.
 */
export function useServiceCatalog() {
  const language = useAppSelector(getLanguage);
  const isFocused = useIsFocused();
  const [newest] = useState(newestOnly);
  const [loadState, setLoadState] = useState<CatalogLoadState>(CatalogLoadState.INITIAL);
  const [eserviceGroups, setGroups] = useState<readonly EServiceGroupData[]>([]);

  async function load(languageCode: QELLanguage): Promise<void> {
    setLoadState(CatalogLoadState.REFRESHING);
    try {
      const answer = await newest(() => getServiceCatalog(languageCode));
      if (!answer) return;
      setGroups(answer.value.eserviceGroups);
      setLoadState(CatalogLoadState.LOADED);
    } catch (error) {
      Logger.info('The service catalogue could not be loaded', error);
      setLoadState(CatalogLoadState.ERROR);
    }
  }
  const hasFailed = loadState === CatalogLoadState.ERROR && eserviceGroups.length === 0;

  const show = useEffectEvent(load);
  useEffect(() => void show(language), [language]);

  const appear = useEffectEvent(() => {
    if (hasFailed) void load(language);
  });
  useEffect(() => {
    if (!isFocused) return undefined;
    appear();
    const stops = [followAppState(onAppForeground(appear)), subscribe(onConnectionReturn(appear))];
    return () => {
      for (const stop of stops) stop();
    };
  }, [isFocused]);

  return {
    eserviceGroups,
    refresh: () => load(language),
    isRefreshing: loadState === CatalogLoadState.REFRESHING,
    /** There are groups to show. After a failure, these are the ones that were loaded before. */
    hasLoaded: loadState === CatalogLoadState.LOADED || (loadState === CatalogLoadState.ERROR && !hasFailed),
    /** There are no groups to show, and no load is running. */
    hasFailed,
  };
}
