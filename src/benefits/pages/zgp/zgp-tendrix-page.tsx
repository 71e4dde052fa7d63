/*
 * Draws one modal page of the package: two introductory paragraphs, a description under its own
 * heading, a list of benefits and a link to the website. The shared `theme` and `baseStyle` come
 * from the same module as the frame, so text, background and border match. The title of the web
 * view is fixed in English, but the label of the link is translated.
 */
import { StyleSheet, View } from 'react-native';
import { Text } from '@/design-system';
import { useTexts } from '@/i18n/translate';
import { ZGPKeys } from '@/i18n/translation-keys';
import { TENDRIX_LIFE_URL } from '../../web-addresses';
import { BenefitsBaseModal, baseStyle, theme } from './benefits-base-modal';
import { FindOutMore } from './find-out-more';
import { UsageBullets } from './usage-bullets';

/**
 * The border under the main section has 24 on both sides: the section's bottom padding above it
 * and the heading's top margin below it.
 */
export function ZgpTendrixPage() {
  const text = useTexts();
  return (
    <BenefitsBaseModal titleKey={ZGPKeys.listTitleTendrix}>
      <View style={baseStyle.contentView}>
        <View style={baseStyle.mainSection}>
          <Text.Markup.H4 theme={theme} headingWeight="regular">
            {text(ZGPKeys.descriptionPageTendrix)}
          </Text.Markup.H4>
          <Text.Markup.H4 theme={theme} headingWeight="regular" style={styles.second}>
            {text(ZGPKeys.descriptionPageTendrix2)}
          </Text.Markup.H4>
        </View>
        <Text.H4 theme={theme} accessibilityRole="header" style={baseStyle.heading}>
          {text(ZGPKeys.labelAboutTendrix)}
        </Text.H4>
        <Text.H4 theme={theme} weight="regular">
          {text(ZGPKeys.textAboutTendrix)}
        </Text.H4>
        <UsageBullets
          theme={theme}
          header={text(ZGPKeys.labelTendrixLifeBenefits)}
          bulletItems={[
            text(ZGPKeys.listTendrixLifeBenefits1),
            text(ZGPKeys.listTendrixLifeBenefits2),
            text(ZGPKeys.listTendrixLifeBenefits3),
            text(ZGPKeys.listTendrixLifeBenefits4),
          ]}
        />
        <FindOutMore label={text(ZGPKeys.linkTendrixFindOutMore)} title="About Tendrix Life" url={TENDRIX_LIFE_URL} />
      </View>
    </BenefitsBaseModal>
  );
}

/**
 * Separates the second introductory paragraph from the first, as both are in the same section.
 */
const styles = StyleSheet.create({ second: { marginTop: 48 } });
