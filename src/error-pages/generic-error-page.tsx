import { useEffect, useLayoutEffect } from 'react';
import GenericError from '@/assets/error-pages/generic-error.png';
import { useAppSelector } from '@/base/hooks';
import { getTheme } from '@/base/profile-state';
import type { RouteScreenProps } from '@/base/route-params';
import { pause } from '@/base/timing';
import { type Theme, ViewStyles } from '@/design-system';
import { useTranslation } from '@/i18n/translate';
import { AlertsAndPermissionsKeys } from '@/i18n/translation-keys';
import { addBackHandler } from '@/platform/back-button';
import { LoadingModal } from '@/shared/widgets/loading-modal';
import { NavBarLeft } from '@/shared/widgets/nav-bar-widgets';
import { ErrorPageDisplay } from './error-page-display';

interface GenericErrorComponentProps {
  theme?: Theme;
  handleButtonPress: () => void;
  testID?: string;
}

export function GenericErrorComponent({
  theme,
  handleButtonPress,
  testID = 'generic-error-page',
}: GenericErrorComponentProps) {
  return (
    <ErrorPageDisplay
      theme={theme}
      testID={testID}
      title={useTranslation(AlertsAndPermissionsKeys.titleGenericError)}
      description={useTranslation(AlertsAndPermissionsKeys.messageGenericError)}
      imageSource={GenericError}
      imageResizeMode="center"
      actionButton={{
        title: useTranslation(AlertsAndPermissionsKeys.buttonGenericError),
        onPress: handleButtonPress,
      }}
      contentContainerStyle={{ paddingHorizontal: ViewStyles.Page.paddingHorizontal }}
    />
  );
}

/** The code that opens the page decides what its buttons do. */
export interface GenericErrorPageParams {
  /** Called by the retry button. */
  refreshPage?: () => unknown;
  /** Closes the page before the retry. */
  goBackBeforeRetry?: boolean;
  /** Called instead of going back. */
  onBackCallback?: () => unknown;
  /** Called when the user leaves the page without a retry, so that nothing waits for one any longer. */
  resetCachedPromise?: () => void;
}

declare module '@/base/route-params' {
  interface RouteParams {
    genericErrorPage: GenericErrorPageParams;
  }
}

const BACK_DELAY_MS = 200;

async function leaveBy({ onBackCallback, resetCachedPromise }: GenericErrorPageParams): Promise<void> {
  LoadingModal.show();
  try {
    await pause(BACK_DELAY_MS);
    resetCachedPromise?.();
    await onBackCallback?.();
  } finally {
    LoadingModal.hide();
  }
}

export function GenericErrorPage({ navigation, route: { params = NO_PARAMS } }: RouteScreenProps<'genericErrorPage'>) {
  const theme = useAppSelector(getTheme);

  useLayoutEffect(() => {
    navigation.setOptions({
      headerLeft: ({ onPress }) => (
        <NavBarLeft
          goBack={() => {
            if (params.onBackCallback) {
              void leaveBy(params);
              return;
            }
            onPress?.();
            params.resetCachedPromise?.();
          }}
        />
      ),
    });
  }, [navigation, params]);

  useEffect(
    () =>
      addBackHandler(() => {
        if (!params.onBackCallback || !navigation.isFocused()) return false;
        void leaveBy(params);
        return true;
      }),
    [navigation, params],
  );

  const retry = () => {
    const { refreshPage, goBackBeforeRetry } = params;
    if (goBackBeforeRetry) navigation.goBack();
    refreshPage?.();
  };
  return <GenericErrorComponent theme={theme} handleButtonPress={retry} />;
}

const NO_PARAMS: GenericErrorPageParams = {};
