import { useRef } from 'react';
import { type StyleProp, StyleSheet, TouchableOpacity, View, type ViewStyle } from 'react-native';
import { touchArea } from '@/platform/ui/touch-area';
import { InfoTooltipModal, type InfoTooltipModalProps } from '../form-labels/info-tooltip-modal';
import { Text } from '../text';
import { shrinkingText } from '../text/shrinking-text';
import { ThemeSelector } from '../theme';
import { InfoTooltipIcon } from './info-tooltip-icon';

type InfoTooltipProps = InfoTooltipModalProps & {
  /** Shown before the icon. */
  selectorText?: string;
  style?: StyleProp<ViewStyle>;
};

/** A text with an info icon. A press on either of them opens an explanation. */
export function InfoTooltip({ selectorText, style, ...modalProps }: InfoTooltipProps) {
  const { theme, headerText } = modalProps;
  const modal = useRef<InfoTooltipModal>(null);
  const { TextColors } = ThemeSelector.getThemeStyle(theme);
  return (
    <>
      <TouchableOpacity
        accessibilityRole="button"
        accessibilityLabel={selectorText || headerText}
        {...touchArea(12)}
        onPress={() => modal.current?.show()}
        style={style}
      >
        <View style={styles.row}>
          {selectorText ? (
            <Text.Body theme={theme} weight="semi-bold" style={[styles.text, { color: TextColors.Hyperlink }]}>
              {`${selectorText}  `}
            </Text.Body>
          ) : null}
          <InfoTooltipIcon />
        </View>
      </TouchableOpacity>
      <InfoTooltipModal {...modalProps} ref={modal} />
    </>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center' },
  text: shrinkingText,
});
