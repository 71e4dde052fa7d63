/*
 * Draws one modal page of the package: a description, a list of uses and a link to the website.
 * `BenefitsBaseModal` receives the title as a key and looks it up, while `UsageBullets` and
 * `FindOutMore` receive finished texts. The content sits in `contentView`, because the modal's
 * frame has no side padding of its own.
 */
import { View } from 'react-native';
import { Text } from '@/design-system';
import { useTexts } from '@/i18n/translate';
import { ZGPKeys } from '@/i18n/translation-keys';
import { QUELLARY_URL } from '../../web-addresses';
import { BenefitsBaseModal, baseStyle, theme } from './benefits-base-modal';
import { FindOutMore } from './find-out-more';
import { UsageBullets } from './usage-bullets';

/**
 * The four usage texts must differ in every language, since `UsageBullets` uses them as React
 * keys.
 */
export function ZgpQuellaryPage() {
  const text = useTexts();
  return (
    <BenefitsBaseModal titleKey={ZGPKeys.listTitleQuellary}>
      <View style={baseStyle.contentView}>
        <View style={baseStyle.mainSection}>
          <Text.Markup.H4 theme={theme} headingWeight="regular">
            {text(ZGPKeys.descriptionPageQuellary)}
          </Text.Markup.H4>
        </View>
        <UsageBullets
          theme={theme}
          header={text(ZGPKeys.labelQuellaryUsage)}
          bulletItems={[
            text(ZGPKeys.listQuellaryUsage1),
            text(ZGPKeys.listQuellaryUsage2),
            text(ZGPKeys.listQuellaryUsage3),
            text(ZGPKeys.listQuellaryUsage4),
          ]}
        />
        <FindOutMore label={text(ZGPKeys.linkQuellaryFindOutMore)} title="Quellary" url={QUELLARY_URL} />
      </View>
    </BenefitsBaseModal>
  );
}
