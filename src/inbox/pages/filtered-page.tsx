import { useIsFocused } from '@react-navigation/native';
import { useEffect, useLayoutEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { useAppDispatch, useAppSelector, useFlag } from '@/base/hooks';
import { getTheme } from '@/base/profile-state';
import type { RouteScreenProps } from '@/base/route-params';
import { store } from '@/base/store';
import { testPropsWithTestIdByOS } from '@/base/test-props';
import { ThemeSelector } from '@/design-system';
import { usePageInstead } from '@/navigation/helpers/use-page-instead';
import { onMessage } from '@/platform/push-messaging';
import { continueFilteredInboxRequest, refreshFilteredInboxItemRequest } from '../inbox-loading';
import { InboxTypeFilter, inboxItemTypeToFilter, isInboxTypeFilter } from '../inbox-rules';
import { inboxSelectors, refreshFilteredInboxListAction } from '../inbox-slice';
import { InboxItemList } from './inbox-item-list';
import { useMaintenanceBanner } from './maintenance-banner';

declare module '@/base/route-params' {
  interface RouteParams {
    inboxFilteredPage: { type: InboxTypeFilter; fromWebView?: boolean };
  }
}

type PageProps = RouteScreenProps<'inboxFilteredPage'>;

/** Shows the items of one category. */
export function FilteredPage({ navigation, route }: PageProps) {
  const type = route.params?.type;
  const areNoticesEnabled = useFlag('ENABLE_ESTATE_NOTICES');
  const isSwitchedOff = type === InboxTypeFilter.ESTATE_NOTICES && !areNoticesEnabled;
  usePageInstead(navigation, isSwitchedOff || !isInboxTypeFilter(type), 'inboxListingPage_New');
  if (!isInboxTypeFilter(type)) return null;
  return <Category key={type} category={type} opening={route.params} />;
}

interface CategoryProps {
  category: InboxTypeFilter;
  /** A new object each time the page is opened, even if it was already open. */
  opening: PageProps['route']['params'];
}

function Category({ category, opening }: CategoryProps) {
  const dispatch = useAppDispatch();
  const isFocused = useIsFocused();
  const theme = useAppSelector(getTheme);
  const items = useAppSelector(inboxSelectors.getFilteredInboxItems);
  const { banner, resetBanner } = useMaintenanceBanner(theme, category);
  // The store has a single list for all categories. Ignore it while its items belong to another one.
  const list = items?.[0] && inboxItemTypeToFilter[items[0].type] !== category ? undefined : items;

  // A layout effect clears the previous list before the page is drawn.
  // biome-ignore lint/correctness/useExhaustiveDependencies: each opening reloads the list
  useLayoutEffect(() => {
    resetBanner();
    dispatch(refreshFilteredInboxListAction());
    void dispatch(refreshFilteredInboxItemRequest(category));
  }, [dispatch, category, opening, resetBanner]);

  // Loads again if the first load has failed while the user was on another page.
  useEffect(() => {
    const state = store.getState();
    if (!isFocused || inboxSelectors.getFilteredInboxItems(state) || inboxSelectors.isLoading(state)) return;
    void dispatch(refreshFilteredInboxItemRequest(category));
  }, [dispatch, category, isFocused]);

  useEffect(
    () => onMessage(() => void dispatch(refreshFilteredInboxItemRequest(category, undefined, { inBackground: true }))),
    [dispatch, category],
  );

  const { Background } = ThemeSelector.getThemeStyle(theme).ViewColors.Page.Primary;
  return (
    <View
      {...testPropsWithTestIdByOS('inbox-list-items-filtered')}
      style={[styles.page, { backgroundColor: Background }]}
    >
      {banner}
      <InboxItemList
        filterType={category}
        list={list}
        onloadMore={() => dispatch(continueFilteredInboxRequest(category))}
        onRefresh={() => dispatch(refreshFilteredInboxItemRequest(category))}
      />
    </View>
  );
}

const styles = StyleSheet.create({ page: { flex: 1, overflow: 'hidden' } });
