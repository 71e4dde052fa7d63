/*
 * Draws one modal page of the package: a description with a captioned picture of the card, a list
 * of its uses, a list about redeeming the top-up, and a link to the website. The frame and banner
 * come from `BenefitsBaseModal`, and both lists use `UsageBullets`, which adds the space above
 * each. The texts are looked up during render, while the caption's colour is fixed when the module
 * loads.
 */
import { Image, StyleSheet, View } from 'react-native';
import verdalisCard from '@/assets/benefits/verdalis-card.png';
import { Text, ThemeSelector } from '@/design-system';
import { useTexts } from '@/i18n/translate';
import { ZGPKeys } from '@/i18n/translation-keys';
import { VERDALIS_CARD_URL } from '../../web-addresses';
import { BenefitsBaseModal, baseStyle, theme } from './benefits-base-modal';
import { FindOutMore } from './find-out-more';
import { UsageBullets } from './usage-bullets';

/**
 * Can be read once outside the component because `theme` is a constant. A theme that changes at
 * run time would need this lookup inside the render.
 */
const { Secondary: color } = ThemeSelector.getThemeStyle(theme).TextColors;

export function ZgpVerdalisCardPage() {
  const text = useTexts();
  return (
    <BenefitsBaseModal titleKey={ZGPKeys.listTitleVerdalis}>
      <View style={baseStyle.contentView}>
        <View style={baseStyle.mainSection}>
          <Text.Markup.H4 theme={theme} headingWeight="regular">
            {text(ZGPKeys.descriptionVerdalisSilverCard)}
          </Text.Markup.H4>
          <View style={styles.picture}>
            <Image source={verdalisCard} accessible={false} />
            <Text.XSmall theme={theme} style={{ color }}>
              {text(ZGPKeys.captionVerdalisCard)}
            </Text.XSmall>
          </View>
        </View>
        <UsageBullets
          theme={theme}
          header={text(ZGPKeys.labelVerdalisUsage)}
          bulletItems={[
            text(ZGPKeys.listVerdalisUsage1),
            text(ZGPKeys.listVerdalisUsage2),
            text(ZGPKeys.listVerdalisUsage3),
            text(ZGPKeys.listVerdalisUsage4),
          ]}
        />
        <UsageBullets
          theme={theme}
          header={text(ZGPKeys.labelVerdalisRedeemTopUp)}
          bulletItems={[
            text(ZGPKeys.listVerdalisRedeemTopUp1),
            text(ZGPKeys.listVerdalisRedeemTopUp2),
            text(ZGPKeys.listVerdalisRedeemTopUp3),
          ]}
        />
        <FindOutMore
          label={text(ZGPKeys.linkVerdalisFindOutMore)}
          title="Verdalis Silver Concession Card"
          url={VERDALIS_CARD_URL}
        />
      </View>
    </BenefitsBaseModal>
  );
}

/**
 * Centres the card at its own size above the caption. `gap` puts 8 between the two, so neither
 * needs a margin.
 */
const styles = StyleSheet.create({ picture: { alignItems: 'center', gap: 8, marginTop: 24 } });
