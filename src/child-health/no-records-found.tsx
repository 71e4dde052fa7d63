import type { ReactNode } from 'react';
import {
  Image,
  type ImageSourcePropType,
  ScrollView,
  type StyleProp,
  StyleSheet,
  View,
  type ViewStyle,
} from 'react-native';
import icNoChildRecords from '@/assets/child-health/no-child-records.png';
import { JXQ_EMAIL } from '@/base/environment';
import { testPropsWithTestIdByOS } from '@/base/test-props';
import { Text, type Theme, ThemeSelector, ViewStyles } from '@/design-system';
import { openEmail } from '@/shared/device/links';

interface Props {
  title: string;
  bodyText?: string;
  image: ImageSourcePropType;
  children?: ReactNode;
  style?: StyleProp<ViewStyle>;
  testID: string;
  theme?: Theme;
}

export function NoRecordsFound({ title, bodyText, image, children, style, testID, theme }: Props) {
  const { Background: backgroundColor } = ThemeSelector.getThemeStyle(theme).ViewColors.Page.Secondary;
  return (
    <ScrollView
      {...testPropsWithTestIdByOS(testID)}
      style={[styles.block, { backgroundColor }]}
      contentContainerStyle={styles.place}
    >
      <View style={[styles.content, style]}>
        <Image source={image} accessible={false} />
        <Text.Body theme={theme} weight="semi-bold" accessibilityRole="header" style={styles.text}>
          {title}
        </Text.Body>
        {bodyText ? <SmallText theme={theme}>{bodyText}</SmallText> : null}
        {children}
      </View>
    </ScrollView>
  );
}

export const NoChildrenFound = ({ theme }: { theme?: Theme }) => (
  <NoRecordsFound
    testID="no-children-found"
    image={icNoChildRecords}
    title="No Child Records"
    bodyText="You have no child records in Recordia for children under 21 years old."
    theme={theme}
  />
);

const SmallText = ({ theme, children }: { theme?: Theme; children: ReactNode }) => (
  <Text.H5 theme={theme} weight="regular" style={styles.text}>
    {children}
  </Text.H5>
);

interface ContactProps {
  /** Says what is missing. */
  text: string;
  /** A text after the email address. */
  end?: string;
  theme?: Theme;
}

/** Tells the user what is missing, and whom they can contact. */
export function TextWithContact({ text, end = '', theme }: ContactProps) {
  const { fontSize, lineHeight } = ThemeSelector.getThemeStyle(theme).TextStyles.h5Regular;
  return (
    <>
      <SmallText theme={theme}>{text}</SmallText>
      <SmallText theme={theme}>
        {'\nFor further queries, please contact Halvenor Board at '}
        <Text.Hyperlink theme={theme} onPress={() => void openEmail(JXQ_EMAIL)} style={{ fontSize, lineHeight }}>
          {JXQ_EMAIL}
        </Text.Hyperlink>
        {end}
      </SmallText>
    </>
  );
}

const styles = StyleSheet.create({
  block: { flex: 1 },
  place: { flexGrow: 1, justifyContent: 'center' },
  content: { alignItems: 'center', paddingHorizontal: ViewStyles.Page.paddingHorizontal, paddingVertical: 24 },
  text: { textAlign: 'center', marginTop: 8 },
});
