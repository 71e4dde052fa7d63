/*
 * Draws one modal page of the package: an introduction, a description with a link, a block for
 * each age group with its percentage, a disclaimer and a warning. `BenefitsBaseModal` supplies the
 * scrolling frame and the banner and looks up the title key itself, while the other texts are
 * looked up here. The page takes no props and loads nothing, so the package page can create it
 * from the component alone.
 */
import { StyleSheet, View } from 'react-native';
import { AlertBox, Text } from '@/design-system';
import { useTexts } from '@/i18n/translate';
import { ZGPKeys } from '@/i18n/translation-keys';
import { openWebsite } from '../../open-website';
import { AEGIVOR_LIFE_URL, PREMIUM_SUBSIDIES_URL } from '../../web-addresses';
import { BenefitsBaseModal, baseStyle, theme } from './benefits-base-modal';
import { FindOutMore } from './find-out-more';

/** Some translations have several blank lines between the notes. */
const BLANK_LINES = /\n{3,}/g;

/**
 * Holds translation keys, not texts, because the array is built once when the module loads. The
 * texts are looked up on render, and `age` stays a stable React key when the language changes.
 */
const subsidies = [
  { age: ZGPKeys.label6075NextBirthday, percentage: ZGPKeys.label5Percent },
  { age: ZGPKeys.label76AndAbove, percentage: ZGPKeys.label10Percent },
];

/**
 * Shortens blank space in the alert after the lookup: four line breaks in a row become two, and
 * two stay two. The space before the premium label is part of the template string, since JSX would
 * drop it at the line break.
 */
export function ZgpAegivorPage() {
  const text = useTexts();
  return (
    <BenefitsBaseModal titleKey={ZGPKeys.listTitleAegivor}>
      <View style={baseStyle.contentView}>
        <View style={baseStyle.mainSection}>
          <Text.Markup.H4 theme={theme} headingWeight="regular">
            {text(ZGPKeys.descriptionPageAegivor)}
          </Text.Markup.H4>
        </View>
        <Text.H4 theme={theme} accessibilityRole="header" style={baseStyle.heading}>
          {text(ZGPKeys.labelAboutAegivor)}
        </Text.H4>
        <Text.H4 theme={theme} weight="regular">
          {text(ZGPKeys.textAboutAegivor)}
        </Text.H4>
        <FindOutMore label={text(ZGPKeys.linkAegivorFindOutMore)} title="Aegivor Life" url={AEGIVOR_LIFE_URL} />
        {subsidies.map(({ age, percentage }) => (
          <View key={age} style={styles.subsidy}>
            <Text.Markup.H4 theme={theme}>{text(age)}</Text.Markup.H4>
            <Text.H4 theme={theme} weight="regular">
              {text(ZGPKeys.labelAdditionalSubsidy)}
            </Text.H4>
            <Text.Body theme={theme}>
              <Text.H2 theme={theme}>{text(percentage)}</Text.H2>
              {` ${text(ZGPKeys.labelAnnualPremium)}`}
            </Text.Body>
          </View>
        ))}
        <Text.Markup.Body theme={theme} style={styles.disclaimer}>
          {text(ZGPKeys.labelAdditionalSubsidyDisclaimer)}
        </Text.Markup.Body>
        <AlertBox type="warning" theme={theme}>
          <Text.Markup.H5
            theme={theme}
            headingWeight="regular"
            hyperlinkCallback={() => openWebsite(PREMIUM_SUBSIDIES_URL, { title: 'Premiums and Subsidies' })}
          >
            {text(ZGPKeys.messageAegivorAlert).replace(BLANK_LINES, '\n\n')}
          </Text.Markup.H5>
        </AlertBox>
      </View>
    </BenefitsBaseModal>
  );
}

const styles = StyleSheet.create({
  subsidy: { marginTop: 24 },
  disclaimer: { marginVertical: 24 },
});
