/*
 * Opens and draws the modal form that narrows the results by distance and by category. The form
 * edits its own copies of the filter and the radius from the store, so dragging and ticking change
 * nothing there. Apply hands both copies to `applyFilter`, together with a callback that closes
 * the modal. The reset button sits in the navigation header, outside the form's element tree, and
 * therefore gets its handler through the navigation options.
 */
import type { CraiServiceTypeCode } from '@contracts/crai/crai-enumerations';
import type { Coordinate } from '@contracts/preschool/coordinate';
import { useEffect, useState } from 'react';
import { StyleSheet } from 'react-native';
import { withChoice } from '@/base/choices';
import { useAppDispatch, useAppSelector } from '@/base/hooks';
import type { ScreenNavigation } from '@/base/route-params';
import { Button, CheckboxItem, Scrollview, Theme } from '@/design-system';
import { resetTextButton } from '@/navigation/helpers/header-buttons';
import { titledModal } from '@/navigation/helpers/titled-modal';
import { DistanceWithin } from '@/shared/location/distance-within';
import { FilterSection } from '@/shared/location/filter-section';
import { categoryDescriptions } from '../categories-description-modal';
import { CategorySelectorDisplay } from '../crai-display';
import { applyFilter } from '../crai-search-loading';
import {
  DEFAULT_RADIUS,
  filterSelector,
  getInitialFilterState,
  prefilterSelector,
  radiusSelector,
} from '../crai-search-slice';

interface FilterModalProps {
  coordinates: Coordinate;
  onLearnMorePress: () => void;
  /** Passed in by the modal route. */
  navigation?: ScreenNavigation;
}

export function openFilterModal(navigation: ScreenNavigation, coordinates: Coordinate): void {
  // The filter is a `basicModal`, too. `push` opens the descriptions above it.
  const openCategoryDescriptionModal = () => navigation.push('basicModal', categoryDescriptions);
  // The element is created without `navigation`, which is why the form treats that prop as
  // optional and calls it with `?.`.
  const filter = <FilterModal coordinates={coordinates} onLearnMorePress={openCategoryDescriptionModal} />;
  navigation.navigate('basicModal', {
    ...titledModal('Filter', 'craiFilterModal', filter),
    // The form's state doesn't exist yet at this point, so the button starts without a handler.
    // The effect in `FilterModal` replaces it once the form is mounted.
    headerRight: () => resetTextButton(),
  });
}

/** The filter form for the results. The new filter is stored together with its results. */
export function FilterModal({ coordinates, onLearnMorePress, navigation }: FilterModalProps) {
  const dispatch = useAppDispatch();
  const prefilter = useAppSelector(prefilterSelector);
  // `useState` takes its argument on the first render only. A later change in the store doesn't
  // overwrite what the user has set in the open form. The selectors still run on each render, as
  // hooks must.
  const [filter, setFilter] = useState(useAppSelector(filterSelector));
  const [radius, setRadius] = useState(useAppSelector(radiusSelector));

  // Runs again when the prefilter changes, because `reset` closes over it. With a fixed handler,
  // the button would return to categories from an outdated prefilter.
  useEffect(() => {
    const reset = () => {
      // Goes back to the state derived from the prefilter, not to the filter applied last. The
      // results stay as they are until the user presses Apply.
      setFilter(getInitialFilterState(prefilter));
      setRadius(DEFAULT_RADIUS);
    };
    navigation?.setOptions({ headerRight: () => resetTextButton(reset, styles.reset) });
  }, [navigation, prefilter]);

  // A tick is merged with a functional update, so two quick taps build on each other instead of on
  // the same rendered filter. The spread keeps the other fields of the filter.
  return (
    <Scrollview theme={Theme.THEME_1} contentContainerStyle={styles.page}>
      <DistanceWithin theme={Theme.THEME_1} currentState={radius} onDrag={setRadius} />
      <Category
        theme={Theme.THEME_1}
        currentState={filter.serviceTypeCodes}
        onPress={(code, isTicked) =>
          setFilter((current) => ({
            ...current,
            serviceTypeCodes: withChoice(current.serviceTypeCodes, code, isTicked),
          }))
        }
        onLearnMorePress={onLearnMorePress}
      />
      <Button
        theme={Theme.THEME_1}
        title="Apply"
        onPress={() => dispatch(applyFilter(coordinates, filter, radius, () => navigation?.goBack()))}
        style={styles.apply}
      />
    </Scrollview>
  );
}

interface CategoryProps {
  theme?: Theme;
  onPress: (code: CraiServiceTypeCode, isTicked: boolean) => void;
  currentState: readonly CraiServiceTypeCode[];
  onLearnMorePress: () => void;
}

/**
 * Draws a checkbox for each entry of `CategorySelectorDisplay` and holds no state. The category
 * code serves as the identifier of its checkbox, and `onPress` is handed on unchanged as the
 * handler of each one.
 */
export function Category({ theme, onPress, currentState, onLearnMorePress }: CategoryProps) {
  return (
    <FilterSection theme={theme} title="Category" learnMoreOnPress={onLearnMorePress}>
      {CategorySelectorDisplay.map(({ key, displayProps }) => (
        <CheckboxItem
          key={key}
          theme={theme}
          identifier={key}
          label={displayProps.label}
          selected={currentState.includes(key)}
          onSelect={onPress}
        />
      ))}
    </FilterSection>
  );
}

const styles = StyleSheet.create({
  page: { paddingTop: 0 },
  reset: { marginRight: 15 },
  apply: { marginTop: 40 },
});
