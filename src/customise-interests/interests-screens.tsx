import { isRecord } from '@/base/unknown-values';
import { ProfileAndSettingsKeys } from '@/i18n/translation-keys';
import type { ScreenMap } from '@/navigation/helpers/screen-map';
import { NavBarTitle } from '@/shared/widgets/nav-bar-title';
import { CustomiseInterestsPage } from './customise-interests-page';
import { DevelopmentStagesPage } from './development-stages-page';

/** A deep link can pass any value. */
const titleIn = (params: unknown) => {
  const title = isRecord(params) ? params.title : undefined;
  return typeof title === 'string' ? title : '';
};

export const interestsScreens = {
  customiseInterestsPage: {
    get component() {
      return CustomiseInterestsPage;
    },
    titleOptions: { title: ProfileAndSettingsKeys.account, translation: true },
  },
  developmentStagesPage: {
    get component() {
      return DevelopmentStagesPage;
    },
    options: ({ route }) => ({ headerTitle: () => <NavBarTitle title={titleIn(route.params)} /> }),
  },
} satisfies ScreenMap;
