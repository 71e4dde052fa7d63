import { useEffect, useLayoutEffect, useState } from 'react';
import { toggleArrayValue } from '@/base/choices';
import { useAppSelector } from '@/base/hooks';
import { getTheme } from '@/base/profile-state';
import type { ScreenNavigation } from '@/base/route-params';
import { CommonKeys } from '@/i18n/translation-keys';
import { resetTextButton } from '@/navigation/helpers/header-buttons';
import { CategorySection } from './category-section';
import { type ContentFilter, FilterType, INITIAL_FILTER_STATE } from './content-filter';
import { CategorySection as DemographicSection, type FilteredPage } from './demographic-section';
import { FilterForm } from './filter-section';

export interface FilterModalProps {
  /** Passed in by the modal route. */
  navigation?: ScreenNavigation;
  storeFilters: ContentFilter;
  updateFilters: (filter: ContentFilter) => void;
  forPage: FilteredPage;
  /** Reloads the list. */
  handleApplyOnPress: () => void;
}

/** The filter form for articles or schemes. */
export function FilterModal(props: FilterModalProps) {
  const { navigation, storeFilters, updateFilters, forPage, handleApplyOnPress } = props;
  const theme = useAppSelector(getTheme);
  const [filter, setFilter] = useState(storeFilters);
  useEffect(() => setFilter(storeFilters), [storeFilters]);
  useLayoutEffect(() => {
    const reset = () => setFilter(INITIAL_FILTER_STATE);
    navigation?.setOptions({ headerRight: () => resetTextButton(reset, { marginRight: 15 }) });
  }, [navigation]);

  const updateTmpFilter = <Field extends FilterType>(field: Field, key: ContentFilter[Field][number]) =>
    setFilter({ ...filter, [field]: toggleArrayValue<string>(filter[field], key) });

  function apply() {
    updateFilters(filter);
    navigation?.goBack();
    handleApplyOnPress();
  }
  return (
    <FilterForm theme={theme} applyLabel={CommonKeys.labelApply} apply={apply}>
      <DemographicSection
        theme={theme}
        page={forPage}
        currentSelection={filter.demographic}
        handleSelectOption={(key) => updateTmpFilter(FilterType.DEMOGRAPHIC, key)}
      />
      <CategorySection
        theme={theme}
        currentSelection={filter.categories}
        handleSelectOption={(key) => updateTmpFilter(FilterType.CATEGORY, key)}
      />
    </FilterForm>
  );
}
