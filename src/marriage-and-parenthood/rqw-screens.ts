/*
 * Registers the calculator's pages under their route names: the introduction, the three pages of
 * questions and the result. All share the options that hide the header.
 */
import { EserviceContentId } from '@/digital-service/eservice-ids';
import { constructEServiceScreenNameId } from '@/digital-service/screen-names';
import type { ScreenMap } from '@/navigation/helpers/screen-map';
import { ChildBenefitsCalculatorPage } from './child-benefits-calculator-page';
import { ChildParticularPage } from './questions/child-particular-page';
import { HouseholdParticularsPage } from './questions/household-particulars-page';
import { UserParticularsPage } from './questions/user-particulars-page';
import { FamilySupportCalculatorResultPage } from './result/family-support-calculator-result-page';

/** Hides the navigation header, because the pages have their own masthead. */
const options = { headerShown: false };

/**
 * The keys are the route names. Code that navigates by name, such as the replacement with the
 * introduction, must change along with them.
 */
export const rqwScreens = {
  rqwChildBenefitsCalculatorPage: {
    // A getter reads the import only when the component is asked for, so an import cycle can't hit
    // a page that isn't initialized yet.
    get component() {
      return ChildBenefitsCalculatorPage;
    },
    setScreenName: () => `rqwChildBenefitsCalculatorPage${constructEServiceScreenNameId(EserviceContentId.service30)}`,
    options,
  },
  rqwUserParticularsPage: {
    get component() {
      return UserParticularsPage;
    },
    options,
  },
  rqwChildParticularsPage: {
    get component() {
      return ChildParticularPage;
    },
    options,
  },
  rqwHouseholdParticularsPage: {
    get component() {
      return HouseholdParticularsPage;
    },
    options,
  },
  rqwFamilySupportCalculatorResultPage: {
    get component() {
      return FamilySupportCalculatorResultPage;
    },
    options,
  },
} satisfies ScreenMap;
