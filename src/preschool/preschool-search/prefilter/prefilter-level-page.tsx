/*
 * Asks for the child's level as step 1 of the prefilter. The dropdown works with display objects
 * made of a title and an age text, so the choice is translated back into a level when the user
 * goes on. That level is stored together with any resets it causes, and the page for the preschool
 * type follows.
 */
import { PreschoolLevel } from '@contracts/preschool/preschool-enumerations';
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { useAppDispatch, useAppSelector } from '@/base/hooks';
import { getTheme } from '@/base/profile-state';
import type { RouteScreenProps } from '@/base/route-params';
import { Dropdown, Text } from '@/design-system';
import { type LevelDisplay, PreschoolLevelDisplayMapping } from '../display/search-display';
import { prefilterSelector, updatePreschoolFilter } from '../search-slice';
import { DropdownBlockSelectorWithSubText, DropdownListItemWithSubText } from './dropdown-with-sub-text';
import { levelAnswer } from './prefilter-choice';
import { PrefilterPage } from './prefilter-page';

/**
 * A level without a display entry becomes an empty array, which flatMap drops, so it isn't
 * offered.
 */
const levels = PreschoolLevel.fn.values().flatMap((level) => PreschoolLevelDisplayMapping[level] ?? []);
/**
 * Serves as both key and value of an option, so titles have to differ between levels.
 */
const titleOf = ({ title }: LevelDisplay) => title;

export function PrefilterLevelPage({ navigation }: RouteScreenProps<'psPrefilterLevelPage'>) {
  const dispatch = useAppDispatch();
  const theme = useAppSelector(getTheme);
  const saved = useAppSelector(prefilterSelector);
  const [selectedPreschoolLevel, selectLevel] = useState<LevelDisplay>();

  function handleNextButtonPress() {
    // Compares by reference, which works because the options are the very objects of the mapping.
    // Copies would match no level, and the button would do nothing.
    const level = PreschoolLevel.fn.values().find((it) => PreschoolLevelDisplayMapping[it] === selectedPreschoolLevel);
    if (!level) return;
    // Choosing the saved level again keeps the later answers. Going from N1 to K1 clears types and
    // citizenship, as K1 has no early years centres.
    dispatch(updatePreschoolFilter(levelAnswer(level, saved)));
    navigation.navigate('psPrefilterTypePage');
  }

  return (
    <PrefilterPage
      navigation={navigation}
      currentStep={1}
      isAnswered={Boolean(selectedPreschoolLevel)}
      onNext={handleNextButtonPress}
    >
      <Text.H3 theme={theme} style={styles.question}>
        Enroll your child for
      </Text.H3>
      <Dropdown
        testID="prefilterLevelDropdown"
        data={levels}
        keyExtractor={titleOf}
        valueExtractor={titleOf}
        selected={selectedPreschoolLevel}
        updateValue={selectLevel}
        selectorUI={
          <DropdownBlockSelectorWithSubText selected={selectedPreschoolLevel} placeholder="Select Preschool Level" />
        }
        selectionListUI={<DropdownListItemWithSubText />}
        containerStyle={styles.dropdown}
      />
    </PrefilterPage>
  );
}

const styles = StyleSheet.create({
  question: { marginBottom: 16 },
  dropdown: { flexGrow: 1, marginBottom: 32 },
});
