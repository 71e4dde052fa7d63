import type { RqwHouseholdTooltipsLogging } from '@contracts/analytics/vocabulary';
import { type RefObject, useRef } from 'react';
import { type Text as PlatformText, StyleSheet, View } from 'react-native';
import {
  getDisableAccessibilityProps,
  InfoTooltipModal,
  Text,
  TextField,
  type TextFieldProps,
  type Theme,
} from '@/design-system';
import { os } from '@/platform/device';
import { logTooltipCount } from '../rqw-analytics';
import { useDelayedFocus } from './use-delayed-focus';

type HouseholdFieldProps = Pick<
  TextFieldProps,
  'label' | 'defaultValue' | 'updateValue' | 'mask' | 'prefix' | 'maxLength' | 'errorMsg' | 'testID'
> & {
  title: string;
  explanation: readonly string[];
  /** The name of the explanation in the analytics. */
  itemId: RqwHouseholdTooltipsLogging;
  titleTestID?: string;
  linkTestID?: string;
  tooltipTestID: string;
  fieldRef: RefObject<TextField | null>;
  theme: Theme;
};

/** Gives screen readers time to leave the explanation after it has closed. */
const FOCUS_DELAY = 1000;

/** A field for a number about the household, with a link to an explanation of what it includes. */
export function HouseholdField(props: HouseholdFieldProps) {
  const { title, explanation, itemId, titleTestID, linkTestID, tooltipTestID, fieldRef, theme, ...fieldProps } = props;
  const link = useRef<PlatformText>(null);
  const tooltip = useRef<InfoTooltipModal>(null);
  const focusLater = useDelayedFocus();
  const spokenTitle = title.toLowerCase();
  return (
    <>
      <Text.H4 theme={theme} accessibilityRole="header" testID={titleTestID}>
        {title}
      </Text.H4>
      <Text.Hyperlink
        ref={link}
        theme={theme}
        accessibilityRole="link"
        accessibilityLabel={`Learn more, ${spokenTitle}`}
        testID={linkTestID}
        onPress={() => tooltip.current?.show()}
        style={styles.link}
      >
        Learn more
      </Text.Hyperlink>
      <TextField
        {...fieldProps}
        ref={fieldRef}
        theme={theme}
        keyboardType={os === 'ios' ? 'numeric' : 'phone-pad'}
        buttonAccessibility={{ accessibilityRole: 'button', accessibilityLabel: `clear ${spokenTitle}` }}
        // Keeps screen readers on the field when the keyboard closes.
        onBlur={() => void fieldRef.current?.focus(true)}
      />
      <InfoTooltipModal
        ref={tooltip}
        theme={theme}
        headerText={title}
        hideIcon
        backgroundAccessibility={getDisableAccessibilityProps()}
        onPress={() => logTooltipCount(itemId)}
        onClose={() => focusLater(link, FOCUS_DELAY)}
      >
        <View testID={tooltipTestID} style={styles.explanation}>
          {explanation.map((item, index) => (
            <Text.Body key={item} theme={theme} bulleted readOrder index={index + 1} totalNumber={explanation.length}>
              {item}
            </Text.Body>
          ))}
        </View>
      </InfoTooltipModal>
    </>
  );
}

const styles = StyleSheet.create({
  link: { alignSelf: 'flex-start', marginTop: 4, marginBottom: 16 },
  explanation: { gap: 12 },
});
