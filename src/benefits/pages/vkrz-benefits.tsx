import { StyleSheet, View } from 'react-native';
import { inDollars } from '@/base/format-currency';
import { testPropsWithTestIdByOS } from '@/base/test-props';
import { Text, type Theme, ThemeSelector } from '@/design-system';
import { useTexts } from '@/i18n/translate';
import { VKRZKeys } from '@/i18n/translation-keys';
import { openWebsite } from '../open-website';

/** What a scheme pays for one kind of visit. */
export interface SubsidyTier {
  title: string;
  subtitle: string;
  /** Makes a link of the subtitle. */
  subtitleLink?: string;
  /** Of the web view that the link opens. */
  subtitleLinkTitle?: string;
  /** Stands above the amount. */
  subsidyTitle: string;
  /** In dollars. Of several amounts the lowest and the highest are shown. */
  subsidyFee: readonly number[];
  cappedAmountTitle?: string;
  testID?: string;
  /** What the user pays, not what the scheme does. */
  isFixedFee?: boolean;
}

/** A range stands on a line of its own. */
export function feeLine(
  { subsidyFee, isFixedFee }: Pick<SubsidyTier, 'subsidyFee' | 'isFixedFee'>,
  upTo: (subsidyAmount: string) => string,
): string {
  const [first = 0] = subsidyFee;
  if (isFixedFee) return inDollars(first);
  const amount =
    subsidyFee.length > 1
      ? `\n${inDollars(Math.min(...subsidyFee))} - ${inDollars(Math.max(...subsidyFee))}`
      : inDollars(first);
  // The line is drawn in one weight. Some languages begin with the amount, and need no line before it.
  return upTo(amount)
    .replace(/<[^>]*>/g, '')
    .trimStart();
}

interface VkrzBenefitsProps {
  benefitItems: readonly SubsidyTier[];
  theme?: Theme;
}

/** The kinds of visit, one below the other. */
export function VkrzBenefits({ benefitItems, theme }: VkrzBenefitsProps) {
  const text = useTexts();
  const { Border: borderTopColor } = ThemeSelector.getThemeStyle(theme).ViewColors.Page.Primary;
  return benefitItems.map((tier, index) => (
    <View
      key={tier.title}
      {...testPropsWithTestIdByOS(tier.testID)}
      style={[styles.tier, index > 0 && { borderTopWidth: 1, borderTopColor }]}
    >
      <Text.Body theme={theme} weight="bold">
        {tier.title}
      </Text.Body>
      <Subtitle tier={tier} theme={theme} />
      <Text.Body theme={theme} style={styles.caption}>
        {tier.subsidyTitle}
      </Text.Body>
      <Text.Markup.H2 theme={theme}>
        {feeLine(tier, (subsidyAmount) => text(VKRZKeys.labelUpTo, { subsidyAmount }))}
      </Text.Markup.H2>
      {!!tier.cappedAmountTitle && <Text.H5 theme={theme}>{tier.cappedAmountTitle}</Text.H5>}
    </View>
  ));
}

function Subtitle({ tier, theme }: { tier: SubsidyTier; theme?: Theme }) {
  const { subtitle, subtitleLink, subtitleLinkTitle, testID } = tier;
  if (!subtitle) return null;
  if (!subtitleLink) return <Text.Body theme={theme}>{subtitle}</Text.Body>;
  return (
    <Text.Hyperlink
      theme={theme}
      {...testPropsWithTestIdByOS(testID && `${testID}link`)}
      onPress={() => openWebsite(subtitleLink, { title: subtitleLinkTitle })}
    >
      {subtitle}
    </Text.Hyperlink>
  );
}

const styles = StyleSheet.create({
  tier: { paddingVertical: 24 },
  caption: { marginTop: 16 },
});
