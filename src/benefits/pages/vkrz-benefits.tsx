import { StyleSheet, View } from 'react-native';
import { inDollars } from '@/base/format-currency';
import { testPropsWithTestIdByOS } from '@/base/test-props';
import { Text, type Theme, ThemeSelector } from '@/design-system';
import { useTexts } from '@/i18n/translate';
import { VKRZKeys } from '@/i18n/translation-keys';
import { openWebsite } from '../open-website';

/** The subsidy for one kind of clinic visit. */
export interface SubsidyTier {
  title: string;
  subtitle: string;
  /** A web address, which turns the subtitle into a link. */
  subtitleLink?: string;
  /** The title of the web view that the link opens. */
  subtitleLinkTitle?: string;
  /** Shown above the amount. */
  subsidyTitle: string;
  /** In dollars. Several amounts are shown as a range from the lowest to the highest. */
  subsidyFee: readonly number[];
  cappedAmountTitle?: string;
  testID?: string;
  /** `subsidyFee` is the price that the user pays, not the subsidy. */
  isFixedFee?: boolean;
}

/** Formats the amount of a tier. A range starts on a new line. */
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
  // Removes the tags, since the whole line has one font weight. In languages that begin with the amount, `trimStart`
  // removes the line break before a range.
  return upTo(amount)
    .replace(/<[^>]*>/g, '')
    .trimStart();
}

interface VkrzBenefitsProps {
  benefitItems: readonly SubsidyTier[];
  theme?: Theme;
}

/** Lists the subsidies, one below the other. */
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
