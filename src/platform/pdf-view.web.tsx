/*
 * Embeds a PDF in an iframe and leaves paging and links to the browser, so `onPressLink` isn't
 * taken from the props.
 */
import { StyleSheet, View } from 'react-native';
import type { PdfViewProps } from './pdf-view-types';

export type { PdfViewProps };

/** Shows the document in the browser's own PDF viewer, which opens links by itself. */
export function PdfView({ source, onLoadComplete, onError, style, testID }: PdfViewProps) {
  // Resolving against the page's address lets relative ones pass: `/a.pdf` becomes `https:`. Other
  // schemes, such as `javascript:`, get no iframe.
  const isWebAddress = /^(https?|blob):/i.test(new URL(source.uri, window.location.href).href);
  return (
    <View style={[styles.fill, style]} testID={testID}>
      {isWebAddress && (
        <iframe
          title="PDF"
          src={source.uri}
          onLoad={() => onLoadComplete?.()}
          onError={() => onError?.(new Error('The document could not be loaded'))}
          style={{ flex: 1, width: '100%', border: 0 }}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({ fill: { flex: 1 } });
