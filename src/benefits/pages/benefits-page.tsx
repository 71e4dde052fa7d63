/*
 * Shows a banner and an introduction, then a login box for guests or the list of benefits for
 * users who are logged in. `useBenefitsLoad` reports the login and whether loading failed, but the
 * benefits don't pass through the page: `YourBenefits` reads them and the history from the store.
 * `transformBenefitsToBenefitsList` makes the rows, and a press hands the row's id to
 * `navigateToBenefitPage`. A failure or an empty list ends in a hint that links to all schemes.
 */
import { StyleSheet, View } from 'react-native';
import residentsHero from '@/assets/benefits/hero-residents.png';
import seniorsHero from '@/assets/benefits/hero-seniors.png';
import { DefaultAuthFailureMessages } from '@/auth/auth-failure-messages';
import { authenticator } from '@/auth/authenticator';
import { attempt } from '@/base/attempt';
import { useAppSelector } from '@/base/hooks';
import { navigateToRoute } from '@/base/root-routes';
import type { RouteScreenProps } from '@/base/route-params';
import { testPropsWithTestIdByOS } from '@/base/test-props';
import { AlertBox, BarSelector, Text, type Theme, ThemeSelector } from '@/design-system';
import { useTexts } from '@/i18n/translate';
import { GovernmentBenefitsKeys } from '@/i18n/translation-keys';
import { isSenior } from '@/profile/profile-helpers';
import { userProfileSelectors } from '@/profile/user-profile-slice';
import { LoginRequiredText } from '@/shared/widgets/login-required-text';
import { Banner } from '../banner';
import { benefitsSelectors } from '../benefits-selectors';
import { benefitsHistorySelectors } from '../benefits-slice';
import { type BenefitsBaseProps, withBenefitsBase } from '../with-benefits-base';
import { transformBenefitsToBenefitsList } from './benefits-list';
import { navigateToBenefitPage } from './open-benefit';
import { useBenefitsLoad } from './use-benefits-load';

const Keys = GovernmentBenefitsKeys;

/**
 * The navigator supplies the route's props, and `withBenefitsBase` adds the style, theme and
 * language.
 */
type Props = RouteScreenProps<'benefitsList'> & BenefitsBaseProps;

/** Lists the user's benefits. Each row opens the benefit's page. */
export const BenefitsPageComponent = withBenefitsBase(({ navigation, baseStyle, theme, languageCode }: Props) => {
  const text = useTexts();
  // Affects only the banner and the introduction. The rows are built the same way for everyone.
  const isForSeniors = isSenior(useAppSelector(userProfileSelectors.getUserProfile));
  // The hook needs the language because benefits are requested per language: after a switch from
  // English to Chinese, a second request follows.
  const { isLoggedIn, hasError } = useBenefitsLoad(languageCode);
  return (
    <>
      <Banner
        imageSource={isForSeniors ? seniorsHero : residentsHero}
        testID={`${isForSeniors ? '' : 'non-'}senior-benefits-banner`}
      />
      <View style={[baseStyle.contentView, styles.content]}>
        <Text.H2 theme={theme} accessibilityRole="header">
          {text(Keys.titlePage)}
        </Text.H2>
        <Text.Body theme={theme} style={styles.description}>
          {text(isForSeniors ? Keys.descriptionSenior : Keys.descriptionNonSenior)}
        </Text.Body>
        {isLoggedIn ? (
          <>
            <Text.H3 theme={theme} accessibilityRole="header">
              {text(Keys.labelYourBenefits)}
            </Text.H3>
            <LoginRequiredText theme={theme} loginTitle={styles.loginRequired} />
            <YourBenefits theme={theme} hasError={hasError} navigation={navigation} />
          </>
        ) : (
          <LoginBox theme={theme} />
        )}
      </View>
    </>
  );
});

function LoginBox({ theme }: { theme: Theme }) {
  const text = useTexts();
  const { Secondary: color } = ThemeSelector.getThemeStyle(theme).TextColors;
  // Nothing needs to happen here after a login: once `isLoggedIn` turns true, the page replaces
  // this box with the list. `attempt` gets a function, so the login starts inside it.
  const logIn = () => void attempt('Login', () => authenticator.authenticate(DefaultAuthFailureMessages, false));
  return (
    <AlertBox {...testPropsWithTestIdByOS('login-alert-box')} theme={theme}>
      <Text.Body theme={theme} weight="semi-bold" style={{ color }}>
        {text(Keys.labelMessageAlertAuvent)}
      </Text.Body>
      <Text.Hyperlink theme={theme} {...testPropsWithTestIdByOS('login-text')} onPress={logIn}>
        {text(Keys.linkMessageAlertAuvent) + text(Keys.labelDot)}
      </Text.Hyperlink>
    </AlertBox>
  );
}

interface SchemesHintProps {
  /** `before` and `after` are the texts around the link, which opens the list of all schemes. */
  before: string;
  link: string;
  /**
   * Follows the link directly, whereas `before` gets a space added. A text that needs a gap must
   * bring its own, as the error hint does; the other hint passes only a closing mark.
   */
  after: string;
  testID: string;
  theme: Theme;
}

/**
 * The link is nested in the body text, so that it wraps as part of the sentence.
 */
const SchemesHint = ({ before, link, after, testID, theme }: SchemesHintProps) => (
  <AlertBox {...testPropsWithTestIdByOS(testID)} type="warning" theme={theme}>
    <Text.Body theme={theme} weight="semi-bold">
      {`${before} `}
      <Text.Hyperlink theme={theme} onPress={() => navigateToRoute('governmentSchemes')}>
        {link}
      </Text.Hyperlink>
      {after}
    </Text.Body>
  </AlertBox>
);

/**
 * `hasError` comes down from the page, because the hook that reports it also has to run for
 * guests.
 */
type YourBenefitsProps = Pick<Props, 'navigation' | 'theme'> & { hasError: boolean };

function YourBenefits({ navigation, theme, hasError }: YourBenefitsProps) {
  const text = useTexts();
  const benefits = useAppSelector(benefitsSelectors.getBenefitsViewModel);
  const history = useAppSelector(benefitsHistorySelectors.getBenefitsHistory);
  // Either source is enough: `hasError` comes from the page's load, `benefits.error` from the
  // store. The check comes before the rows are built, so an error hides even benefits that the
  // store still holds.
  if (hasError || benefits.error) {
    return (
      <SchemesHint
        theme={theme}
        testID="error-alert-box"
        before={text(Keys.messageAlertBenefitsError)}
        link={text(Keys.linkAlertBenefitsError)}
        after={` ${text(Keys.messageAlertBenefitsError2)}`}
      />
    );
  }
  // The history can be undefined while the store has no benefits slice. It then counts as empty,
  // which leaves only the benefits that need no history.
  const rows = transformBenefitsToBenefitsList(benefits, history);
  // Covers both null, for missing benefits, and an empty list.
  if (!rows?.length) {
    return (
      <SchemesHint
        theme={theme}
        testID="coming-soon-alert-box"
        before={text(Keys.labelMessageAlertNoBenefitsFound)}
        link={text(Keys.linkMessageAlertNoBenefitsFound)}
        after={text(Keys.labelDot)}
      />
    );
  }
  // The id serves as key and in the test id, since it stays the same when a change of language
  // alters the titles. Only the row at index 0 is marked as first.
  return (
    <View testID="benefits-list">
      {rows.map(({ id, title, isActionNeeded }, index) => (
        <BarSelector
          key={id}
          theme={theme}
          title={title}
          titleSize="larger"
          isFirstElement={index === 0}
          testID={`barSelector-${id}`}
          warningMessage={isActionNeeded ? text(Keys.labelActionNeeded) : undefined}
          onPress={() => navigateToBenefitPage(navigation, id)}
        />
      ))}
    </View>
  );
}

/**
 * `content` comes after the shared `contentView` style in the array, so its bottom padding wins.
 */
const styles = StyleSheet.create({
  content: { paddingBottom: 24 },
  description: { marginTop: 8, marginBottom: 24 },
  loginRequired: { marginTop: 8, marginBottom: 16 },
});
