import type { ScreenMap } from '@/navigation/helpers/screen-map';
import { DesignSystemPage } from './design-system-page';
import { DSButtonsPage } from './ds-buttons-page';
import { DSCardPage } from './ds-card-page';
import { DSCarouselHorizontalSliderPage } from './ds-carousel-horizontal-slider-page';
import { DSComponentsPage } from './ds-components-page';
import { DSFormPage } from './ds-form-page';
import { DSHeroPage } from './ds-hero-page';
import { DSLabelsPage } from './ds-labels-page';
import { DSViewsPage } from './ds-views-page';

/** Pages that show every component of the design system with sample content. */
export const DesignPagesScreens: ScreenMap = {
  designSystemPage: {
    get component() {
      return DesignSystemPage;
    },
  },
  dsLabelsPage: {
    get component() {
      return DSLabelsPage;
    },
  },
  dsHeroPage: {
    get component() {
      return DSHeroPage;
    },
  },
  dsFormsPage: {
    get component() {
      return DSFormPage;
    },
  },
  dsCardPage: {
    get component() {
      return DSCardPage;
    },
  },
  dsButtonsPage: {
    get component() {
      return DSButtonsPage;
    },
  },
  dsViewsPage: {
    get component() {
      return DSViewsPage;
    },
  },
  dsGeneralPage: {
    get component() {
      return DSComponentsPage;
    },
  },
  dsCarouselPage: {
    get component() {
      return DSCarouselHorizontalSliderPage;
    },
  },
};
