import { type ReactNode, useLayoutEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useAppSelector } from '@/base/hooks';
import { getTheme } from '@/base/profile-state';
import type { ScreenNavigation } from '@/base/route-params';
import { toggled } from '@/customise-interests/choices';
import { Button, CheckboxItem, Scrollview, Text, type Theme, ThemeSelector, ViewStyles } from '@/design-system';
import { useTranslation } from '@/i18n/translate';
import { ArticlesKeys, CommonKeys, EventsKeys, GovSchemesKeys } from '@/i18n/translation-keys';
import { resetTextButton } from '@/navigation/helpers/header-buttons';
import {
  type ContentFilter,
  categories,
  demographic,
  type FilterOption,
  FilterType,
  INITIAL_FILTER_STATE,
} from './content-filter';

interface TranslatedCheckBoxProps<Key extends string> {
  item: FilterOption<Key>;
  theme: Theme;
  currentSelection: readonly Key[];
  onSelect: (key: Key) => void;
}

function TranslatedCheckBox<Key extends string>(props: TranslatedCheckBoxProps<Key>) {
  const { item, theme, currentSelection, onSelect } = props;
  return (
    <CheckboxItem
      theme={theme}
      identifier={item.key}
      label={useTranslation(item.label)}
      subLabel={useTranslation(item.subLabel)}
      selected={currentSelection.includes(item.key)}
      onSelect={onSelect}
      testID={item.key}
    />
  );
}

interface CategorySectionProps<Key extends string> extends Omit<TranslatedCheckBoxProps<Key>, 'item'> {
  heading: ReactNode;
  options: readonly FilterOption<Key>[];
  /** How many options there are to see at first. */
  limit: number;
  /** What the link to the others says. */
  viewMore: string;
}

function CategorySection<Key extends string>(props: CategorySectionProps<Key>) {
  const { heading, options, limit, viewMore, ...selection } = props;
  const { theme } = selection;
  const [seeMore, setSeeMore] = useState(false);
  const viewLess = useTranslation(CommonKeys.labelViewLess);
  const { Border } = ThemeSelector.getThemeStyle(theme).ViewColors.Page.Primary;
  return (
    <View style={[styles.section, { borderColor: Border }]}>
      <Text.H4 theme={theme} weight="bold" accessibilityRole="header" style={styles.heading}>
        {heading}
      </Text.H4>
      {options.slice(0, seeMore ? options.length : limit).map((item) => (
        <TranslatedCheckBox key={item.key} item={item} {...selection} />
      ))}
      <Text.Hyperlink theme={theme} accessibilityRole="button" onPress={() => setSeeMore(!seeMore)}>
        {seeMore ? viewLess : viewMore}
      </Text.Hyperlink>
    </View>
  );
}

const headings = {
  articles: ArticlesKeys.labelFindArticlesFor,
  govschemes: GovSchemesKeys.labelFindSchemesFor,
} as const;

export interface FilterModalProps {
  /** Comes from the modal route. */
  navigation?: ScreenNavigation;
  storeFilters: ContentFilter;
  updateFilters: (filter: ContentFilter) => void;
  forPage: keyof typeof headings;
  /** Loads the listing anew. */
  handleApplyOnPress: () => void;
}

/** Nothing of what is ticked here counts before "Apply". */
export function FilterModal(props: FilterModalProps) {
  const { navigation, storeFilters, updateFilters, forPage, handleApplyOnPress } = props;
  const theme = useAppSelector(getTheme);
  const [filter, setFilter] = useState(storeFilters);
  useLayoutEffect(() => {
    navigation?.setOptions({ headerRight: () => resetTextButton(() => setFilter(INITIAL_FILTER_STATE)) });
  }, [navigation]);

  function apply() {
    updateFilters(filter);
    navigation?.goBack();
    handleApplyOnPress();
  }
  const { Background, Border } = ThemeSelector.getThemeStyle(theme).ViewColors.Page.Primary;
  return (
    <View style={styles.modal}>
      <Scrollview theme={theme} contentContainerStyle={styles.sections}>
        <CategorySection
          heading={useTranslation(headings[forPage])}
          options={demographic}
          limit={3}
          viewMore={useTranslation(EventsKeys.buttonViewMoreAgeGroups)}
          theme={theme}
          currentSelection={filter.demographic}
          onSelect={(key) => setFilter({ ...filter, [FilterType.DEMOGRAPHIC]: toggled(filter.demographic, key) })}
        />
        <CategorySection
          heading={useTranslation(CommonKeys.labelSelectCategory)}
          options={categories}
          limit={5}
          viewMore={useTranslation(EventsKeys.buttonViewMoreCategories)}
          theme={theme}
          currentSelection={filter.categories}
          onSelect={(key) => setFilter({ ...filter, [FilterType.CATEGORY]: toggled(filter.categories, key) })}
        />
      </Scrollview>
      <View style={[styles.footer, { backgroundColor: Background, borderColor: Border }]}>
        <Button theme={theme} title={useTranslation(CommonKeys.labelApply)} testID="apply-button" onPress={apply} />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  modal: { flex: 1, overflow: 'hidden' },
  sections: { paddingTop: 24 },
  section: { paddingBottom: 24, marginBottom: 24, borderBottomWidth: 1 },
  heading: { marginBottom: 24 },
  footer: { paddingHorizontal: ViewStyles.Page.paddingHorizontal, paddingVertical: 16, borderTopWidth: 1 },
});
