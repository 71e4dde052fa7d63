import { type StyleProp, StyleSheet, type TextStyle, type ViewStyle } from 'react-native';
import { type Theme, ThemeSelector } from '../theme';

export type AlertModalStyles = {
  positionStyle: ViewStyle;
  touchableViewStyle: ViewStyle;
  containerStyle: ViewStyle;
  title: TextStyle;
  description: TextStyle;
  buttonStyle: ViewStyle;
  buttonRow: ViewStyle;
  oneRowSecondaryButton: ViewStyle;
  oneRowPrimaryButton: ViewStyle;
  closeIconContainer: ViewStyle;
  closeIcon: TextStyle;
};

export type AlertModalStyleOverrides = { [Entry in keyof AlertModalStyles]?: StyleProp<AlertModalStyles[Entry]> };

export function alertModalStyles(theme?: Theme): AlertModalStyles {
  const { ViewColors, IconStyles, ComponentColors } = ThemeSelector.getThemeStyle(theme);
  const { Background, Border } = ViewColors.Page.Primary;
  return {
    positionStyle: { flex: 1, justifyContent: 'center' },
    touchableViewStyle: { position: 'absolute', width: '100%', height: '100%', backgroundColor: 'black', opacity: 0.8 },
    containerStyle: {
      width: '90%',
      maxHeight: '90%',
      padding: 40,
      backgroundColor: Background,
      alignSelf: 'center',
      borderRadius: 8,
    },
    title: { textAlign: 'center', marginTop: 0, marginBottom: 40 },
    description: { textAlign: 'center', marginBottom: 50 },
    buttonStyle: { borderRadius: 3, borderWidth: 0 },
    buttonRow: { flexDirection: 'row', justifyContent: 'space-between' },
    oneRowSecondaryButton: { flex: 1, borderWidth: 1, borderColor: Border, borderRadius: 4, marginRight: 15 },
    oneRowPrimaryButton: { flex: 1 },
    // Lies above the content, which may extend into the corner.
    closeIconContainer: { position: 'absolute', top: 0, right: 0, zIndex: 1 },
    closeIcon: { ...IconStyles.ModalIcons, color: ComponentColors.ModalBox.Icon_Close, padding: 10 },
  };
}

const merged = <S extends ViewStyle | TextStyle>(base: S, override: StyleProp<S>): S => ({
  ...base,
  ...StyleSheet.flatten(override),
});

export const withOverrides = (base: AlertModalStyles, style: AlertModalStyleOverrides = {}): AlertModalStyles => ({
  positionStyle: merged(base.positionStyle, style.positionStyle),
  touchableViewStyle: merged(base.touchableViewStyle, style.touchableViewStyle),
  containerStyle: merged(base.containerStyle, style.containerStyle),
  title: merged(base.title, style.title),
  description: merged(base.description, style.description),
  buttonStyle: merged(base.buttonStyle, style.buttonStyle),
  buttonRow: merged(base.buttonRow, style.buttonRow),
  oneRowSecondaryButton: merged(base.oneRowSecondaryButton, style.oneRowSecondaryButton),
  oneRowPrimaryButton: merged(base.oneRowPrimaryButton, style.oneRowPrimaryButton),
  closeIconContainer: merged(base.closeIconContainer, style.closeIconContainer),
  closeIcon: merged(base.closeIcon, style.closeIcon),
});
