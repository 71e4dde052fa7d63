import FontAwesome from '@expo/vector-icons/FontAwesome';
import { Component, type ReactNode } from 'react';
import { type AccessibilityProps, ScrollView, StyleSheet, View } from 'react-native';
import { CustomAlertModal } from '../alert-modal/custom-alert-modal';
import { Text } from '../text';
import { type Theme, ThemeSelector } from '../theme';

export type InfoTooltipModalProps = {
  headerText?: string;
  children?: ReactNode;
  /** Leaves out the icon before the heading. */
  hideIcon?: boolean;
  /** Called each time the tooltip opens. */
  onPress?: () => void;
  /** Called each time the tooltip closes. */
  onClose?: () => void;
  backgroundAccessibility?: AccessibilityProps;
  /** Read on the first render only. */
  theme?: Theme;
};

/** A dialog with an explanation. Callers open and close it through a ref. */
export class InfoTooltipModal extends Component<InfoTooltipModalProps, { isVisible: boolean }> {
  override state = { isVisible: false };

  private readonly theme = this.props.theme;

  readonly show = (): void => {
    this.setState({ isVisible: true });
    this.props.onPress?.();
  };

  readonly hide = (): void => {
    this.setState({ isVisible: false });
    this.props.onClose?.();
  };

  override render(): ReactNode {
    const { headerText, hideIcon, backgroundAccessibility, children } = this.props;
    const { Primary } = ThemeSelector.getThemeStyle(this.theme).IconStyles.AppIcons;
    return (
      <CustomAlertModal
        isVisible={this.state.isVisible}
        theme={this.theme}
        closeOptions={{ allowBackgroundClose: true, showCloseButton: true, handleClose: this.hide }}
        backgroundAccessibility={backgroundAccessibility}
        style={{ containerStyle: styles.box }}
      >
        <View style={styles.titleRow}>
          <View style={styles.heading}>
            {!hideIcon && <FontAwesome name="info-circle" style={[Primary, styles.icon]} />}
            <Text.H4 theme={this.theme} accessibilityRole="header" style={styles.headerText}>
              {headerText}
            </Text.H4>
          </View>
        </View>
        {/* A long explanation scrolls, so that the heading and the close button stay in view. */}
        <ScrollView style={styles.body} bounces={false}>
          {children}
        </ScrollView>
      </CustomAlertModal>
    );
  }
}

const styles = StyleSheet.create({
  box: { padding: 20 },
  titleRow: { flexDirection: 'row', alignItems: 'flex-start', marginBottom: 10 },
  // Keeps clear of the close button in the corner.
  heading: { flex: 1, flexDirection: 'row', alignItems: 'center', marginBottom: 10, marginRight: 24 },
  icon: { marginRight: 15, marginTop: 2 },
  headerText: { flex: 1 },
  body: { flexGrow: 0, flexShrink: 1 },
});
