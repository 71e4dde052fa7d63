import { useEffect, useEffectEvent, useState } from 'react';
import { StyleSheet } from 'react-native';
import Pdf from 'react-native-pdf';
import type { PdfViewProps } from './pdf-view-types';

export type { PdfViewProps };

/** A download without progress for this time, in milliseconds, has failed. Android itself would wait forever. */
const LONGEST_STALL_MS = 60_000;

/** Rejects servers without a valid certificate, which the package accepts by default. */
export function PdfView({ source, onLoadComplete, onError, onPressLink, style, testID }: PdfViewProps) {
  // Spread below, because the package's types don't know `testID`.
  const named = { testID };
  /** Counts the reports of progress. Undefined once the document is visible. */
  const [reports, setReports] = useState<number | undefined>(0);
  const fail = useEffectEvent(() => onError?.(new Error('The download has stalled')));
  useEffect(() => {
    if (reports === undefined) return;
    const timer = setTimeout(() => fail(), LONGEST_STALL_MS);
    return () => clearTimeout(timer);
  }, [reports]);
  return (
    <Pdf
      {...named}
      source={{ uri: source.uri, cache: false }}
      trustAllCerts={false}
      onLoadProgress={() => setReports((before = 0) => before + 1)}
      onLoadComplete={() => {
        setReports(undefined);
        onLoadComplete?.();
      }}
      onError={onError}
      onPressLink={onPressLink}
      style={[styles.fill, style]}
    />
  );
}

const styles = StyleSheet.create({ fill: { flex: 1 } });
