/*
 * Asks for the child's citizenship as step 3 of the prefilter and then opens the search. The
 * choice lives in local state, starting from the saved answer, and reaches the store only when the
 * user goes on. Leaving the page earlier therefore keeps the saved filters as they were.
 */
import { PreschoolChildCitizenship } from '@contracts/preschool/preschool-enumerations';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useAppDispatch, useAppSelector } from '@/base/hooks';
import { getTheme } from '@/base/profile-state';
import type { RouteScreenProps } from '@/base/route-params';
import { testProps } from '@/base/test-props';
import { BlockSelector, Text } from '@/design-system';
import { ChildCitizenshipDisplay } from '../display/search-display';
import { prefilterSelector, updatePreschoolFilter } from '../search-slice';
import { PrefilterPage } from './prefilter-page';

export function PrefilterCitizenshipPage({ navigation }: RouteScreenProps<'psPrefilterCitizenshipPage'>) {
  const dispatch = useAppDispatch();
  const theme = useAppSelector(getTheme);
  const saved = useAppSelector(prefilterSelector);
  // Null means that nothing is chosen yet, which the page frame receives as unanswered.
  const [selectedCitizenship, selectCitizenship] = useState(saved.childCitizenship);

  function handleNextOnPress() {
    // Stored before navigating, so the search page finds the answer in the store when it opens. No
    // other answer is reset, since no later question depends on this one.
    dispatch(updatePreschoolFilter({ childCitizenship: selectedCitizenship }));
    navigation.navigate('psSearchPage');
  }

  return (
    <PrefilterPage
      navigation={navigation}
      currentStep={3}
      isAnswered={selectedCitizenship !== null}
      onNext={handleNextOnPress}
    >
      <Text.H3 theme={theme}>Select your child's citizenship for more accurate fees</Text.H3>
      <View style={styles.choices}>
        {PreschoolChildCitizenship.fn.values().map((citizenship) => (
          <BlockSelector
            key={citizenship}
            theme={theme}
            {...testProps('button', citizenship)}
            testID={`button-${citizenship}`}
            title={ChildCitizenshipDisplay[citizenship]}
            selected={citizenship === selectedCitizenship}
            onPress={() => selectCitizenship(citizenship)}
          />
        ))}
      </View>
    </PrefilterPage>
  );
}

const styles = StyleSheet.create({ choices: { gap: 12, marginTop: 16, marginBottom: 32 } });
