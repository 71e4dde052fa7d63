/*
 * Serves the pages of several benefits, told apart by the id in the route. The outer component
 * turns the id into texts and a banner, or shows the not-found modal if there are none. The inner
 * one loads the wallet and lays it out. Because hooks can't be called conditionally, this split is
 * what keeps an unknown id from starting a wallet request.
 */
import type { RouteScreenProps } from '@/base/route-params';
import { Text } from '@/design-system';
import { PageNotFoundModal } from '@/error-pages/page-not-found-page';
import { useLanguage } from '@/i18n/translate';
import { openWebsite } from '../../open-website';
import { type BenefitsBaseProps, withBenefitsBase } from '../../with-benefits-base';
import { MaintenanceAlerts } from './maintenance-alerts';
import { usePaymentRails } from './payment-rails';
import { QjBalance } from './qj-balance';
import { mapQjBenefitSchemeToDisplayProps, type QjDisplayProps } from './qj-display-props';
import { ADMINISTRATOR_PHONE } from './scheme-contacts';
import { transformZkQjTransactionHistoryToGeneric } from './transaction-rows';
import { useWallet } from './use-wallet';
import { ViewList } from './view-list';
import { WalletAlert, WalletLayout, walletStyles } from './wallet-layout';
import { expiryOf } from './wallet-rules';

type PageProps = RouteScreenProps<'pursavoQjBenefits'>;

/** The wallet page of all national-service credits. */
export function PursavoQjPage({ navigation, route }: PageProps) {
  // The fallbacks keep the destructuring from throwing when the page is opened without parameters.
  const { benefitId = '', navActionTimestamp } = route.params ?? {};
  // The language hook runs as an argument here, ahead of the early return, so it is called on
  // every render as React requires.
  const display = mapQjBenefitSchemeToDisplayProps(benefitId, useLanguage());
  // Messages and deep links can contain any id.
  if (!display) return <PageNotFoundModal />;
  // The key makes React mount a new component when the id changes, so no state of the previous
  // wallet carries over to the next one.
  return <QjWallet key={benefitId} {...{ navigation, benefitId, display, navActionTimestamp }} />;
}

interface QjWalletProps extends Pick<PageProps, 'navigation'> {
  benefitId: string;
  display: QjDisplayProps;
  /**
   * Enters the `loadAgainFor` text below, so a new timestamp changes that text even while the same
   * benefit stays open.
   */
  navActionTimestamp?: number;
}

const DEACTIVATED = `This account has been deactivated. For more information, please contact the scheme administrator at ${ADMINISTRATOR_PHONE}.`;

const QjWallet = withBenefitsBase((props: QjWalletProps & BenefitsBaseProps) => {
  const { navigation, benefitId, display, navActionTimestamp, theme, languageCode } = props;
  const rails = usePaymentRails();
  // With the language "en" and the timestamp 5, the text is "en 5". Without a timestamp it is "en
  // undefined", which stays the same between renders.
  const { openHistory, ...loaded } = useWallet({
    navigation,
    benefitId,
    loadAgainFor: `${languageCode} ${navActionTimestamp}`,
    failureText: 'PursavoQjPage loadQjScheme error',
  });
  const { description, learnMoreText = 'Learn more', learnMoreLink, ...more } = display.mainSection;
  // Benefits without a screen name of their own get one from their id: "abc" would give
  // "external@.qj_learn_more_abc".
  const { learnMoreLinkScreenName = `external@.qj_learn_more_${benefitId}` } = more;
  const { viewParticipatingMerchantsLink: merchantsLink } = more;

  // Without a link this isn't an object but a falsy value, and so is the history row without a
  // campaign. The list of rows therefore has to accept gaps.
  const merchantsRow = merchantsLink && {
    title: 'View participating merchants',
    testID: 'view-participating-merchants',
    isLink: true,
    onPress: () => openWebsite(merchantsLink, { screenName: `external@.qj_view_participating_merchants_${benefitId}` }),
  };
  // A function, because the campaign arrives with the loaded wallet and is first known in the
  // footer.
  const historyRow = (campaign?: string) =>
    campaign && {
      title: display.viewListTransactionHistoryText ?? 'View transaction history',
      testID: 'view-transaction-history',
      onPress: () => openHistory({ campaign, toRows: transformZkQjTransactionHistoryToGeneric, showInfo: true }),
    };

  return (
    <WalletLayout
      {...loaded}
      theme={theme}
      benefitId={benefitId}
      banner={{
        imageSource: display.bannerImgSrc,
        title: display.title,
        isDarkTheme: display.isDarkTheme,
        subtitle: (textStyle) => (
          <Text.Body theme={theme} style={textStyle}>
            In partnership with{' '}
            <Text.Body theme={theme} weight="bold" style={textStyle}>
              Pursavo
            </Text.Body>
          </Text.Body>
        ),
      }}
      description={description}
      link={
        learnMoreLink
          ? { text: learnMoreText, onPress: () => openWebsite(learnMoreLink, { screenName: learnMoreLinkScreenName }) }
          : undefined
      }
      footer={(wallet) => (
        <ViewList
          theme={theme}
          prefix="qj"
          expiries={expiryOf(wallet).parts}
          rows={[merchantsRow, historyRow(wallet.agencyWithCampaign)]}
        />
      )}
    >
      {(wallet) =>
        wallet.activated ? (
          <>
            <MaintenanceAlerts theme={theme} {...rails} containerStyle={walletStyles.alert} />
            {!!display.taxAlertText && (
              <WalletAlert theme={theme} testID="qj-tax-alert-box">
                {display.taxAlertText}
              </WalletAlert>
            )}
            <QjBalance theme={theme} benefitId={benefitId} display={display} wallet={wallet} rails={rails} />
          </>
        ) : (
          <WalletAlert theme={theme} testID="account-deactivated-alert-box">
            {display.deactivatedAlertText ?? DEACTIVATED}
          </WalletAlert>
        )
      }
    </WalletLayout>
  );
});
