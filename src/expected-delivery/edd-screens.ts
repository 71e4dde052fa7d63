import { SECONDARY_GROUND } from '@/navigation/helpers/navigation-helpers';
import type { ScreenMap } from '@/navigation/helpers/screen-map';
import { ExpectedDeliveryPage } from './expected-delivery-page';

export const EddScreens = {
  expectedDeliveryPage: {
    get component() {
      return ExpectedDeliveryPage;
    },
    titleOptions: { title: 'Estimated Date of Delivery' },
    options: SECONDARY_GROUND,
  },
} satisfies ScreenMap;
