import type { InboxMessage } from '@contracts/notification/inbox-items';
import { useIsFocused } from '@react-navigation/native';
import { useCallback, useEffect, useEffectEvent, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { debounce } from '@/base/debounce';
import { useAppDispatch, useAppSelector } from '@/base/hooks';
import { NavigationManager } from '@/base/navigation-manager';
import { getTheme } from '@/base/profile-state';
import type { RouteScreenProps } from '@/base/route-params';
import { store } from '@/base/store';
import { type Snackbar, TabView, ThemeSelector } from '@/design-system';
import { useTranslation } from '@/i18n/translate';
import { HomeKeys, NotificationsKeys } from '@/i18n/translation-keys';
import { UndoDeleteSnackbar } from '@/inbox/undo-delete-snackbar';
import { type WithScreenNameProps, withScreenName } from '@/navigation/helpers/screen-map';
import { inboxSelectors } from '../inbox-slice';
import { InboxTitle } from '../inbox-title';
import { ActionItemList } from './action-item-list';
import { getActionItemsMessagesInboxCountRequest } from './inbox-loading';
import { archiveMessage } from './item-actions';
import { MessagesList } from './messages-list';

declare module '@/base/route-params' {
  interface RouteParams {
    /** The tab to open first: 0 for action items, 1 for messages. */
    inboxListingPage: { overrideInitialTab?: number };
  }
}

/** The names of the tabs in the analytics. */
const tabNames = ['actionItems', 'messages'];

/** Returns the first tab that isn't empty. The action items come first. */
function tabToShow(overrideInitialTab: unknown): number {
  if (overrideInitialTab === 1) return 1;
  const state = store.getState();
  const isOnlyMessages =
    inboxSelectors.getAllActionItems(state).length === 0 && inboxSelectors.getMessages(state).length > 0;
  return isOnlyMessages ? 1 : 0;
}

type Props = RouteScreenProps<'inboxListingPage'> & WithScreenNameProps;

/** The inbox of the first generation, with a tab for action items and one for messages. */
export const InboxListingPage = withScreenName(({ route, setScreenNameFn }: Props) => {
  const overrideInitialTab = route.params?.overrideInitialTab;
  const dispatch = useAppDispatch();
  const isFocused = useIsFocused();
  const theme = useAppSelector(getTheme);
  const actionItemList = useAppSelector(inboxSelectors.getAllActionItems);
  const messageList = useAppSelector(inboxSelectors.getMessages);
  const hasUnreadActionItem = useAppSelector(inboxSelectors.hasUnreadActionItem);
  const hasUnreadMessage = useAppSelector(inboxSelectors.hasUnreadMessage);
  const [isFirstLoad, setFirstLoad] = useState(actionItemList.length === 0 && messageList.length === 0);
  const [initialTab, setInitialTab] = useState(overrideInitialTab === 1 ? 1 : 0);
  const snackbar = useRef<Snackbar>(null);
  const deleted = useRef<InboxMessage>(undefined);

  const load = useEffectEvent(async () => {
    if (!(await dispatch(getActionItemsMessagesInboxCountRequest()))) return;
    setFirstLoad(false);
    setInitialTab(tabToShow(overrideInitialTab));
  });
  useEffect(() => {
    if (isFocused) void load();
  }, [isFocused]);

  const showSnackbar = useCallback((message: InboxMessage) => {
    deleted.current = message;
    snackbar.current?.show();
  }, []);
  const [undo] = useState(() =>
    debounce(async () => {
      snackbar.current?.dismiss();
      const message = deleted.current;
      deleted.current = undefined;
      if (message && !(await dispatch(archiveMessage(message)))) showSnackbar(message);
    }, 250),
  );

  function showTab(index: number) {
    setScreenNameFn(({ name }) => `${name}.${tabNames[index]}`);
    if (!isFirstLoad) NavigationManager.logScreenName(route);
  }

  const { ViewColors, ComponentColors } = ThemeSelector.getThemeStyle(theme);
  const titles = [useTranslation(HomeKeys.titleActionItems), useTranslation(NotificationsKeys.titleTabMessages)];
  return (
    <View style={[styles.page, { backgroundColor: ViewColors.Page.Primary.Background }]}>
      <InboxTitle theme={theme} />
      <TabView
        theme={theme}
        tabTitles={titles}
        swipeEnabled={false}
        inactiveTabStyle={{ color: ComponentColors.Tab.Primary.Text }}
        showSuperScriptBadges={[hasUnreadActionItem, hasUnreadMessage]}
        resetToFirstTab={initialTab === 0}
        navigateToIndex={initialTab}
        onNavStateIndexChange={showTab}
      >
        {isFirstLoad ? null : <ActionItemList theme={theme} list={actionItemList} />}
        {isFirstLoad ? null : <MessagesList theme={theme} list={messageList} showSnackbar={showSnackbar} />}
      </TabView>
      <UndoDeleteSnackbar ref={snackbar} theme={theme} testID="undo-delete-snackbar" undoDelete={undo} />
    </View>
  );
});

const styles = StyleSheet.create({ page: { flex: 1, overflow: 'hidden' } });
