import type { StackNavigationOptions } from '@react-navigation/stack';
import { useLayoutEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import type { AuthResult } from '@/auth/auth-result';
import { useAppSelector } from '@/base/hooks';
import { getTheme } from '@/base/profile-state';
import { ThemeSelector } from '@/design-system';
import type { WebViewModalProps as OpenedProps } from '@/navigation/helpers/web-view-connections';
import { NavBarWithNavArrows } from './nav-bar-with-nav-arrows';
import { type _WebViewComponent, WebViewComponent } from './web-view-component';

interface WebViewModalProps extends Omit<OpenedProps, 'onLoginSuccess'> {
  subtitle?: string;
  /** Disables the back and forward buttons. */
  disableNavigation?: boolean;
  onLoginSuccess?: (authResult: AuthResult) => unknown;
  /** Passed by the modal's route. */
  navigation?: { setOptions(options: StackNavigationOptions): void };
}

/** Shows a web page in a modal. The product's own pages have their buttons in the header, others in a toolbar below. */
export function WebViewModal({
  url,
  title,
  subtitle,
  showCrossDismissButton,
  showNavigationArrows = false,
  disableNavigation = false,
  canLinkOut,
  startInLoading,
  displaySubtitle,
  backHandler,
  onDismissModal,
  onLoginSuccess,
  navigation,
}: WebViewModalProps) {
  const { Background } = ThemeSelector.getThemeStyle(useAppSelector(getTheme)).ViewColors.Page.Primary;
  const webView = useRef<_WebViewComponent>(null);
  const [reported, setReported] = useState<{ title: string; subtitle?: string }>({ title: '' });
  const [{ canGoBack, canGoForward }, setNavigationState] = useState({ canGoBack: false, canGoForward: false });

  useLayoutEffect(() => {
    const action = () => void onDismissModal?.();
    navigation?.setOptions({
      header: () => (
        <NavBarWithNavArrows
          title={title || reported.title}
          subtitle={subtitle || reported.subtitle}
          dismissButton={showCrossDismissButton ? { name: 'close', action } : { text: 'Done', action }}
          showNavigationArrows={showNavigationArrows}
          isBackNavigationActive={canGoBack && !disableNavigation}
          isForwardNavigationActive={canGoForward && !disableNavigation}
          backNavigationOnPress={() => webView.current?.onToolbarBackHandler()}
          forwardNavigationOnPress={() => webView.current?.onToolbarForwardHandler()}
          ellipsisOnPress={() => webView.current?.reload()}
        />
      ),
    });
  }, [
    navigation,
    reported,
    canGoBack,
    canGoForward,
    disableNavigation,
    showCrossDismissButton,
    showNavigationArrows,
    subtitle,
    title,
    onDismissModal,
  ]);

  return (
    <View style={[styles.page, { backgroundColor: Background }]}>
      <WebViewComponent
        ref={webView}
        url={url}
        title={reported.title}
        showToolBar={!showNavigationArrows}
        canLinkOut={canLinkOut}
        startInLoading={startInLoading}
        disableNavigation={disableNavigation}
        displaySubtitle={displaySubtitle}
        backHandler={backHandler}
        onLoginSuccess={onLoginSuccess}
        onUpdateTitle={setReported}
        getNavState={setNavigationState}
      />
    </View>
  );
}

const styles = StyleSheet.create({ page: { flex: 1 } });
