import { StyleSheet } from 'react-native';
import Pdf from 'react-native-pdf';
import type { PdfViewProps } from './pdf-view-types';

export type { PdfViewProps };

/** Rejects servers without a valid certificate, which the package accepts by default. */
export function PdfView({ source, onLoadComplete, onError, onPressLink, style, testID }: PdfViewProps) {
  const named = { testID };
  return (
    <Pdf
      {...named}
      source={{ uri: source.uri, cache: false }}
      trustAllCerts={false}
      onLoadComplete={() => onLoadComplete?.()}
      onError={onError}
      onPressLink={onPressLink}
      style={[styles.fill, style]}
    />
  );
}

const styles = StyleSheet.create({ fill: { flex: 1 } });
