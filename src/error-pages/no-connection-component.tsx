import { useEffect, useState } from 'react';
import NoNetwork from '@/assets/error-pages/no-network.png';
import { useAppSelector } from '@/base/hooks';
import { getTheme } from '@/base/profile-state';
import { type Theme, ViewStyles } from '@/design-system';
import { useTranslation } from '@/i18n/translate';
import { AlertsAndPermissionsKeys } from '@/i18n/translation-keys';
import { subscribe } from '@/platform/reachability';
import { ErrorPageDisplay } from './error-page-display';

interface NoConnectionProps {
  handleButtonPress: () => void;
}

/** Shows a retry button. It does nothing until the device reports that the internet is reachable. */
export function NoConnectionComponentContainer({ handleButtonPress, theme }: NoConnectionProps & { theme?: Theme }) {
  const [isConnected, setIsConnected] = useState(false);
  useEffect(() => subscribe(({ isInternetReachable }) => setIsConnected(isInternetReachable === true)), []);
  return (
    <ErrorPageDisplay
      theme={theme}
      testID="no-connection-page"
      title={useTranslation(AlertsAndPermissionsKeys.titleNoConnection)}
      description={useTranslation(AlertsAndPermissionsKeys.messageNoConnection)}
      imageSource={NoNetwork}
      imageResizeMode="center"
      actionButton={{
        title: useTranslation(AlertsAndPermissionsKeys.buttonRetry),
        onPress: () => {
          if (isConnected) handleButtonPress();
        },
      }}
      contentContainerStyle={{
        paddingHorizontal: ViewStyles.Page.paddingHorizontal,
        justifyContent: 'center',
      }}
    />
  );
}

export function NoConnectionComponent(props: NoConnectionProps) {
  return <NoConnectionComponentContainer {...props} theme={useAppSelector(getTheme)} />;
}
