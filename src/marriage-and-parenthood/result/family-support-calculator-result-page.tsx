import { UserRatingsPages } from '@contracts/analytics/vocabulary';
import type { ChildBenefits } from '@contracts/rqw/rqw-benefits';
import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { TrackedScrollview } from '@/analytics/tracked-scrollview';
import { withPageTracker } from '@/analytics/with-page-tracker';
import { inDollars } from '@/base/format-currency';
import { useAppSelector } from '@/base/hooks';
import { getTheme } from '@/base/profile-state';
import type { RouteScreenProps, ScreenNavigation } from '@/base/route-params';
import { type AppState, store } from '@/base/store';
import { isRecord } from '@/base/unknown-values';
import { AlertBox, Button, Text, type Theme, ThemeSelector } from '@/design-system';
import { navigateToWebView } from '@/navigation/helpers/navigate-to-web-view';
import { cutStack } from '@/navigation/helpers/navigation-helpers';
import { withPageMasthead } from '@/navigation/helpers/page-masthead';
import { titledModal } from '@/navigation/helpers/titled-modal';
import { usePageInstead } from '@/navigation/helpers/use-page-instead';
import { UserRatingSection } from '@/user-ratings/user-rating-section';
import { logRqwCalculate } from '../rqw-analytics';
import {
  getRQWChildParticulars,
  getRQWUserGender,
  getRQWUserHouseholdIncome,
  getRQWUserHouseholdSize,
  getRQWUserMaritalStatus,
  getRQWUserWorkingStatus,
} from '../rqw-calculator-slice';
import { AccordionBody } from './accordion-body';
import { benefitsTotalForFamily, childTitleOf } from './benefit-amounts';
import { ChildBenefitsAccordion } from './child-benefits-accordion';
import { LeaveBenefitsModal } from './leave-benefits-modal';
import { MoreLink } from './more-link';
import { ResultAccordion } from './result-accordion';
import { UsageBullets } from './usage-bullets';
import { ENHANCED_SUPPORT_URL, FAMILY_BOOKLET_URL } from './web-addresses';

declare module '@/base/route-params' {
  interface RouteParams {
    rqwFamilySupportCalculatorResultPage: { childrenBenefits: readonly ChildBenefits[] };
  }
}

const TITLE = 'Your estimated benefits';

const TrackedPage = withPageMasthead(TrackedScrollview, { title: TITLE });

const openLeaveSchemes = (navigation: ScreenNavigation) =>
  navigation.navigate('basicModal', titledModal('Leave Schemes', 'rqwLeaveBenefitsModal', <LeaveBenefitsModal />));

const leaveCalculator = (navigation: ScreenNavigation) => cutStack(navigation, ({ name }) => !name.startsWith('rqw'));

const Estimate = ({ total, theme }: { total: string; theme: Theme }) => (
  <View accessible style={styles.estimate}>
    <Text.Body theme={theme}>Your family may enjoy up to</Text.Body>
    <Text.H1 theme={theme}>{total}</Text.H1>
    <Text.Body theme={theme}>in financial support*</Text.Body>
  </View>
);

function EstimateNotes({ theme }: { theme: Theme }) {
  const { fontSize, lineHeight } = ThemeSelector.getThemeStyle(theme).TextStyles.h5;
  const openEnhancements = () =>
    void navigateToWebView('Greater support for Estavians in starting and raising families', ENHANCED_SUPPORT_URL);
  return (
    <AlertBox theme={theme} type="warning">
      <UsageBullets
        theme={theme}
        header="*This estimate is based on:"
        bulletItems={[
          'your household size, income, child’s birth order or date of birth',
          'the maximum amount for Brevanti dollar-for-dollar matching',
          'and total child care subsidies you could receive on full-day programmes for your children from ages 0 – 6',
        ]}
        footer={
          <Text.H5 theme={theme} weight="regular">
            It may include support you have already received, such as the Cravelle Cash Gift.{'\n'}
            <Text.Hyperlink
              theme={theme}
              weight="semi-bold"
              accessibilityRole="link"
              onPress={openEnhancements}
              style={{ fontSize, lineHeight }}
            >
              Find out more about the 2024 Cravelle Scheme and other enhancements.
            </Text.Hyperlink>
          </Text.H5>
        }
        disclaimer="The estimated figure is based on the information you’ve entered and the final amount may differ according to eligibility criteria."
      />
    </AlertBox>
  );
}

function logCalculation(state: AppState): void {
  logRqwCalculate({
    rqwUserGender: getRQWUserGender(state),
    rqwUserMaritalStatus: getRQWUserMaritalStatus(state),
    rqwUserWorkingStatus: getRQWUserWorkingStatus(state),
    rqwChildParticulars: getRQWChildParticulars(state),
    rqwHouseholdSize: getRQWUserHouseholdSize(state),
    rqwUserHouseholdIncome: getRQWUserHouseholdIncome(state),
  });
}

/** Shows the result of a calculation, which only exists in the parameters of this route. */
function Page({ navigation, route }: RouteScreenProps<'rqwFamilySupportCalculatorResultPage'>) {
  const theme = useAppSelector(getTheme);
  const given = route.params?.childrenBenefits;
  const hasResult = Array.isArray(given);
  usePageInstead(navigation, !hasResult, 'rqwChildBenefitsCalculatorPage');
  useEffect(() => {
    if (hasResult) logCalculation(store.getState());
  }, [hasResult]);
  if (!hasResult) return null;

  const children = given.filter((child): child is ChildBenefits => isRecord(child) && isRecord(child.benefits));
  return (
    <TrackedPage theme={theme}>
      <Text.H1 theme={theme} accessibilityRole="header">
        {TITLE}
      </Text.H1>
      <Estimate theme={theme} total={inDollars(benefitsTotalForFamily(children))} />
      <EstimateNotes theme={theme} />
      <Text.H3 theme={theme} accessibilityRole="header" style={styles.heading}>
        In detail
      </Text.H3>
      {children.map((child, index) => (
        <ChildBenefitsAccordion key={index} theme={theme} title={childTitleOf(child)} benefits={child.benefits} />
      ))}
      <ResultAccordion theme={theme} title="Leave schemes">
        <AccordionBody
          theme={theme}
          content="With various leave schemes, working parents can now spend more quality time to care for and bond with their children. Such workplace support includes paid maternity leave, child care leave and more!"
        />
        <Text.Hyperlink
          theme={theme}
          accessibilityRole="link"
          onPress={() => openLeaveSchemes(navigation)}
          style={styles.link}
        >
          View leave schemes
        </Text.Hyperlink>
      </ResultAccordion>
      <ResultAccordion theme={theme} title="More support">
        <AccordionBody
          theme={theme}
          content="Parents may enjoy even more support not included in this calculator, such as parenthood tax reliefs/rebate, housing grants and more!"
        />
        <MoreLink
          theme={theme}
          text="View more"
          title="Making Estavia A Great Place For Families!"
          url={FAMILY_BOOKLET_URL}
        />
      </ResultAccordion>
      <UserRatingSection
        page={UserRatingsPages.familyCalculatorResultPage}
        containerStyle={styles.rating}
        testID="fc-user-rating-section"
      />
      <View style={styles.buttons}>
        <Button theme={theme} title="Done" onPress={() => leaveCalculator(navigation)} />
        <Button
          theme={theme}
          title="Start again"
          design="secondary"
          onPress={() => navigation.navigate('rqwChildBenefitsCalculatorPage')}
        />
      </View>
    </TrackedPage>
  );
}

export const FamilySupportCalculatorResultPage = withPageTracker()(Page);

const styles = StyleSheet.create({
  estimate: { marginVertical: 24 },
  heading: { marginTop: 32, marginBottom: 16 },
  link: { alignSelf: 'flex-start', marginTop: 12 },
  rating: { marginTop: 32 },
  buttons: { gap: 16, marginTop: 32 },
});
