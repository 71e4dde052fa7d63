import { type ComponentProps, type ReactNode, useState } from 'react';
import { Image, type ImageSourcePropType, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { GradientBackground, IconButton, type Theme } from '@/design-system';
import { LoadingAwareCustomAlertModal } from '@/shared/widgets/loading-aware-custom-alert-modal';

interface BaseProps {
  /** Whether the modal is open at first. */
  visible: boolean;
  /** Called when the user has closed the modal. */
  onDismissModal: () => void;
  gradientBackgroundProps: Pick<
    ComponentProps<typeof GradientBackground>,
    'colors' | 'startX' | 'startY' | 'endX' | 'endY'
  >;
  /** Styles the content. */
  style?: StyleProp<ViewStyle>;
  theme?: Theme;
  children: ReactNode;
}

/** From the bottom left to the top right. */
export const ANNOUNCEMENT_GRADIENT = { colors: ['#D5E4FC', '#FFFFFF'], startX: 0, startY: 1, endX: 1, endY: 0 };

/** The layout of the announcements. Only the close icon, the back key and the content's own button close the modal. */
export function BaseCampaignAnnouncementModal(props: BaseProps) {
  const { visible, onDismissModal, gradientBackgroundProps, style, theme, children } = props;
  const [isOpen, setOpen] = useState(visible);
  const close = () => {
    setOpen(false);
    onDismissModal();
  };
  return (
    <LoadingAwareCustomAlertModal
      theme={theme}
      isVisible={isOpen}
      backHandler={close}
      style={{ containerStyle: { padding: 0 } }}
      testID="campaign-announcement-modal"
    >
      <GradientBackground {...gradientBackgroundProps} style={styles.background}>
        <View style={[styles.column, style]}>
          <IconButton.Close
            design="secondary"
            accessibilityLabel="Close modal"
            testID="campaign-announcement-close-icon"
            onPress={close}
            style={styles.cross}
          />
          {children}
        </View>
      </GradientBackground>
    </LoadingAwareCustomAlertModal>
  );
}

interface CampaignImageProps {
  imagePath: ImageSourcePropType;
  style?: StyleProp<ViewStyle>;
}

/** A picture in a box as wide as its parent. */
export const CampaignImage = ({ imagePath, style }: CampaignImageProps) => (
  <View style={[styles.pictureBox, style]}>
    <Image source={imagePath} resizeMode="contain" style={styles.picture} />
  </View>
);

const styles = StyleSheet.create({
  background: { borderRadius: 8, overflow: 'hidden', flexShrink: 1 },
  column: { alignSelf: 'center', flexShrink: 1, paddingBottom: 24 },
  cross: { position: 'absolute', top: 0, right: 0, zIndex: 1, width: 56, height: 56 },
  pictureBox: { width: '100%' },
  picture: { width: '100%', height: '100%' },
});
