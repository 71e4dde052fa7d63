import type { StackNavigationOptions } from '@react-navigation/stack';
import { StyleSheet, View } from 'react-native';
import { useAppSelector } from '@/base/hooks';
import { getTheme } from '@/base/profile-state';
import { ThemeSelector } from '@/design-system';
import { doneTextButton } from '@/navigation/helpers/header-buttons';
import type { PdfViewModalProps as OpenedProps } from '@/navigation/helpers/web-view-connections';
import { os } from '@/platform/device';
import { NavBarTitle } from '@/shared/widgets/nav-bar-title';
import { type PdfNavigation, PdfViewComponentAndroid } from './pdf-view-component-android';
import { WebViewComponent } from './web-view-component';

interface PdfViewModalProps extends OpenedProps {
  /** Passed by the modal's route. */
  navigation?: PdfNavigation;
}

export const pdfHeader = (title?: string) =>
  ({
    headerLeft: ({ onPress }) => doneTextButton(onPress, { marginLeft: 8, width: 50 }),
    headerTitle: () => <NavBarTitle title={title} />,
  }) satisfies StackNavigationOptions;

/** Shows a PDF. Only the web view of iOS can display one by itself. */
export default function PdfViewModal({ url, title, canLinkOut, navigation }: PdfViewModalProps) {
  const { Background } = ThemeSelector.getThemeStyle(useAppSelector(getTheme)).ViewColors.Page.Primary;
  return (
    <View style={[styles.page, { backgroundColor: Background }]}>
      {os === 'ios' ? (
        <WebViewComponent url={url} title={title} canLinkOut={canLinkOut} reloadAfterFirstLoad />
      ) : (
        <PdfViewComponentAndroid url={url} canLinkOut={canLinkOut} navigation={navigation} />
      )}
    </View>
  );
}

const styles = StyleSheet.create({ page: { flex: 1 } });
