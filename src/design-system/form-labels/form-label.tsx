import { useRef } from 'react';
import { Text as PlatformText, StyleSheet, View } from 'react-native';
import { InfoTooltipIcon } from '../info-tooltip/info-tooltip-icon';
import { Text } from '../text';
import { type Theme, ThemeSelector } from '../theme';
import { InfoTooltipModal, type InfoTooltipModalProps } from './info-tooltip-modal';

export type LabelLink = { text: string; onPress: () => void };

type FormLabelProps = {
  text?: string;
  hyperlink?: LabelLink;
  /** With these props, an icon after the label opens an explanation. */
  infoTooltipModalProps?: InfoTooltipModalProps;
  /** Screen readers read this text in place of the whole line. */
  accessibilityLabel?: string;
  theme?: Theme;
};

/** The line with the label above an input. */
export function FormLabel({ text, hyperlink, infoTooltipModalProps, accessibilityLabel, theme }: FormLabelProps) {
  const tooltip = useRef<InfoTooltipModal>(null);
  const { TextColors } = ThemeSelector.getThemeStyle(theme);
  return (
    <View style={styles.row}>
      <PlatformText allowFontScaling={false} accessibilityLabel={accessibilityLabel} style={styles.line}>
        <Text.Form theme={theme} style={{ color: TextColors.Secondary }}>
          {text}
        </Text.Form>
        {hyperlink && (
          <>
            {'  '}
            <Text.Hyperlink theme={theme} testID="hyperlink" onPress={hyperlink.onPress}>
              {hyperlink.text}
            </Text.Hyperlink>
          </>
        )}
        {infoTooltipModalProps && (
          <>
            {' '}
            <InfoTooltipIcon
              theme={theme}
              accessibilityLabel={infoTooltipModalProps.headerText ?? text}
              onPress={() => tooltip.current?.show()}
              style={styles.icon}
            />
          </>
        )}
      </PlatformText>
      {infoTooltipModalProps && <InfoTooltipModal {...infoTooltipModalProps} ref={tooltip} />}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'flex-end', marginBottom: 0 },
  // Enlarges the touch area without changing the height of the line.
  icon: { paddingVertical: 14, marginVertical: -14, paddingRight: 14, marginRight: -14 },
  line: { flexShrink: 1, marginRight: 4 },
});
