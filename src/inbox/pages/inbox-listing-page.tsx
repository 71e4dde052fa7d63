import { useIsFocused } from '@react-navigation/native';
import { useEffect, useEffectEvent } from 'react';
import { StyleSheet, View } from 'react-native';
import { useAppDispatch, useAppSelector } from '@/base/hooks';
import { rootNavigation } from '@/base/navigation-ref';
import { getTheme } from '@/base/profile-state';
import { navigateToRoute } from '@/base/root-routes';
import type { RouteScreenProps } from '@/base/route-params';
import { store } from '@/base/store';
import { ThemeSelector } from '@/design-system';
import { onMessage } from '@/platform/push-messaging';
import { backToHome } from '../fill-inbox';
import {
  continueInboxRequest,
  getActionAndUpdateItemsAndUnreadCountRequest,
  refreshInboxItemRequest,
} from '../inbox-loading';
import { type InboxTypeFilter, isInboxTypeFilter } from '../inbox-rules';
import { inboxSelectors } from '../inbox-slice';
import { InboxTitle } from '../inbox-title';
import { InboxItemList } from './inbox-item-list';
import { useMaintenanceBanner } from './maintenance-banner';

declare module '@/base/route-params' {
  interface RouteParams {
    inboxListingPage_New: {
      /** A category that the page opens next, once. */
      navigateToFilter?: { filterType: InboxTypeFilter; shouldNavigate: boolean };
      /** Set by the page itself after it has started to load. */
      initialLoad?: boolean;
    };
  }
}

/** Shows all items in the inbox, the newest first. */
export function InboxListingPage({ navigation, route }: RouteScreenProps<'inboxListingPage_New'>) {
  const { initialLoad, navigateToFilter } = route.params ?? {};
  const dispatch = useAppDispatch();
  const isFocused = useIsFocused();
  const theme = useAppSelector(getTheme);
  const list = useAppSelector(inboxSelectors.getInboxItems);
  const { banner, resetBanner } = useMaintenanceBanner(theme);

  useEffect(
    () =>
      onMessage(() => {
        if (rootNavigation().getRoute()?.name !== route.name) return;
        void dispatch(refreshInboxItemRequest(undefined, { inBackground: true }));
      }),
    [dispatch, route.name],
  );

  const appear = useEffectEvent(() => {
    // Don't load again when a login closes that the load itself has opened.
    if (initialLoad && (list || inboxSelectors.isLoading(store.getState()))) return;
    // Only other pages show these action items and counts, so the inbox opens even without them.
    const options = { onBackCallback: backToHome, silentGenericErrors: true };
    void dispatch(getActionAndUpdateItemsAndUnreadCountRequest(true, true, options));
    void dispatch(refreshInboxItemRequest());
    resetBanner();
    navigation.setParams({ initialLoad: true });
  });
  useEffect(() => {
    if (isFocused) appear();
  }, [isFocused]);

  useEffect(() => {
    if (!navigateToFilter) return;
    // Otherwise the category would open again when the user comes back to this page.
    navigation.setParams({ navigateToFilter: undefined });
    const { filterType: type, shouldNavigate } = navigateToFilter;
    if (shouldNavigate && isInboxTypeFilter(type)) navigateToRoute('inboxFilteredPage', { type });
  }, [navigateToFilter, navigation]);

  const { Background } = ThemeSelector.getThemeStyle(theme).ViewColors.Page.Primary;
  return (
    <View style={[styles.page, { backgroundColor: Background }]}>
      <InboxTitle theme={theme} />
      {banner}
      <InboxItemList
        list={list}
        onloadMore={() => dispatch(continueInboxRequest())}
        onRefresh={() => dispatch(refreshInboxItemRequest())}
      />
    </View>
  );
}

const styles = StyleSheet.create({ page: { flex: 1, overflow: 'hidden' } });
