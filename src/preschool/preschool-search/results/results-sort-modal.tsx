import type { Coordinate } from '@contracts/preschool/coordinate';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useAppDispatch, useAppSelector, useFlag } from '@/base/hooks';
import type { ScreenNavigation } from '@/base/route-params';
import { Button, RadioButtonGroup, Scrollview, type Theme, ThemeSelector } from '@/design-system';
import { ResultsSortOptions } from '../display/sort-options';
import { applySort } from '../search-loading';
import { sortSelectionSelector } from '../search-slice';
import { resultsModal } from './results-modal';

interface ResultsSortModalProps {
  coordinates: Coordinate;
  theme?: Theme;
  /** Passed by the modal route. */
  navigation?: ScreenNavigation;
}

export const navigateToSortModal = (navigation: ScreenNavigation, coordinates: Coordinate, theme?: Theme) =>
  navigation.navigate(
    'basicModal',
    resultsModal('Sort', 'psResultsSortModal', <ResultsSortModal coordinates={coordinates} theme={theme} />),
  );

/** Lets the user choose the order of the results. The choice is stored once the sorted results have been loaded. */
export function ResultsSortModal({ coordinates, theme, navigation }: ResultsSortModalProps) {
  const dispatch = useAppDispatch();
  const isVacancyHidden = useFlag('PRESCHOOL_SEARCH_HIDE_VACANCY');
  const [selection, setSelection] = useState<ResultsSortOptions>(useAppSelector(sortSelectionSelector));
  const options = Object.values(ResultsSortOptions).filter(
    (option) => !isVacancyHidden || option !== ResultsSortOptions.VACANCY,
  );
  const { Background } = ThemeSelector.getThemeStyle(theme).ViewColors.Page.Primary;
  return (
    <View testID="resultsSortModal" style={[styles.page, { backgroundColor: Background }]}>
      <Scrollview theme={theme}>
        <RadioButtonGroup
          testID="resultsSortModalRadioButtonGroup"
          options={options.map((option) => ({ key: option, label: option }))}
          selectedKey={selection}
          onSelect={(key) => setSelection(options.find((option) => option === key) ?? selection)}
        />
        <Button
          testID="resultsSortModalApplyButton"
          title="Apply"
          onPress={() => dispatch(applySort(coordinates, selection, () => navigation?.goBack()))}
          style={styles.apply}
        />
      </Scrollview>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, overflow: 'hidden' },
  apply: { marginTop: 16 },
});
