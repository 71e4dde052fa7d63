import { useLayoutEffect, useState } from 'react';
import { toggled } from '@/base/choices';
import { useAppSelector } from '@/base/hooks';
import { getTheme } from '@/base/profile-state';
import type { ScreenNavigation } from '@/base/route-params';
import { ArticlesKeys, CommonKeys, EventsKeys, GovSchemesKeys } from '@/i18n/translation-keys';
import { resetTextButton } from '@/navigation/helpers/header-buttons';
import { type ContentFilter, categories, demographic, FilterType, INITIAL_FILTER_STATE } from './content-filter';
import { CheckboxSection, FilterForm } from './filter-section';

const headings = {
  articles: ArticlesKeys.labelFindArticlesFor,
  govschemes: GovSchemesKeys.labelFindSchemesFor,
} as const;

export interface FilterModalProps {
  /** Passed in by the modal route. */
  navigation?: ScreenNavigation;
  storeFilters: ContentFilter;
  updateFilters: (filter: ContentFilter) => void;
  forPage: keyof typeof headings;
  /** Reloads the list. */
  handleApplyOnPress: () => void;
}

/** The filter form for articles or schemes. */
export function FilterModal(props: FilterModalProps) {
  const { navigation, storeFilters, updateFilters, forPage, handleApplyOnPress } = props;
  const theme = useAppSelector(getTheme);
  const [filter, setFilter] = useState(storeFilters);
  useLayoutEffect(() => {
    const reset = () => setFilter(INITIAL_FILTER_STATE);
    navigation?.setOptions({ headerRight: () => resetTextButton(reset, { marginRight: 15 }) });
  }, [navigation]);

  function apply() {
    updateFilters(filter);
    navigation?.goBack();
    handleApplyOnPress();
  }
  return (
    <FilterForm theme={theme} applyLabel={CommonKeys.labelApply} apply={apply}>
      <CheckboxSection
        theme={theme}
        heading={headings[forPage]}
        options={demographic}
        numberOfAlwaysShownItem={3}
        viewMore={EventsKeys.buttonViewMoreAgeGroups}
        viewLess={CommonKeys.labelViewLess}
        currentState={filter.demographic}
        onPress={(key) => setFilter({ ...filter, [FilterType.DEMOGRAPHIC]: toggled(filter.demographic, key) })}
      />
      <CheckboxSection
        theme={theme}
        heading={CommonKeys.labelSelectCategory}
        options={categories}
        numberOfAlwaysShownItem={5}
        viewMore={EventsKeys.buttonViewMoreCategories}
        viewLess={CommonKeys.labelViewLess}
        currentState={filter.categories}
        onPress={(key) => setFilter({ ...filter, [FilterType.CATEGORY]: toggled(filter.categories, key) })}
      />
    </FilterForm>
  );
}
