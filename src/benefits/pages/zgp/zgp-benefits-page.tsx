/*
 * Draws the entry page of the package: a banner, an alert with the package's message, one bar for
 * each part, and the hotlines. The bars come from the constant `parts`, so they and the hotlines
 * are shown even while the package is loading or after loading has failed. Pressing a bar wraps
 * that part's page in a modal and pushes it on the navigation stack. This page takes its theme
 * from `withBenefitsBase`, whereas the pages in the modals import the fixed theme of
 * `BenefitsBaseModal`.
 */
import { type ComponentType, createElement } from 'react';
import { type ImageSourcePropType, StyleSheet, View } from 'react-native';
import aegivorIcon from '@/assets/benefits/ic-aegivor.png';
import outpatientIcon from '@/assets/benefits/ic-outpatient.png';
import quellaryIcon from '@/assets/benefits/ic-quellary.png';
import tendrixIcon from '@/assets/benefits/ic-tendrix.png';
import verdalisIcon from '@/assets/benefits/ic-verdalis.png';
import { useAppSelector } from '@/base/hooks';
import type { RouteScreenProps } from '@/base/route-params';
import { testPropsWithTestIdByOS } from '@/base/test-props';
import { BarSelectorGroup, ThemeSelector } from '@/design-system';
import { useTexts } from '@/i18n/translate';
import { GovernmentBenefitsKeys, ZGPKeys } from '@/i18n/translation-keys';
import { titledModal } from '@/navigation/helpers/titled-modal';
import { RetrySection } from '@/shared/widgets/retry-section';
import { AlertBoxContactNo } from '../../alert-box-contact-no';
import { Banner } from '../../banner';
import { benefitsSelectors } from '../../benefits-selectors';
import { ContactCard } from '../../contact-card';
import { Hotlines } from '../../hotlines';
import { type BenefitsBaseProps, withBenefitsBase } from '../../with-benefits-base';
import { useOverview } from '../use-overview';
import { ZgpAegivorPage } from './zgp-aegivor-page';
import { ZgpOutpatientCarePage } from './zgp-outpatient-care-page';
import { ZgpQuellaryPage } from './zgp-quellary-page';
import { ZgpTendrixPage } from './zgp-tendrix-page';
import { ZgpVerdalisCardPage } from './zgp-verdalis-card-page';

interface PackagePart {
  /**
   * A translation key. The text is looked up on each render, because `parts` is built once, before
   * a language is known to the page.
   */
  titleKey: string;
  icon: ImageSourcePropType;
  /**
   * Used twice: as the test id of the bar and as the screen name that `titledModal` receives. The
   * values equal the route names of the same pages in `schemePageScreens`.
   */
  screenName: string;
  /**
   * Created without props, so a page must get its texts and data by itself.
   */
  page: ComponentType;
}

/**
 * The order here is the order of the bars on the page.
 */
const parts: readonly PackagePart[] = [
  {
    titleKey: ZGPKeys.listTitleVerdalis,
    icon: verdalisIcon,
    screenName: 'zgpVerdalisCard',
    page: ZgpVerdalisCardPage,
  },
  { titleKey: ZGPKeys.listTitleQuellary, icon: quellaryIcon, screenName: 'zgpQuellary', page: ZgpQuellaryPage },
  {
    titleKey: ZGPKeys.listTitleOutpatient,
    icon: outpatientIcon,
    screenName: 'zgpOutpatientCare',
    page: ZgpOutpatientCarePage,
  },
  { titleKey: ZGPKeys.listTitleTendrix, icon: tendrixIcon, screenName: 'zgpTendrix', page: ZgpTendrixPage },
  { titleKey: ZGPKeys.listTitleAegivor, icon: aegivorIcon, screenName: 'zgpAegivor', page: ZgpAegivorPage },
];

type Props = RouteScreenProps<'zgpBenefits'> & BenefitsBaseProps;

/** The page of the package for younger seniors. Each part of the package opens in a modal. */
export const ZgpBenefitsPage = withBenefitsBase(({ navigation, theme }: Props) => {
  const text = useTexts();
  const { zelmoraGenerationPackage } = useAppSelector(benefitsSelectors.getBenefitsViewModel);
  // The package is read from the store's view model and handed to `useOverview`, which reports a
  // failure and offers `reload` for the retry section. The package can be undefined, hence the
  // optional access to `message` below.
  const { hasFailed, reload } = useOverview(zelmoraGenerationPackage);
  const { Page } = ThemeSelector.getThemeStyle(theme).ViewColors;

  // Every part opens in the same `basicModal` route, so the content travels as an element in the
  // parameters. The modal's title is a finished string from the time of the press, but the page
  // inside looks up its own texts.
  const open = ({ page, screenName }: PackagePart) =>
    navigation.push('basicModal', titledModal(text(GovernmentBenefitsKeys.titleNav), screenName, createElement(page)));

  return (
    <>
      <Banner title={text(ZGPKeys.titleBannerZgp)} />
      <View style={{ backgroundColor: Page.Secondary.Background }}>
        <AlertBoxContactNo testID="zg-card-benefits-page-action-needed" message={zelmoraGenerationPackage?.message} />
        {hasFailed && <RetrySection theme={theme} onRefresh={reload} containerStyle={styles.retry} />}
        <BarSelectorGroup
          theme={theme}
          sideMargin
          titleSize="larger"
          style={[styles.parts, { backgroundColor: Page.Primary.Background }]}
          selectorStyle={styles.part}
          attributes={parts.map((part) => ({
            ...testPropsWithTestIdByOS(part.screenName),
            title: text(part.titleKey),
            iconSource: part.icon,
            // Calls `open` on the press, so no page element is created while the bars are drawn.
            onPress: () => open(part),
          }))}
        />
        <ContactCard
          theme={theme}
          contactTitle={text(ZGPKeys.titleContactInfo)}
          contactItems={[
            { label: text(ZGPKeys.labelContactInfoTopUp), value: Hotlines.VERDALIS_CARD, type: 'phone' },
            { label: text(ZGPKeys.labelContactInfoGeneralEnquiries), value: Hotlines.GENERAL_ENQUIRIES, type: 'phone' },
            {
              label: text(ZGPKeys.labelContactInfoLostCardHealthcare),
              value: Hotlines.LOST_CARD_AND_HEALTHCARE,
              type: 'phone',
            },
          ]}
        />
      </View>
    </>
  );
});

const styles = StyleSheet.create({
  retry: { marginVertical: 16 },
  parts: { paddingHorizontal: 20, paddingVertical: 24 },
  part: { paddingVertical: 16 },
});
