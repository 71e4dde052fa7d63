import { GovSchemesKeys } from '@/i18n/translation-keys';
import type { ScreenMap } from '@/navigation/helpers/screen-map';
import { ContentArticlesPage } from './articles-page';
import { GovernmentSchemes } from './government-schemes-page';

export const contentPagesScreens = {
  governmentSchemes: {
    get component() {
      return GovernmentSchemes;
    },
    titleOptions: { title: GovSchemesKeys.titleNav, translation: true },
  },
  articles: {
    get component() {
      return ContentArticlesPage;
    },
    titleOptions: { title: 'Articles' },
  },
} satisfies ScreenMap;
