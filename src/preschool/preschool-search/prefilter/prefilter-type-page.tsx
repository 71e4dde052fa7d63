import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useAppDispatch, useAppSelector } from '@/base/hooks';
import { getTheme } from '@/base/profile-state';
import type { RouteScreenProps } from '@/base/route-params';
import { testProps } from '@/base/test-props';
import { BlockSelector, Text, ThemeSelector } from '@/design-system';
import { PreschoolTypeDisplay } from '../display/search-display';
import { prefilterSelector, updatePreschoolFilter } from '../search-slice';
import { filterPreschoolTypes, togglePrefilterTypes, typesAnswer } from './prefilter-choice';
import { PrefilterPage } from './prefilter-page';

export function PrefilterTypePage({ navigation }: RouteScreenProps<'psPrefilterTypePage'>) {
  const dispatch = useAppDispatch();
  const theme = useAppSelector(getTheme);
  const saved = useAppSelector(prefilterSelector);
  const [selectedPreschoolTypes, selectTypes] = useState(saved.types);

  function handleNextOnPress() {
    dispatch(updatePreschoolFilter(typesAnswer(selectedPreschoolTypes, saved)));
    navigation.navigate('psPrefilterCitizenshipPage');
  }

  const { Secondary } = ThemeSelector.getThemeStyle(theme).TextColors;
  return (
    <PrefilterPage
      navigation={navigation}
      currentStep={2}
      isAnswered={selectedPreschoolTypes.length > 0}
      onNext={handleNextOnPress}
    >
      <Text.H3 theme={theme}>Your child is eligible for these preschool types</Text.H3>
      <Text.H5 theme={theme} style={[styles.hint, { color: Secondary }]}>
        You may select more than one option
      </Text.H5>
      <View style={styles.choices}>
        {filterPreschoolTypes(saved.level).map((type) => (
          <BlockSelector
            key={type}
            theme={theme}
            {...testProps('button', type)}
            testID={`button-${type}`}
            title={PreschoolTypeDisplay[type].title}
            selected={selectedPreschoolTypes.includes(type)}
            onPress={() => selectTypes((types) => togglePrefilterTypes(types, type))}
          />
        ))}
      </View>
    </PrefilterPage>
  );
}

const styles = StyleSheet.create({
  hint: { marginTop: 8 },
  choices: { gap: 12, marginTop: 16, marginBottom: 32 },
});
