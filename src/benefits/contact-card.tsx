/*
 * Renders a card with a heading, one labelled contact for each entry of `contactItems`, and an
 * optional last paragraph that can contain a link. The caller passes finished texts and the press
 * handler, and the card keeps no state. The optional parts depend on each other: without
 * `moreInfoText`, neither the link nor `moreInfoDot` appears.
 */
import { StyleSheet, View } from 'react-native';
import { testPropsWithTestIdByOS } from '@/base/test-props';
import { Text, type Theme, ThemeSelector, ViewWithShadow, WITHOUT_SIDE_SHADOWS } from '@/design-system';
import { ContactItem } from '@/shared/widgets/contact-item';

interface ContactCardProps {
  contactTitle: string;
  /**
   * Label and value together form the React key, so no two entries may share both.
   */
  contactItems: readonly { label: string; value: string; type: 'phone' | 'email' }[];
  theme?: Theme;
  /** Prefix of the link's test id. */
  testID?: string;
  /** The last paragraph: this text, then the link on a line of its own, then `moreInfoDot`. */
  moreInfoText?: string;
  /**
   * Shown only if `moreInfoLinkOnPress` is given too. Otherwise the paragraph runs straight from
   * `moreInfoText` to `moreInfoDot`.
   */
  moreInfoLink?: string;
  moreInfoDot?: string;
  moreInfoLinkOnPress?: () => unknown;
}

/** Telephone numbers and email addresses for questions about a benefit. */
export function ContactCard(props: ContactCardProps) {
  const { contactTitle, contactItems, theme, testID } = props;
  const { moreInfoText, moreInfoLink, moreInfoDot, moreInfoLinkOnPress } = props;
  const { ViewColors, TextStyles } = ThemeSelector.getThemeStyle(theme);
  const { Background: backgroundColor } = ViewColors.Page.Primary;
  // The link gets these metrics explicitly, to match the regular H4 paragraph around it.
  const { fontSize, lineHeight } = TextStyles.h4Regular;
  return (
    <ViewWithShadow
      theme={theme}
      shadowPositions={{ top: true, bottom: true }}
      style={WITHOUT_SIDE_SHADOWS}
      contentContainerStyle={[styles.card, { backgroundColor }]}
    >
      <Text.H3 theme={theme} accessibilityRole="header">
        {contactTitle}
      </Text.H3>
      {contactItems.map(({ label, value, type }) => (
        <View key={`${label} ${value}`} style={styles.contact}>
          <Text.H5 theme={theme}>{label}</Text.H5>
          <ContactItem contact={value} type={type} theme={theme} />
        </View>
      ))}
      {!!moreInfoText && (
        <Text.H4 theme={theme} weight="regular" style={styles.contact}>
          {moreInfoText}
          {!!moreInfoLink && moreInfoLinkOnPress && (
            <Text.Hyperlink
              theme={theme}
              {...testPropsWithTestIdByOS(testID ? `${testID}linkOut` : 'contactInfoLinkOut')}
              style={{ fontSize, lineHeight }}
              onPress={() => moreInfoLinkOnPress()}
            >
              {`\n${moreInfoLink}`}
            </Text.Hyperlink>
          )}
          {moreInfoDot}
        </Text.H4>
      )}
    </ViewWithShadow>
  );
}

/**
 * `contact` also spaces the last paragraph, so a new margin moves both.
 */
const styles = StyleSheet.create({
  card: { padding: 20 },
  contact: { marginTop: 16 },
});
