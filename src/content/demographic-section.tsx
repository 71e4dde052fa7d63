import type { Theme } from '@/design-system';
import { ArticlesKeys, CommonKeys, EventsKeys, GovSchemesKeys } from '@/i18n/translation-keys';
import type { FamiliesAgeGroupFilterOptions as AgeGroup } from './age-group-filter';
import { demographic } from './content-filter';
import { CheckboxSection } from './filter-section';

const headings = {
  articles: ArticlesKeys.labelFindArticlesFor,
  govschemes: GovSchemesKeys.labelFindSchemesFor,
} as const;

export type FilteredPage = keyof typeof headings;

interface CategorySectionProps {
  theme?: Theme;
  currentSelection: readonly AgeGroup[];
  handleSelectOption: (key: AgeGroup) => void;
  page: FilteredPage;
}

/** The groups of people for whom the user looks for articles or schemes. */
export const CategorySection = ({ theme, currentSelection, handleSelectOption, page }: CategorySectionProps) => (
  <CheckboxSection
    theme={theme}
    heading={headings[page]}
    options={demographic}
    numberOfAlwaysShownItem={3}
    viewMore={EventsKeys.buttonViewMoreAgeGroups}
    viewLess={CommonKeys.labelViewLess}
    currentState={currentSelection}
    onPress={handleSelectOption}
  />
);
