import type { StackNavigationOptions } from '@react-navigation/stack';
import type { ComponentType } from 'react';

export interface WebViewModalProps {
  title?: string;
  url: string;
  onDismissModal?: () => Promise<void>;
  showCrossDismissButton?: boolean;
  showNavigationArrows?: boolean;
  canLinkOut?: boolean;
  startInLoading?: boolean;
  displaySubtitle?: boolean;
  backHandler?: () => unknown;
  onLoginSuccess?: () => unknown;
}

export interface PdfViewModalProps {
  title?: string;
  url: string;
  canLinkOut?: boolean;
}

export interface WebViewConnections {
  WebViewModal: ComponentType<WebViewModalProps>;
  PdfViewModal: ComponentType<PdfViewModalProps>;
  pdfHeader(title?: string): Pick<StackNavigationOptions, 'headerLeft' | 'headerTitle'>;
  openInIab(url: string): Promise<void>;
}

/** Parts of higher folders that `navigateToWebView` needs. They show nothing until the app sets them at start-up. */
export const webViewConnections: WebViewConnections = {
  WebViewModal: () => null,
  PdfViewModal: () => null,
  pdfHeader: () => ({}),
  openInIab: async () => {},
};

export function connectWebViews(connections: Partial<WebViewConnections>): void {
  Object.assign(webViewConnections, connections);
}
