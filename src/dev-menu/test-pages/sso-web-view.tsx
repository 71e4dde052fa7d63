import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { auventCookieDomain, auventSessionStorage, readAuventSessionCookie } from '@/auth/auvent-session-storage';
import { attempt } from '@/base/attempt';
import { QELDomain } from '@/base/environment';
import { Button, Text, Theme, ThemeSelector } from '@/design-system';
import * as cookies from '@/platform/cookies';
import { os } from '@/platform/device';
import { settings } from '@/platform/settings';
import { WebView } from '@/platform/web-view';
import { isSameOrigin, parseAddress } from '@/shared/web-pages/addresses';
import { CONSTANTS } from '@/shared/widgets/app-theme';
import { secretText } from '../secret-text';

const TEN_DAYS_MS = 864_000_000;

const loginPages = {
  kindora: `${settings.developmentSiteUrl}/login/api/v1/consent?redirect_uri=${encodeURIComponent(QELDomain)}&openWithApp=true`,
  heirloft: `${settings.endOfLifePlanningUrl}/auvent/?redirect=${encodeURIComponent('/vault')}`,
};

/** Adds space at the end of the page, because the button below would cover it. */
const makeRoomBelow = "document.getElementsByTagName('body')[0].style.paddingBottom = '44px';";

const isLoginCallback = (address: string) =>
  isSameOrigin(address, QELDomain) && Boolean(parseAddress(address)?.pathname.includes('/auvent/callback'));

/** Restores the stored session as a cookie of the identity service. */
export const setCookies = () =>
  attempt('Setting the session cookie', async () => {
    const value = await auventSessionStorage.get();
    if (!value) return;
    const domain = auventCookieDomain();
    const name = CONSTANTS.AUVENT_SESSION_KEY;
    await cookies.remove(domain, name);
    await cookies.set({ domain, name, value, expires: new Date(Date.now() + TEN_DAYS_MS).toISOString() });
  });

export const clearCookies = () => attempt('Clearing the cookies', cookies.clearAll);

/** Tests the identity service's single sign-on in a web view. */
export function SsoWebView() {
  const [url, setUrl] = useState('');
  /** The shortened session id, never the whole one. */
  const [avSession, setAvSession] = useState('');

  useEffect(() => {
    void attempt('Reading the session cookie', async () => {
      const session = await readAuventSessionCookie();
      if (session) setAvSession(secretText(session));
    });
  }, []);

  const captureSession = async () => {
    const session = await readAuventSessionCookie();
    if (session === undefined) return;
    await auventSessionStorage.save(session);
    setAvSession(secretText(session));
  };

  return url ? (
    <LoginPage url={url} onLoggedIn={captureSession} onClose={() => setUrl('')} />
  ) : (
    <Chooser avSession={avSession} onChoose={setUrl} />
  );
}

interface LoginPageProps {
  url: string;
  onLoggedIn: () => Promise<void>;
  onClose: () => void;
}

const LoginPage = ({ url, onLoggedIn, onClose }: LoginPageProps) => (
  <View style={styles.screen}>
    <WebView
      source={{ uri: url }}
      sharedCookiesEnabled
      originWhitelist={['*']}
      injectedJavaScript={os === 'ios' ? makeRoomBelow : undefined}
      onShouldStartLoadWithRequest={(request) => {
        if (isLoginCallback(request.url)) void attempt('Keeping the session', onLoggedIn);
        return true;
      }}
    />
    <Button theme={Theme.THEME_1} title="Select url" testID="select-url-btn" onPress={onClose} />
  </View>
);

const Chooser = ({ avSession, onChoose }: { avSession: string; onChoose: (url: string) => void }) => (
  <View style={[styles.screen, styles.chooser]}>
    <Text.H3 theme={Theme.THEME_1} accessibilityRole="header">
      Select production login url
    </Text.H3>
    <Button
      theme={Theme.THEME_1}
      title="Kindora Auvent"
      testID="kindora-auvent-btn"
      onPress={() => onChoose(loginPages.kindora)}
    />
    <Button
      theme={Theme.THEME_1}
      title="Heirloft Auvent"
      testID="heirloft-auvent-btn"
      onPress={() => onChoose(loginPages.heirloft)}
    />
    <Button
      theme={Theme.THEME_1}
      design="secondary"
      title="Set auvent cookie from storage"
      testID="auvent-cookies-from-storage-btn"
      onPress={setCookies}
    />
    <Text.H3 theme={Theme.THEME_1} accessibilityRole="header">
      Auvent webview session value:
    </Text.H3>
    {avSession !== '' && <Text.Body theme={Theme.THEME_1}>{avSession}</Text.Body>}
    <Button
      theme={Theme.THEME_1}
      design="secondary"
      title="Clear cookies"
      testID="clear-cookies-btn"
      onPress={clearCookies}
    />
  </View>
);

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: ThemeSelector.getThemeStyle(Theme.THEME_1).ViewColors.Page.Primary.Background },
  chooser: { alignItems: 'center', justifyContent: 'center', gap: 16, padding: 20 },
});
