/*
 * Opens and draws the modal in which the user picks the order of the results. The choice stays in
 * the component until Apply hands it to `applySort`, with a callback that closes the modal. Going
 * back without Apply therefore leaves the order as it was.
 */
import { convertEnumIntoArray } from '@contracts/core/enumerations';
import type { Coordinate } from '@contracts/preschool/coordinate';
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { useAppDispatch, useAppSelector } from '@/base/hooks';
import { getTheme } from '@/base/profile-state';
import type { ScreenNavigation } from '@/base/route-params';
import { Button, RadioButtonGroup, Scrollview } from '@/design-system';
import { titledModal } from '@/navigation/helpers/titled-modal';
import { applySort } from '../crai-search-loading';
import { sortSelectionSelector } from '../crai-search-slice';
import { ResultsSortOptions } from '../sort-options';

interface SortModalProps {
  coordinates: Coordinate;
  /** Passed in by the modal route. */
  navigation?: ScreenNavigation;
}

export const openSortModal = (navigation: ScreenNavigation, coordinates: Coordinate) =>
  navigation.navigate('basicModal', titledModal('Sort', 'craiSortModal', <SortModal coordinates={coordinates} />));

/**
 * Worked out once, as the options don't change. Each value is both the key and the label of its
 * radio button.
 */
const SORT_OPTIONS = convertEnumIntoArray(ResultsSortOptions);

/** Lets the user sort the results. The new order is stored together with its results. */
export function SortModal({ coordinates, navigation }: SortModalProps) {
  const dispatch = useAppDispatch();
  const theme = useAppSelector(getTheme);
  // The stored order is only the starting value; later changes in the store don't replace the
  // user's choice.
  const [selectedOptionKey, setSelectedOptionKey] = useState<ResultsSortOptions>(useAppSelector(sortSelectionSelector));
  // `find` turns the key from the radio group back into a value of the enum without a cast. A key
  // that matches no option keeps the current choice.
  return (
    <Scrollview theme={theme} contentContainerStyle={styles.page}>
      <RadioButtonGroup
        theme={theme}
        testID="crai-sort-options"
        options={SORT_OPTIONS.map((option) => ({ key: option, label: option }))}
        selectedKey={selectedOptionKey}
        onSelect={(key) => setSelectedOptionKey(SORT_OPTIONS.find((option) => option === key) ?? selectedOptionKey)}
      />
      <Button
        theme={theme}
        title="Apply"
        onPress={() => dispatch(applySort(coordinates, selectedOptionKey, () => navigation?.goBack()))}
      />
    </Scrollview>
  );
}

const styles = StyleSheet.create({
  page: { justifyContent: 'space-between' },
});
