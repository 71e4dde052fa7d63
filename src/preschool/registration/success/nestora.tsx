/*
 * Promotes Nestora after a submission in two forms: a banner inside the page and the content of a
 * modal. Both take their texts, logo and address from `nestoraData`, and both open the web view
 * through `openNestora`, which logs the tap before it navigates. The modal content doesn't know
 * whether it is visible: its caller owns that state and passes in `closeModal`.
 */
import {
  CommonAnalyticsEvent,
  GeneralContentType,
  PreschoolContentType,
  PreschoolSection,
} from '@contracts/analytics/vocabulary';
import type { ReactNode } from 'react';
import { Image, StyleSheet, View } from 'react-native';
import { withComponentTracker } from '@/analytics/with-component-tracker';
import { withModalTracker } from '@/analytics/with-modal-tracker';
import nestoraLogo from '@/assets/preschool/logo-nestora.png';
import { AnalyticsLogger } from '@/base/analytics/analytics-logger';
import { QELDomain } from '@/base/environment';
import { Button, Text, type Theme, ThemeSelector } from '@/design-system';
import { navigateToWebView } from '@/navigation/helpers/navigate-to-web-view';

/** Nestora is the government's parenting programme. */
export const nestoraData = {
  img: nestoraLogo,
  title: 'Read parenting resources from Nestora',
  description: 'Parent confidently with expert-backed resources at your one-stop QNV Parenting portal!',
  linkUrl: `${QELDomain}/family-portals/nestora?utmsource=kindora`,
  webViewTitle: 'Nestora Parenting',
} as const;

/**
 * The item id is the same for both callers, so `section` is what tells a tap in the banner from
 * one in the modal.
 */
function openNestora(section: PreschoolSection): void {
  AnalyticsLogger.logEvent(CommonAnalyticsEvent.SELECT_CONTENT, {
    content_type: GeneralContentType.TEXT_LINK,
    section,
    item_id: 'qnv_resource',
  });
  void navigateToWebView(nestoraData.webViewTitle, nestoraData.linkUrl);
}

/**
 * Hidden from screen readers, because the title beside it already says what the logo stands for.
 */
const Logo = () => <Image source={nestoraData.img} accessible={false} resizeMode="contain" style={styles.logo} />;

/**
 * The wrapped component returns its children as they are, so it adds no view of its own to the
 * layout.
 */
const TrackedBox = withComponentTracker()(({ children }: { children: ReactNode }) => children);

/**
 * Created once outside the component, so the tracker gets the same object on every render and
 * can't mistake a new copy for a changed configuration.
 */
const bannerTracker = {
  isTracking: true,
  analyticsParams: { itemId: 'ps_success_qnv_banner', contentType: PreschoolContentType.QNV_BANNER },
};

export function NestoraBanner({ theme }: { theme: Theme }) {
  const { TextColors, ViewColors } = ThemeSelector.getThemeStyle(theme);
  return (
    <TrackedBox trackerConfig={bannerTracker}>
      <View style={[styles.banner, { borderColor: ViewColors.Page.Primary.Shadow }]}>
        <Logo />
        <Text.H4
          theme={theme}
          accessibilityRole="link"
          onPress={() => openNestora(PreschoolSection.QNV_BANNER)}
          style={[styles.text, { color: TextColors.Hyperlink }]}
        >
          {nestoraData.title}
        </Text.H4>
        <Text.Body theme={theme} style={styles.text}>
          {nestoraData.description}
        </Text.Body>
      </View>
    </TrackedBox>
  );
}

interface NestoraModalContentProps {
  theme: Theme;
  closeModal: () => void;
}

export const NestoraModalContent = withModalTracker({
  itemId: 'ps_success_qnv_popup_modal',
  contentType: PreschoolContentType.QNV_MODAL,
})(({ theme, closeModal }: NestoraModalContentProps) => {
  // Closes the modal before the web view opens, so that it doesn't remain on top of the page to
  // which the user later returns.
  const visit = () => {
    closeModal();
    openNestora(PreschoolSection.QNV_MODAL);
  };
  return (
    <View style={styles.modal}>
      <Logo />
      <Text.H3 theme={theme} accessibilityRole="header" style={styles.text}>
        {nestoraData.title}
      </Text.H3>
      <Text.H3 theme={theme} weight="regular" style={styles.text}>
        {nestoraData.description}
      </Text.H3>
      <Button theme={theme} title="Visit Nestora" onPress={visit} style={styles.button} />
    </View>
  );
});

const styles = StyleSheet.create({
  logo: { width: 120, height: 64, alignSelf: 'center' },
  banner: { gap: 8, padding: 24, borderWidth: 1, borderStyle: 'dashed', borderRadius: 4 },
  text: { textAlign: 'center' },
  modal: { gap: 16 },
  button: { marginTop: 8 },
});
