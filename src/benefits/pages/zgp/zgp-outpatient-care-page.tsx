/*
 * Draws the modal page about outpatient care in two sections, one for polyclinics with a tooltip
 * and one for clinics with the list of subsidies. `outpatientTiers` builds the list from
 * translated texts and fixed amounts, and reuses the two chronic tiers that the page of the health
 * subsidy also shows. `VkrzBenefits` turns the tiers into rows and formats the amounts. Nothing is
 * loaded, so the page depends on the language alone.
 */
import { Image, StyleSheet, View } from 'react-native';
import polyclinics from '@/assets/benefits/polyclinics.png';
import vkrzClinic from '@/assets/benefits/vkrz-clinic.png';
import { testPropsWithTestIdByOS } from '@/base/test-props';
import { InfoTooltip, Text, ThemeSelector } from '@/design-system';
import { inEnglish, useTexts } from '@/i18n/translate';
import { ZGPKeys } from '@/i18n/translation-keys';
import { HEALTH_SCREENING_URL, VKRZ_COVERAGE_URL, VKRZ_SUBSIDIES_URL } from '../../web-addresses';
import { chronicTiers } from '../chronic-tiers';
import { Section } from '../section';
import { type SubsidyTier, VkrzBenefits } from '../vkrz-benefits';
import { BenefitsBaseModal, baseStyle, theme } from './benefits-base-modal';
import { FindOutMore } from './find-out-more';

/**
 * Returns the tiers in display order. `feeLine` decides how each amount looks: `[23.5]` becomes
 * `$23.50` inside the "up to" text, `[16, 261.5]` becomes the range `$16 - $261.50` on a new line,
 * and `[2]` with `isFixedFee` becomes a plain `$2`. Titles must differ, because `VkrzBenefits`
 * uses them as React keys.
 */
function outpatientTiers(text: ReturnType<typeof useTexts>): SubsidyTier[] {
  // Taken by position, so `chronicTiers` must return the simple tier first and the complex one
  // second. Each `testID` below is set after the spread, so it wins over an id in the copied tier.
  const [simple, complex] = chronicTiers(text);
  return [
    {
      testID: 'commonIllnesses',
      title: text(ZGPKeys.labelOpVkrzCommonIllness),
      subtitle: text(ZGPKeys.textOpVkrzCommonIllness),
      subsidyTitle: text(ZGPKeys.labelSubsidyPerVisit),
      subsidyFee: [23.5],
    },
    { ...simple, testID: 'simpleChronic' },
    { ...complex, testID: 'complexChronic' },
    {
      testID: 'selectedDental',
      title: text(ZGPKeys.labelOpVkrzSelectedDental),
      subtitle: text(ZGPKeys.labelOpVkrzDependentProcedure),
      subsidyTitle: text(ZGPKeys.labelOpVkrzSubsidyProcedure),
      subsidyFee: [16, 261.5],
    },
    {
      testID: 'recommendedHealth',
      title: text(ZGPKeys.labelOpVkrzRecommendedHealthScreening),
      subtitle: text(ZGPKeys.labelOpVkrzDravelle),
      subtitleLink: HEALTH_SCREENING_URL,
      subtitleLinkTitle: inEnglish(ZGPKeys.labelOpVkrzDravelle),
      subsidyTitle: text(ZGPKeys.labelOpVkrzFixedFee),
      subsidyFee: [2],
      isFixedFee: true,
    },
  ];
}

export function ZgpOutpatientCarePage() {
  const text = useTexts();
  // `VkrzBenefits` draws a line between its tiers but none after the last. This page adds that
  // line above the coverage link, in the same border colour.
  const { Border: borderTopColor } = ThemeSelector.getThemeStyle(theme).ViewColors.Page.Primary;
  // Both links in the second section pass their own `testID`, since the default of `FindOutMore`
  // would give them the same one.
  return (
    <BenefitsBaseModal titleKey={ZGPKeys.listTitleOutpatient}>
      <Section theme={theme} style={[baseStyle.contentView, styles.block]}>
        <Text.H4 theme={theme} accessibilityRole="header">
          {text(ZGPKeys.labelOutpatientPolyclinics)}
        </Text.H4>
        <Image source={polyclinics} accessible={false} resizeMode="contain" style={styles.polyclinics} />
        <Text.Markup.H4 theme={theme} headingWeight="regular">
          {text(ZGPKeys.textOutpatientPolyclinicAnnouncement)}
        </Text.Markup.H4>
        <View {...testPropsWithTestIdByOS('polyclicnicLinkOut')} style={styles.tooltip}>
          <InfoTooltip
            theme={theme}
            hideIcon
            selectorText={text(ZGPKeys.outpatientPolyclinicsSocAlert)}
            headerText={text(ZGPKeys.outpatientPolyclinicsSocAlert)}
          >
            <Text.Body theme={theme}>{text(ZGPKeys.textOutpatientPolyclinicsSocAlert)}</Text.Body>
          </InfoTooltip>
        </View>
      </Section>
      <Section
        theme={theme}
        shadowPositions={{ top: true, bottom: true }}
        style={[baseStyle.contentView, styles.block]}
      >
        <Text.H4 theme={theme} accessibilityRole="header">
          {text(ZGPKeys.labelOutpatientPolyclinicsVkrz)}
        </Text.H4>
        <Image source={vkrzClinic} accessible={false} resizeMode="contain" style={styles.clinic} />
        <Text.Markup.H4 theme={theme} headingWeight="regular">
          {text(ZGPKeys.textOutpatientPolyclinicVkrz)}
        </Text.Markup.H4>
        <FindOutMore
          label={text(ZGPKeys.linkOutpatientFindOutMore)}
          title="VKRZ"
          url={VKRZ_SUBSIDIES_URL}
          testID="vkrzSubsidiesLinkOut"
        />
        <VkrzBenefits theme={theme} benefitItems={outpatientTiers(text)} />
        <View style={{ borderTopWidth: 1, borderTopColor }}>
          <FindOutMore
            label={text(ZGPKeys.linkFullListVkrzCoverage)}
            title="VKRZ"
            url={VKRZ_COVERAGE_URL}
            testID="vkrzCoverageLinkOut"
          />
        </View>
      </Section>
    </BenefitsBaseModal>
  );
}

/**
 * The `polyclinics` picture fills the width, and its height follows from the ratio: a width of 335
 * gives a height of 72. `height: 'auto'` replaces the image file's own height, which would
 * otherwise compete with the ratio.
 */
const styles = StyleSheet.create({
  block: { paddingBottom: 24 },
  polyclinics: { width: '100%', height: 'auto', aspectRatio: 335 / 72, marginVertical: 16 },
  clinic: { width: 55, height: 55, marginVertical: 16 },
  tooltip: { marginTop: 16 },
});
