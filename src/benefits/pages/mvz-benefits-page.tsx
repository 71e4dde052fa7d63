import { Schemes } from '@contracts/benefits/benefit-enumerations';
import { Fragment, useEffect, useEffectEvent, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import mentavoHero from '@/assets/benefits/hero-mentavo.png';
import { AsyncActionErrorType, isErrorOfType } from '@/base/async-errors';
import { formatCurrency } from '@/base/format-currency';
import { useAppDispatch, useAppSelector } from '@/base/hooks';
import { Logger } from '@/base/logger';
import { testPropsWithTestIdByOS } from '@/base/test-props';
import { getExternalScreenName } from '@/base/url-utilities';
import { Accordion, BarSelectorGroup, Text, ThemeSelector } from '@/design-system';
import { useTexts } from '@/i18n/translate';
import { GovernmentBenefitsKeys } from '@/i18n/translation-keys';
import { navigateToWebView } from '@/navigation/helpers/navigate-to-web-view';
import { DashedLine } from '@/platform/ui/dashed-line';
import { LoginRequiredText } from '@/shared/widgets/login-required-text';
import { RetrySection } from '@/shared/widgets/retry-section';
import { Banner } from '../banner';
import { benefitsActions } from '../benefits-actions';
import { BenefitsServices } from '../benefits-client';
import { benefitsSelectors } from '../benefits-selectors';
import { useListForGuests } from '../use-list-for-guests';
import { MENTAVO_CLAIMS_URL, MENTAVO_COURSES_URL, MENTAVO_CREDIT_URL } from '../web-addresses';
import { type BenefitsBaseProps, withBenefitsBase } from '../with-benefits-base';
import { CreditSection } from './credit-section';
import { hasLineBelow } from './mentavo-groups';
import { Section } from './section';

const PORTAL = 'My Mentavo';

/**
 * The page of the credit for courses, with links to the portal where the user spends it. Only the title is translated.
 */
export const MvzBenefitsPage = withBenefitsBase(({ baseStyle, theme, languageCode }: BenefitsBaseProps) => {
  const dispatch = useAppDispatch();
  const text = useTexts();
  const mvzBenefitDataViewModel = useAppSelector(benefitsSelectors.getMentavoViewModel);
  const [hasFailed, setFailed] = useState(false);
  useListForGuests();

  async function reloadBenefits() {
    try {
      const benefits = await BenefitsServices.getBenefits(languageCode, true, [Schemes.MENTAVO]);
      dispatch(benefitsActions.updateBenefitsAndHistory(benefits, true));
      setFailed(false);
    } catch (error) {
      Logger.debug('MVZBenefitsPage reloadBenefits error', error);
      // A newer load has cancelled this one, and handles its own errors.
      if (!isErrorOfType(error, AsyncActionErrorType.REQUEST_CANCELLED)) setFailed(true);
    }
  }
  const open = useEffectEvent(() => {
    if (!mvzBenefitDataViewModel) void reloadBenefits();
  });
  useEffect(() => open(), []);

  const redirectToExternalPages = (url: string, suffix?: string) =>
    void navigateToWebView(PORTAL, url, {
      canLinkOut: true,
      startInLoading: false,
      onDismissModal: reloadBenefits,
      screenName: getExternalScreenName(suffix ? `${PORTAL}_${suffix}` : PORTAL),
    });
  const portalRow = (title: string, url: string, testID: string) =>
    ({
      ...testPropsWithTestIdByOS(testID),
      title,
      type: 'slim',
      textStyle: 'hyperlink',
      accessibilityRole: 'link',
      onPress: () => redirectToExternalPages(url, title),
    }) as const;

  const isUnavailable = mvzBenefitDataViewModel ? Boolean(mvzBenefitDataViewModel.error) : hasFailed;
  const groups = mvzBenefitDataViewModel?.groupedSchemes ?? [];
  const { Background: backgroundColor } = ThemeSelector.getThemeStyle(theme).ViewColors.Page.Primary;
  return (
    <>
      <Banner
        imageSource={mentavoHero}
        title={text(GovernmentBenefitsKeys.labelMvx)}
        isDarkTheme={false}
        testID="mvz-banner"
      />
      <Section theme={theme} shadowPositions={{}} style={[baseStyle.contentView, styles.content]}>
        <Text.H4 theme={theme} weight="regular">
          Mentavo Credit aims to support Estavians aged 25 and above in skills development and lifelong learning.
        </Text.H4>
        <Text.Hyperlink
          {...testPropsWithTestIdByOS('mentavo-credit-website')}
          theme={theme}
          style={baseStyle.hyperlinkView}
          onPress={() => redirectToExternalPages(MENTAVO_CREDIT_URL)}
        >
          More about the Mentavo Credit
        </Text.Hyperlink>
        <Text.Body theme={theme} weight="semi-bold">
          Available Mentavo Credit
        </Text.Body>
        {isUnavailable ? (
          <RetrySection isSubComponent theme={theme} onRefresh={reloadBenefits} containerStyle={styles.retry} />
        ) : (
          <>
            <Text.H1 theme={theme}>{formatCurrency(mvzBenefitDataViewModel?.availableCredits)}</Text.H1>
            <Text.H5 theme={theme} weight="regular" style={styles.lastUpdated}>
              {`Last updated on ${mvzBenefitDataViewModel?.lastUpdated ?? ''}`}
            </Text.H5>
            <Accordion
              title="View details"
              accessibilityLabel="View details"
              testID="mvz-view-details"
              theme={theme}
              selectorStyle={{ backgroundColor, borderBottomWidth: 0 }}
            >
              {groups.map((group, index) => (
                <Fragment key={index}>
                  <CreditSection theme={theme} groupedSchemes={group} />
                  {hasLineBelow(groups, index) && (
                    <View style={styles.line}>
                      <DashedLine dash={5} gap={8} thickness={0.5} color="rgb(164,164,164)" />
                    </View>
                  )}
                </Fragment>
              ))}
            </Accordion>
          </>
        )}
        <View {...testPropsWithTestIdByOS('mvz-bar-selector-group')}>
          <BarSelectorGroup
            theme={theme}
            titleSize="larger"
            attributes={[
              {
                ...portalRow('View transaction history', MENTAVO_CLAIMS_URL, 'mvz-view-transaction'),
                children: <LoginRequiredText theme={theme} loginIcon={styles.lock} />,
              },
              portalRow('View courses', MENTAVO_COURSES_URL, 'mvz-view-courses'),
            ]}
          />
        </View>
      </Section>
    </>
  );
});

const styles = StyleSheet.create({
  content: { paddingBottom: 24 },
  retry: { marginVertical: 16 },
  lastUpdated: { marginBottom: 16 },
  line: { marginHorizontal: 20, marginTop: 1.5, marginBottom: 21.5 },
  lock: { width: 16, height: 16 },
});
