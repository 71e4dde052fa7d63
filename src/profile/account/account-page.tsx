/*
 * Puts together the account page from the profile header, the display name, the lists and the
 * logout. On mount, it fills in a missing name from the login. On blur, it closes the keyboard and
 * sends changed preferences, unless the user has confirmed the logout. That decision is held by
 * `useLogout`, whose `didLogout` both starts the logout and tells the blur handler to send
 * nothing.
 */
import { CommonAnalyticsEvent, GeneralContentType } from '@contracts/analytics/vocabulary';
import { useEffect, useEffectEvent, useState } from 'react';
import { Keyboard, StyleSheet } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { authenticator } from '@/auth/authenticator';
import { UserAuthField, userAuthStorage } from '@/auth/user-auth-field';
import { AnalyticsLogger } from '@/base/analytics/analytics-logger';
import { attempt } from '@/base/attempt';
import { useAppSelector } from '@/base/hooks';
import { getTheme } from '@/base/profile-state';
import type { RouteScreenProps } from '@/base/route-params';
import { store } from '@/base/store';
import { Text, type Theme } from '@/design-system';
import { useTranslation } from '@/i18n/translate';
import { HelpAndSupportKeys, ProfileAndSettingsKeys } from '@/i18n/translation-keys';
import { withShowBottomTabOnFocus } from '@/navigation/helpers/bottom-tab-pages';
import { MastheadScrollview } from '@/navigation/helpers/page-masthead';
import { BOTTOM_TAB_HEIGHT } from '@/navigation/helpers/sizes';
import { DeviceInfoUtil } from '@/platform/device';
import { updatePreferences } from '../preferences/preference-sync';
import { ProfileHeader } from '../profile-header';
import { isSenior } from '../profile-helpers';
import { updateProfileWithSideEffects, userProfileSelectors } from '../user-profile-slice';
import { HelpAndSupportSelectorList, OtherSelectorList, PreferenceSelectorList } from './account-lists';
import { DisplayNameSettings } from './display-name-settings';
import { LogoutButton, LogoutModal } from './logout';

/**
 * Reads the store at the moment of the call, so two calls around an `await` can give different
 * answers. Null and an empty name both count as nameless.
 */
const isNameless = () => !userProfileSelectors.getName(store.getState());

/** Uses the name from the login until the user has chosen a display name. */
async function takeNameOfLogin() {
  if (!isNameless()) return;
  const name = await userAuthStorage.getField<string>(UserAuthField.NAME);
  // Checks again, because the preferences may have been loaded meanwhile.
  if (isNameless()) store.dispatch(updateProfileWithSideEffects({ name }));
}

function AccountSectionHeader({ theme, title }: { theme: Theme; title: string }) {
  return (
    <Text.H4 theme={theme} weight="light" accessibilityRole="header" style={styles.sectionHeader}>
      {title}
    </Text.H4>
  );
}

/** Asks for confirmation, then logs the user out. The logout runs in an effect, after the question has closed. */
function useLogout() {
  const [showLogoutModal, setShowLogoutModal] = useState(false);
  // Separate from the modal's visibility, because the blur handler needs to know of the logout
  // after the question has gone.
  const [didLogout, setDidLogout] = useState(false);
  useEffect(() => {
    // The effect also runs on mount, when nothing has been confirmed yet.
    if (!didLogout) return;
    const { LOGOUT_BUTTON } = GeneralContentType;
    const item = { content_type: LOGOUT_BUTTON, item_id: LOGOUT_BUTTON };
    // Logged before the logout starts, so the event doesn't come after the end of the session.
    AnalyticsLogger.logEvent(CommonAnalyticsEvent.SELECT_CONTENT, item);
    void authenticator.logout();
  }, [didLogout]);
  return {
    showLogoutModal,
    didLogout,
    ask: () => setShowLogoutModal(true),
    cancel: () => setShowLogoutModal(false),
    // React applies both updates in one render. That render removes the question, and the effect
    // that logs out runs after it.
    confirm: () => {
      setShowLogoutModal(false);
      setDidLogout(true);
    },
  };
}

function Page({ navigation }: RouteScreenProps<'accountPage'>) {
  const theme = useAppSelector(getTheme);
  const profile = useAppSelector(userProfileSelectors.getUserProfile);
  const logout = useLogout();
  // Added to the height of the tab bar as the margin below the version, so that the last line can
  // be scrolled clear of the bar.
  const { bottom } = useSafeAreaInsets();
  const title = useTranslation(ProfileAndSettingsKeys.account);
  const support = useTranslation(ProfileAndSettingsKeys.support);
  const legal = useTranslation(ProfileAndSettingsKeys.legal);
  const version = useTranslation(HelpAndSupportKeys.labelVersion);

  // `void` discards the promise, because React would take a returned value for a cleanup function.
  useEffect(() => void attempt('Reading the name', takeNameOfLogin), []);
  // An effect event sees the values of the latest render. A plain closure in the listener below
  // would keep `didLogout` as false from the first render, and would send preferences even after a
  // logout.
  const leave = useEffectEvent(() => {
    Keyboard.dismiss();
    // Sends all changed preferences, including those from the pages that open from this one.
    if (!logout.didLogout) void updatePreferences();
  });
  // `addListener` returns the function that removes the listener, and the effect passes it on as
  // its cleanup. The event itself is not handed to `leave`.
  useEffect(() => navigation.addListener('blur', () => leave()), [navigation]);

  // With `keyboardShouldPersistTaps` set to "handled", a press on the save button arrives while
  // the keyboard is open. By default, the scroll view would use the first tap to close the
  // keyboard, and the resulting blur would discard the typed name.
  return (
    <>
      <MastheadScrollview
        hideLeftButton
        theme={theme}
        title={title}
        keyboardShouldPersistTaps="handled"
        contentContainerStyle={styles.page}
      >
        <ProfileHeader theme={theme} title={title} showVerified />
        <DisplayNameSettings />
        <PreferenceSelectorList theme={theme} isSenior={isSenior(profile)} />
        <LogoutButton theme={theme} onLogout={logout.ask} />
        <AccountSectionHeader theme={theme} title={support} />
        <HelpAndSupportSelectorList theme={theme} />
        <AccountSectionHeader theme={theme} title={legal} />
        <OtherSelectorList theme={theme} />
        <Text.XSmall theme={theme} style={[styles.version, { marginBottom: BOTTOM_TAB_HEIGHT + bottom }]}>
          {`${version} ${DeviceInfoUtil.deviceInfo.appVersion}`}
        </Text.XSmall>
      </MastheadScrollview>
      {logout.showLogoutModal && (
        <LogoutModal theme={theme} onConfirmLogout={logout.confirm} onCancelLogout={logout.cancel} />
      )}
    </>
  );
}

/** The first page of the account tab. Guests can open it, too. */
export const AccountPage = withShowBottomTabOnFocus(Page);

const styles = StyleSheet.create({
  page: { paddingTop: 0, paddingBottom: 16 },
  sectionHeader: { marginTop: 40, marginBottom: 8 },
  version: { marginTop: 40 },
});
