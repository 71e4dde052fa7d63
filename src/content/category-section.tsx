import type { Category } from '@contracts/content/classification';
import type { Theme } from '@/design-system';
import { CommonKeys, EventsKeys } from '@/i18n/translation-keys';
import { categories } from './content-filter';
import { CheckboxSection } from './filter-section';

interface CategorySectionProps {
  theme?: Theme;
  currentSelection: readonly Category[];
  handleSelectOption: (key: Category) => void;
}

/** The subjects of the articles or schemes. */
export const CategorySection = ({ theme, currentSelection, handleSelectOption }: CategorySectionProps) => (
  <CheckboxSection
    theme={theme}
    heading={CommonKeys.labelSelectCategory}
    options={categories}
    numberOfAlwaysShownItem={5}
    viewMore={EventsKeys.buttonViewMoreCategories}
    viewLess={CommonKeys.labelViewLess}
    currentState={currentSelection}
    onPress={handleSelectOption}
  />
);
