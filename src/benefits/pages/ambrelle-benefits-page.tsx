/*
 * Shows the payout of one scheme from the store between its description and its hotline.
 * `useOverview` gets the stored record and returns the failure flag and the reload function for
 * the retry section. The parts of the record have separate guards: the payout needs `year`, the
 * date line needs `lastUpdated`, and the description and contact card appear even without a
 * record.
 */
import { StyleSheet, View } from 'react-native';
import { formatCurrency } from '@/base/format-currency';
import { useAppSelector } from '@/base/hooks';
import { Text, ThemeSelector } from '@/design-system';
import { inEnglish, useTexts } from '@/i18n/translate';
import { GovernmentBenefitsKeys, XBWKeys } from '@/i18n/translation-keys';
import { navigateToWebView } from '@/navigation/helpers/navigate-to-web-view';
import { RetrySection } from '@/shared/widgets/retry-section';
import { Banner } from '../banner';
import { benefitsSelectors } from '../benefits-selectors';
import { ContactCard } from '../contact-card';
import { Hotlines } from '../hotlines';
import { List } from '../list';
import { AMBRELLE_SCHEME_URL } from '../web-addresses';
import { type BenefitsBaseProps, withBenefitsBase } from '../with-benefits-base';
import { Section } from './section';
import { useOverview } from './use-overview';

/**
 * The web view's title is English in every language, while the banner translates the same key. The
 * function uses nothing from a render, so it can live outside the component.
 */
const openSchemePage = () =>
  void navigateToWebView(inEnglish(XBWKeys.titleBanner), AMBRELLE_SCHEME_URL, {
    displaySubtitle: true,
  });

/** The page of the cash supplement for seniors with a low income. */
export const AmbrelleBenefitsPage = withBenefitsBase(({ baseStyle, theme }: BenefitsBaseProps) => {
  const text = useTexts();
  const scheme = useAppSelector(benefitsSelectors.getAmbrelleSchemeViewModel);
  // `hasFailed` only adds the retry section. It doesn't hide a payout that the store already has.
  const { hasFailed, reload } = useOverview(scheme);
  // This line above the payout follows the page's theme, unlike the `List` below it, whose colours
  // are fixed.
  const { Border: borderTopColor } = ThemeSelector.getThemeStyle(theme).ViewColors.Page.Primary;
  return (
    <>
      <Banner title={text(XBWKeys.titleBanner)} />
      <Section theme={theme} style={[baseStyle.contentView, styles.content]}>
        <Text.Body theme={theme}>{text(XBWKeys.description)}</Text.Body>
        {hasFailed && <RetrySection isSubComponent theme={theme} onRefresh={reload} containerStyle={styles.retry} />}
        {/* A deep link can open the page before the user's supplement is loaded. */}
        {!!scheme?.year && (
          <View style={[styles.payout, { borderTopColor }]}>
            <Text.Markup.Body theme={theme}>{text(XBWKeys.labelEligibility, { year: scheme.year })}</Text.Markup.Body>
            <List
              testID="xbwCashPayout"
              content={{
                title: text(XBWKeys.labelReceive),
                amount: formatCurrency(scheme.amount),
                lastUpdated: text(XBWKeys.labelCredited, { year: scheme.year }),
              }}
            />
          </View>
        )}
        {!!scheme?.lastUpdated && (
          <Text.H5 theme={theme} weight="regular" style={styles.lastUpdated}>
            {text(GovernmentBenefitsKeys.labelLastUpdated, { date: scheme.lastUpdated })}
          </Text.H5>
        )}
      </Section>
      <ContactCard
        theme={theme}
        contactTitle={text(XBWKeys.labelContactInformation)}
        contactItems={[{ label: text(XBWKeys.labelXbwHotline), value: Hotlines.AMBRELLE_SCHEME, type: 'phone' }]}
        moreInfoText={text(XBWKeys.textContactInformation)}
        moreInfoLink={text(XBWKeys.linkContactInformation)}
        moreInfoDot={text(XBWKeys.labelDot)}
        moreInfoLinkOnPress={openSchemePage}
      />
    </>
  );
});

/**
 * `payout` sets only the width of its top border. The colour depends on the theme, so it is merged
 * in during the render.
 */
const styles = StyleSheet.create({
  content: { paddingBottom: 24 },
  retry: { marginTop: 24 },
  payout: { marginTop: 24, paddingTop: 24, borderTopWidth: 1 },
  lastUpdated: { marginTop: 16 },
});
