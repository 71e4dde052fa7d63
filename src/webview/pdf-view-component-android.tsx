import { useCallback, useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { NoConnectionComponent } from '@/error-pages/no-connection-component';
import { PageNotFoundModal } from '@/error-pages/page-not-found-page';
import { addBackHandler } from '@/platform/back-button';
import { PdfView } from '@/platform/pdf-view';
import { openUrl } from '@/shared/device/links';
import { isNetworkConnectionError } from '@/shared/requests/connectivity';
import { WebViewToolBar } from '@/shared/web-pages/web-view-tool-bar';
import { Colors } from '@/shared/widgets/app-theme';
import { LoadingIndicator } from '@/shared/widgets/loading-indicator';
import LinearLoadingIndicator from './linear-loading-indicator';

export interface PdfNavigation {
  goBack(): void;
  isFocused(): boolean;
}

interface PdfViewComponentAndroidProps {
  url: string;
  navigation?: PdfNavigation;
  showToolBar?: boolean;
  /** Has no effect: the toolbar always offers to open the document outside the app. */
  canLinkOut?: boolean;
}

type Failure = 'noConnection' | 'notLoaded';

/** Shows a PDF in the phone's viewer, which doesn't report a missing connection. So that is checked first. */
export function PdfViewComponentAndroid({ url, navigation, showToolBar = false }: PdfViewComponentAndroidProps) {
  const [loading, setLoading] = useState(true);
  const [connectionChecked, setConnectionChecked] = useState(false);
  const [failure, setFailure] = useState<Failure>();

  const checkConnection = useCallback(async () => {
    setFailure(undefined);
    setConnectionChecked(false);
    if (await isNetworkConnectionError()) {
      setFailure('noConnection');
      setLoading(false);
    }
    setConnectionChecked(true);
  }, []);

  useEffect(() => void checkConnection(), [checkConnection]);

  useEffect(
    () =>
      addBackHandler(() => {
        if (!navigation?.isFocused()) return false;
        navigation.goBack();
        return true;
      }),
    [navigation],
  );

  const reload = () => {
    if (loading) return;
    setLoading(true);
    void checkConnection();
  };

  const renderContent = () => {
    if (failure === 'noConnection') return <NoConnectionComponent handleButtonPress={() => setFailure(undefined)} />;
    if (failure) return <PageNotFoundModal />;
    return (
      <PdfView
        source={{ uri: url }}
        onLoadComplete={() => setLoading(false)}
        onError={() => {
          setFailure('notLoaded');
          setLoading(false);
        }}
        onPressLink={(link) => void openUrl(link)}
        style={styles.fill}
      />
    );
  };

  return (
    <View style={styles.fill}>
      <LinearLoadingIndicator animating={loading} />
      <View style={styles.content}>
        {connectionChecked && renderContent()}
        {loading && <LoadingIndicator />}
      </View>
      {showToolBar && <WebViewToolBar onReload={reload} linkOutUrl={url} />}
    </View>
  );
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  content: { flex: 1, backgroundColor: Colors.WHITE },
});
