/*
 * Maps route names to page components, title options and, for the pages about one benefit, a
 * function that names the screen. `satisfies` checks the entries against `ScreenMap` but keeps the
 * exact route names in the type. The parts of the package have routes here too, although
 * `ZgpBenefitsPage` shows the same components in a modal without using these routes.
 */
import { GovernmentBenefitsKeys } from '@/i18n/translation-keys';
import type { ScreenMap } from '@/navigation/helpers/screen-map';
import { BenefitId, BenefitType } from './benefit-id';
import { AmbrelleBenefitsPage } from './pages/ambrelle-benefits-page';
import { BenefitsPageComponent } from './pages/benefits-page';
import { MvzBenefitsPage } from './pages/mvz-benefits-page';
import { TqxBenefitsPage } from './pages/tqx-benefits-page';
import { VkrzBenefitsPage } from './pages/vkrz-benefits-page';
import { ZgpAegivorPage } from './pages/zgp/zgp-aegivor-page';
import { ZgpBenefitsPage } from './pages/zgp/zgp-benefits-page';
import { ZgpOutpatientCarePage } from './pages/zgp/zgp-outpatient-care-page';
import { ZgpQuellaryPage } from './pages/zgp/zgp-quellary-page';
import { ZgpTendrixPage } from './pages/zgp/zgp-tendrix-page';
import { ZgpVerdalisCardPage } from './pages/zgp/zgp-verdalis-card-page';
import { constructBenefitsScreenNameId } from './screen-names';

/**
 * One object shared by several entries, so changing it in place would affect all of them. Its
 * title is a translation key.
 */
const titleOptions = { title: GovernmentBenefitsKeys.titleNav, translation: true };

/**
 * The id passed in decides the screen name, not the route name: `mvzBenefits` passes
 * `BenefitId.MENTAVO`.
 */
const detailsOf = (benefitId: BenefitId) => ({
  titleOptions,
  setScreenName: () => constructBenefitsScreenNameId(benefitId, BenefitType.DETAILS),
});

/** The list of benefits, and the pages of all benefits that aren't wallets. */
export const schemePageScreens = {
  benefitsList: {
    // A getter reads the imported page when `component` is accessed, not while the map is built,
    // so an import cycle can't make it read a page too early. Spreading an entry runs its getter
    // at once.
    get component() {
      return BenefitsPageComponent;
    },
    titleOptions,
  },
  mvzBenefits: {
    get component() {
      return MvzBenefitsPage;
    },
    ...detailsOf(BenefitId.MENTAVO),
  },
  zgpBenefits: {
    get component() {
      return ZgpBenefitsPage;
    },
    ...detailsOf(BenefitId.ZGP),
  },
  zgpVerdalisCard: {
    get component() {
      return ZgpVerdalisCardPage;
    },
    titleOptions: { title: '' },
  },
  zgpQuellary: {
    get component() {
      return ZgpQuellaryPage;
    },
    titleOptions: { title: '' },
  },
  zgpTendrix: {
    get component() {
      return ZgpTendrixPage;
    },
    titleOptions: { title: '' },
  },
  zgpAegivor: {
    get component() {
      return ZgpAegivorPage;
    },
    titleOptions: { title: '' },
  },
  zgpOutpatientCare: {
    get component() {
      return ZgpOutpatientCarePage;
    },
    titleOptions: { title: '' },
  },
  vkrzBenefits: {
    get component() {
      return VkrzBenefitsPage;
    },
    ...detailsOf(BenefitId.VKRZ),
  },
  tqxBenefits: {
    get component() {
      return TqxBenefitsPage;
    },
    ...detailsOf(BenefitId.TQX),
  },
  xbwBenefits: {
    get component() {
      return AmbrelleBenefitsPage;
    },
    ...detailsOf(BenefitId.XBW),
  },
} satisfies ScreenMap;
