import { useEffect, useImperativeHandle, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { WebViewFrame } from './web-view-frame';
import type { WebViewLoadError, WebViewProps } from './web-view-types';

export type * from './web-view-types';

export const getUserAgent = async (): Promise<string> => navigator.userAgent;

/**
 * Shows the page in an iframe. Pages of the app's own origin behave as in a phone's web view. For other pages, the
 * browser only tells that they have loaded. Request headers are ignored, and cookies are always shared.
 */
export function WebView(props: WebViewProps) {
  const {
    ref,
    source,
    startInLoadingState = false,
    renderLoading,
    renderError,
    scrollEnabled,
    style,
    containerStyle,
  } = props;
  const element = useRef<HTMLIFrameElement>(null);
  const frame = useRef<WebViewFrame>(undefined);
  const latest = useRef(props);
  latest.current = props;
  const [isFirstLoad, setFirstLoad] = useState(startInLoadingState);
  const [error, setError] = useState<WebViewLoadError>();

  useEffect(() => {
    if (!element.current) return;
    const created = new WebViewFrame(element.current, () => ({
      ...latest.current,
      onLoadStart: (event) => {
        setError(undefined);
        latest.current.onLoadStart?.(event);
      },
      onLoadEnd: (event) => {
        setFirstLoad(false);
        latest.current.onLoadEnd?.(event);
      },
      onError: (event) => {
        setError(event);
        latest.current.onError?.(event);
      },
    }));
    frame.current = created;
    return () => created.dispose();
  }, []);

  useEffect(() => {
    if (source.uri) frame.current?.load(source.uri);
  }, [source.uri]);

  useImperativeHandle(ref, () => ({
    injectJavaScript: (script) => frame.current?.injectJavaScript(script),
    goBack: () => frame.current?.goBack(),
    goForward: () => frame.current?.goForward(),
    reload: () => frame.current?.reload(),
    stopLoading: () => frame.current?.stopLoading(),
  }));

  return (
    <View style={[styles.container, containerStyle]}>
      <View style={[styles.fill, style]} testID={props.testID}>
        <iframe
          ref={element}
          title="Web page"
          // No camera and no position: pages of the app's own origin have access anyway. Any other page would get the
          // access that the user has granted to the app, without a prompt.
          allow="clipboard-write; fullscreen"
          scrolling={scrollEnabled === false ? 'no' : undefined}
          // Otherwise a double click on the text next to the frame would select the whole page.
          style={{ flex: 1, width: '100%', border: 0, userSelect: 'none' }}
        />
      </View>
      {error && renderError && <View style={styles.cover}>{renderError(error.domain, error.code)}</View>}
      {isFirstLoad && renderLoading && <View style={styles.cover}>{renderLoading()}</View>}
    </View>
  );
}

const styles = StyleSheet.create({
  container: { flex: 1, overflow: 'hidden' },
  fill: { flex: 1 },
  cover: { position: 'absolute', top: 0, right: 0, bottom: 0, left: 0 },
});
