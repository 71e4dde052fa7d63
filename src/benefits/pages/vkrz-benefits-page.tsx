/*
 * Draws a page from fixed content and translated texts: a banner, a section with the tiers from
 * `chronicTiers`, and a contact card with the hotline. `withBenefitsBase` passes in the theme and
 * `baseStyle`, which go on to the shared widgets. `chronicTiers` gets the lookup function instead
 * of finished texts, so the tiers are built again in the current language on each render, and
 * `VkrzBenefits` formats their amounts. The website opens when the link in the contact card is
 * pressed.
 */
import { Text } from '@/design-system';
import { useTexts } from '@/i18n/translate';
import { VKRZKeys } from '@/i18n/translation-keys';
import { Banner } from '../banner';
import { ContactCard } from '../contact-card';
import { Hotlines } from '../hotlines';
import { openWebsite } from '../open-website';
import { VKRZ_URL } from '../web-addresses';
import { type BenefitsBaseProps, withBenefitsBase } from '../with-benefits-base';
import { chronicTiers } from './chronic-tiers';
import { Section } from './section';
import { VkrzBenefits } from './vkrz-benefits';

/** The page of the health subsidy. Its amounts are the same for everybody, so it loads nothing. */
export const VkrzBenefitsPage = withBenefitsBase(({ baseStyle, theme }: BenefitsBaseProps) => {
  const text = useTexts();
  return (
    <>
      <Banner theme={theme} title={text(VKRZKeys.titleBanner)} />
      <Section theme={theme} style={baseStyle.contentView}>
        <Text.Body theme={theme}>{text(VKRZKeys.descriptionPage)}</Text.Body>
        <VkrzBenefits theme={theme} benefitItems={chronicTiers(text)} />
      </Section>
      <ContactCard
        theme={theme}
        contactTitle={text(VKRZKeys.labelContactInformation)}
        contactItems={[{ label: text(VKRZKeys.labelVkrzHotline), value: Hotlines.VKRZ, type: 'phone' }]}
        moreInfoText={text(VKRZKeys.textVkrzContact)}
        moreInfoLink={text(VKRZKeys.linkVkrzContact)}
        moreInfoDot={text(VKRZKeys.textVkrzDot)}
        moreInfoLinkOnPress={() => openWebsite(VKRZ_URL, { title: 'VKRZ' })}
      />
    </>
  );
});
