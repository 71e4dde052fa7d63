import type { Coordinate } from '@contracts/preschool/coordinate';
import type { PreschoolFilters } from '@contracts/preschool/search-records';
import { useLayoutEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { withChoice } from '@/base/choices';
import { useAppDispatch, useAppSelector } from '@/base/hooks';
import { getTheme } from '@/base/profile-state';
import type { ScreenNavigation } from '@/base/route-params';
import { Button, Scrollview, ViewStyles } from '@/design-system';
import { resetTextButton } from '@/navigation/helpers/header-buttons';
import { DistanceWithin } from '@/shared/location/distance-within';
import { applyFilter } from '../../search-loading';
import {
  DEFAULT_RADIUS,
  filterSelector,
  getBinCountsSelector,
  getInitialFilterState,
  prefilterSelector,
  radiusSelector,
  showHistogramSelector,
} from '../../search-slice';
import { resultsModal } from '../results-modal';
import { FeeRangeHistogram } from './fee-range-histogram';
import {
  ChildCitizenship,
  MotherTongue,
  PreschoolFoodSection,
  PreschoolLevelSection,
  PreschoolTypeSection,
  ServiceType,
  Transportation,
} from './filter-sections';
import { generateFeeRange } from './histogram-bins';

interface FilterModalProps {
  /** The place around which the user has searched. */
  coordinates: Coordinate;
  /** Passed by the modal route. */
  navigation?: ScreenNavigation;
}

export const showFilterModal = (navigation: ScreenNavigation, coordinates: Coordinate) =>
  navigation.navigate(
    'basicModal',
    resultsModal('Filters', 'psFilterModal', <FilterModal coordinates={coordinates} />),
  );

/** Filters the results. Changes are stored once the filtered results have been loaded. */
export function FilterModal({ coordinates, navigation }: FilterModalProps) {
  const dispatch = useAppDispatch();
  const theme = useAppSelector(getTheme);
  const prefilter = useAppSelector(prefilterSelector);
  const histogramValues = useAppSelector(getBinCountsSelector);
  const showHistogram = useAppSelector(showHistogramSelector);
  const [filter, setFilter] = useState(useAppSelector(filterSelector));
  const [radius, setRadius] = useState(useAppSelector(radiusSelector));
  const updateLocalState = (changes: Partial<PreschoolFilters>) => setFilter((it) => ({ ...it, ...changes }));

  useLayoutEffect(() => {
    const reset = () => {
      setFilter(getInitialFilterState(prefilter));
      setRadius(DEFAULT_RADIUS);
    };
    navigation?.setOptions({ headerRight: () => resetTextButton(reset, { marginRight: 15 }) });
  }, [navigation, prefilter]);

  const { feeRange = { min: 0 }, types, foods, motherTongues } = filter;
  return (
    <View testID="filterModal" style={styles.page}>
      <Scrollview theme={theme} keyboardShouldPersistTaps="handled" contentContainerStyle={styles.sections}>
        <FeeRangeHistogram
          theme={theme}
          onDrag={(values) => updateLocalState({ feeRange: generateFeeRange(values) })}
          currentState={feeRange}
          histogramValues={histogramValues}
          showHistogram={showHistogram}
        />
        <DistanceWithin theme={theme} onDrag={setRadius} currentState={radius} />
        <PreschoolTypeSection
          theme={theme}
          onPress={(key, checked) => updateLocalState({ types: withChoice(types, key, checked) })}
          currentState={types}
        />
        <PreschoolLevelSection
          theme={theme}
          onPress={(level) => updateLocalState({ level })}
          currentState={filter.level}
        />
        <ChildCitizenship
          theme={theme}
          onPress={(childCitizenship) => updateLocalState({ childCitizenship })}
          currentState={filter.childCitizenship}
        />
        <ServiceType
          theme={theme}
          onPress={(serviceType) => updateLocalState({ serviceType })}
          currentState={filter.serviceType}
        />
        <PreschoolFoodSection
          theme={theme}
          onPress={(key, checked) => updateLocalState({ foods: withChoice(foods, key, checked) })}
          currentState={foods}
        />
        <MotherTongue
          theme={theme}
          onPress={(key, checked) => updateLocalState({ motherTongues: withChoice(motherTongues, key, checked) })}
          currentState={motherTongues}
        />
        <Transportation
          theme={theme}
          onPress={(transportation) => updateLocalState({ transportation })}
          currentState={filter.transportation}
        />
        <Button
          theme={theme}
          testID="applyButton"
          title="Apply"
          onPress={() => dispatch(applyFilter(coordinates, filter, radius, () => navigation?.goBack()))}
          style={styles.apply}
        />
      </Scrollview>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, overflow: 'hidden' },
  sections: { ...ViewStyles.Page, paddingTop: 0 },
  apply: { marginTop: 40 },
});
