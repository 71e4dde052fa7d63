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
  designSystemPage: { component: DesignSystemPage },
  dsLabelsPage: { component: DSLabelsPage },
  dsHeroPage: { component: DSHeroPage },
  dsFormsPage: { component: DSFormPage },
  dsCardPage: { component: DSCardPage },
  dsButtonsPage: { component: DSButtonsPage },
  dsViewsPage: { component: DSViewsPage },
  dsGeneralPage: { component: DSComponentsPage },
  dsCarouselPage: { component: DSCarouselHorizontalSliderPage },
};
