/*
 * Lays out a field's label in a row with an optional tooltip icon. The link is nested in the
 * label's text, so it flows and wraps with it, while the icon stays a separate item beside the
 * text.
 */
import { StyleSheet, Text, View } from 'react-native';
import { Colors, FontSizes, LabelStyles } from '@/shared/widgets/app-theme';
import { InfoTooltip } from './info-tooltip';

export interface FormLabelProps {
  text: string;
  /**
   * `headerText` is only the accessible name of the icon; the opened window shows `body`.
   */
  infoTooltip?: { headerText: string; body: string };
  hyperlink?: { text: string; onPress: () => void };
}

/** The label of a field, with an optional link and tooltip. */
export const FormLabel = ({ text, infoTooltip, hyperlink }: FormLabelProps) => (
  <View style={styles.row}>
    <Text style={styles.text}>
      {text}
      {hyperlink && (
        <>
          {'  '}
          <Text testID="hyperlink" accessibilityRole="link" onPress={hyperlink.onPress} style={LabelStyles.hyperlink}>
            {hyperlink.text}
          </Text>
        </>
      )}
    </Text>
    {infoTooltip && (
      <InfoTooltip accessibilityLabel={infoTooltip.headerText} iconStyle={{ fontSize: FontSizes.H4 }}>
        <Text style={LabelStyles.body}>{infoTooltip.body}</Text>
      </InfoTooltip>
    )}
  </View>
);

/**
 * `flexShrink` lets a long label wrap instead of pushing the icon out of the row.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center' },
  text: { ...LabelStyles.h5, color: Colors.TEXT_SECONDARY, flexShrink: 1 },
});
