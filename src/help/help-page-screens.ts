import { HelpAndSupportKeys } from '@/i18n/translation-keys';
import { MASTHEAD_STYLE } from '@/navigation/helpers/navigation-helpers';
import type { ScreenMap } from '@/navigation/helpers/screen-map';
import { ContactUsParticularsPage } from './contact-us-particulars-page';
import { ContactUsSelectCategoryPage } from './contact-us-select-category-page';
import { ContactUsShareExperiencePage } from './contact-us-share-experience-page';
import { ContactUsSuccessPage } from './contact-us-success-page';

const titleOptions = { title: HelpAndSupportKeys.labelContactUs, translation: true };

export const helpPageScreens = {
  contactUs: {
    get component() {
      return ContactUsSelectCategoryPage;
    },
    titleOptions,
  },
  contactUsShareExperience: {
    get component() {
      return ContactUsShareExperiencePage;
    },
    titleOptions,
  },
  contactUsParticulars: {
    get component() {
      return ContactUsParticularsPage;
    },
    titleOptions,
  },
  contactUsSuccess: {
    get component() {
      return ContactUsSuccessPage;
    },
    options: { headerStyle: MASTHEAD_STYLE, gestureEnabled: false },
    titleOptions: { title: '' },
    navBarOptions: { hideDefaultBackBtn: true },
  },
} satisfies ScreenMap;
