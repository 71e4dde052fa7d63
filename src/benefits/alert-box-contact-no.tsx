import { StyleSheet, View } from 'react-native';
import { testPropsWithTestIdByOS } from '@/base/test-props';
import { Text, TextTypeEnum, Theme, ThemeSelector } from '@/design-system';
import { os } from '@/platform/device';
import { ActionNeeded } from './action-needed';

interface AlertBoxContactNoProps {
  /** HTML that may contain links to telephone numbers. Without a message, nothing is rendered. */
  message?: string;
  testID?: string;
}

const theme = Theme.THEME_2;
const { hyperlink, utility } = ThemeSelector.getThemeStyle(theme).TextStyles;
const paragraphStyle = os === 'android' ? 'font-weight: 600' : '';

/** Tells a senior what to do for a benefit and whom to call. Always in the seniors' larger type. */
export function AlertBoxContactNo({ message, testID = 'alert-box-contact-no-action-needed' }: AlertBoxContactNoProps) {
  if (!message) return null;
  return (
    <ActionNeeded theme={theme} style={styles.box} testID={testID}>
      <View {...testPropsWithTestIdByOS(`${testID}-text`)}>
        <Text.Html theme={theme} baseTextTypeEnum={TextTypeEnum.UTILITY} style={styles.text} linkStyle={styles.link}>
          {`<p style="${paragraphStyle}">${message}</p>`}
        </Text.Html>
      </View>
    </ActionNeeded>
  );
}

const styles = StyleSheet.create({
  box: { marginHorizontal: 0 },
  text: { textAlign: 'center' },
  link: { ...hyperlink, fontSize: utility.fontSize, textDecorationLine: 'none' },
});
