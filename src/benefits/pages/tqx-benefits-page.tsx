import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { AuthLevel } from '@/auth/auth-level';
import { authenticator } from '@/auth/authenticator';
import { attempt } from '@/base/attempt';
import { configCatSelector } from '@/base/config-cat-slice';
import { lastUpdatedDateTimeFormatter } from '@/base/dates/date-formats';
import { ZonedDateTime } from '@/base/dates/dates';
import { formatCurrency } from '@/base/format-currency';
import { useAppSelector } from '@/base/hooks';
import type { RouteScreenProps } from '@/base/route-params';
import { getExternalScreenName } from '@/base/url-utilities';
import { Text, ThemeSelector } from '@/design-system';
import { inEnglish, useTexts } from '@/i18n/translate';
import { TQXVKeys } from '@/i18n/translation-keys';
import { navigateToWebView } from '@/navigation/helpers/navigate-to-web-view';
import { RetrySection } from '@/shared/widgets/retry-section';
import { ActionNeeded } from '../action-needed';
import { Banner } from '../banner';
import { benefitsSelectors } from '../benefits-selectors';
import { ContactCard } from '../contact-card';
import { Hotlines } from '../hotlines';
import { List } from '../list';
import { TOLLVANE_URL } from '../web-addresses';
import { type BenefitsBaseProps, withBenefitsBase } from '../with-benefits-base';
import { NotEligiblePrompt } from './not-eligible-prompt';
import { Section } from './section';
import { specialCashRow } from './tollvane-rules';
import { useOverview } from './use-overview';

type Props = RouteScreenProps<'tqxBenefits'> & BenefitsBaseProps;

/** The page of the Tollvane: cash and savings that help with higher prices. */
export const TqxBenefitsPage = withBenefitsBase(({ navigation, baseStyle, theme }: Props) => {
  const text = useTexts();
  const voucher = useAppSelector(benefitsSelectors.getTollvaneViewModel);
  const { isAnswered, hasFailed, reload } = useOverview(voucher);
  const specialCash = specialCashRow(useAppSelector(configCatSelector.getConfigCatKeys), voucher?.lastUpdatedRaw);
  const [isAuthenticating, setAuthenticating] = useState(false);
  // Without an answer from the backend, the app doesn't know whether the user has a Tollvane.
  const hasNone = !voucher && isAnswered && !isAuthenticating;

  const goHome = () => navigation.navigate('MainBottomTab', { screen: 'HomeStack' });

  async function handleLoginAuvent() {
    setAuthenticating(true);
    const result = await attempt('Login', () => authenticator.authenticate());
    if (result?.isCancelled()) return setAuthenticating(false);
    if (!result?.isSuccessful() || !result.isSameUser) return goHome();
    setAuthenticating(false);
    await reload();
  }

  const visitTqxWebsite = () =>
    void navigateToWebView(text(TQXVKeys.titleBanner), TOLLVANE_URL, {
      displaySubtitle: true,
      screenName: getExternalScreenName(inEnglish(TQXVKeys.titleBanner)),
    });
  const signUpLink = () => void navigateToWebView('Get My Tollvane', TOLLVANE_URL, { displaySubtitle: true });

  const notice = (html: string | undefined, onPressLink: () => void) =>
    !!html && (
      <ActionNeeded theme={theme} style={styles.notice}>
        <Text.Markup.Body theme={theme} bodyWeight="semi-bold" style={styles.centred} hyperlinkCallback={onPressLink}>
          {html}
        </Text.Markup.Body>
      </ActionNeeded>
    );
  const renderList = (title: string, dollars = 0, testID?: string) =>
    dollars > 0 && <List testID={testID} content={{ title, amount: formatCurrency(dollars) }} />;

  const { Border: borderTopColor } = ThemeSelector.getThemeStyle(theme).ViewColors.Page.Primary;
  return (
    <>
      <Banner title={text(TQXVKeys.titleBanner)} />
      <Section theme={theme} style={[baseStyle.contentView, styles.content]}>
        <Text.Body theme={theme}>{text(TQXVKeys.description)}</Text.Body>
        <View style={[styles.voucher, { borderTopColor }]}>
          {notice(voucher?.message, signUpLink)}
          <Text.H3 theme={theme} accessibilityRole="header" style={styles.heading}>
            {voucher?.year ? text(TQXVKeys.labelTollvane, { '20XX': voucher.year }) : text(TQXVKeys.titleBanner)}
          </Text.H3>
          {hasFailed && <RetrySection isSubComponent theme={theme} onRefresh={reload} containerStyle={styles.retry} />}
          {hasNone && <Text.Body theme={theme}>No Tollvane</Text.Body>}
          {renderList(text(TQXVKeys.labelCash), voucher?.tqxRegular, 'cashPayout')}
          {renderList(specialCash.key && text(specialCash.key), voucher?.tqxSpecial, specialCash.testID)}
          {renderList(text(TQXVKeys.labelQuellary), voucher?.tqxQuellary)}
          {authenticator.currentAuthLevel !== AuthLevel.L2 && notice(voucher?.tqxAlert, handleLoginAuvent)}
        </View>
        {isAnswered && (
          <Text.H5 theme={theme} weight="regular" style={styles.lastUpdated}>
            {inEnglish(TQXVKeys.labelLastUpdatedTqxbenefitsPage, {
              date: voucher?.lastUpdated || lastUpdatedDateTimeFormatter.format(ZonedDateTime.now()),
            })}
          </Text.H5>
        )}
      </Section>
      <ContactCard
        theme={theme}
        contactTitle={text(TQXVKeys.titleContactInfo)}
        contactItems={[{ label: text(TQXVKeys.labelTqxHotline), value: Hotlines.TOLLVANE, type: 'phone' }]}
        moreInfoText={text(TQXVKeys.textContactInfo)}
        moreInfoLink={text(TQXVKeys.linkContactInfo)}
        moreInfoDot={text(TQXVKeys.textContactInfoDot)}
        moreInfoLinkOnPress={visitTqxWebsite}
      />
      <NotEligiblePrompt theme={theme} isNeeded={hasNone} onDismiss={goHome} />
    </>
  );
});

const styles = StyleSheet.create({
  content: { paddingBottom: 24 },
  voucher: { marginTop: 24, borderTopWidth: 1 },
  notice: { marginHorizontal: 0, marginTop: 24, marginBottom: 0 },
  heading: { marginTop: 24 },
  retry: { marginTop: 16 },
  centred: { textAlign: 'center' },
  lastUpdated: { marginTop: 16 },
});
