import type { StackNavigationOptions } from '@react-navigation/stack';
import { useLayoutEffect, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { deepEqual } from '@/base/deep-equal';
import { useAppDispatch, useAppSelector } from '@/base/hooks';
import { getTheme } from '@/base/profile-state';
import { navigateBack } from '@/base/root-routes';
import { testPropsWithTestIdByOS } from '@/base/test-props';
import { BlockButton, RadioButtonGroup, Text, ViewStyles } from '@/design-system';
import { resetTextButton } from '@/navigation/helpers/header-buttons';
import { NoListView } from '@/shared/widgets/no-list-view';
import { type AppointmentProfile, profilesByKey } from './appointment-profiles';
import { appointmentsSelectors, setSelectedProfile } from './appointments-slice';

interface Props {
  /** The user's own profile comes first. */
  profiles: readonly AppointmentProfile[];
  /** Passed by the modal that shows this component. */
  navigation?: { setOptions(options: StackNavigationOptions): void };
}

/** Lets the user choose whose appointments they see. */
export function ProfileSelectionModal({ profiles, navigation }: Props) {
  const theme = useAppSelector(getTheme);
  if (profiles.length > 1) return <Choice profiles={profiles} navigation={navigation} />;
  return (
    <View style={styles.page}>
      <NoListView
        theme={theme}
        headerText="No profiles found"
        bodyText="You do not have any profiles to change to."
        testID="appointment-profile"
      />
    </View>
  );
}

function Choice({ profiles, navigation }: Props) {
  const dispatch = useAppDispatch();
  const theme = useAppSelector(getTheme);
  const [chosen, setChosen] = useState(useAppSelector(appointmentsSelectors.getSelectedProfile));
  const options = profilesByKey(profiles);
  const chosenKey = [...options.keys()].find((key) => deepEqual(options.get(key), chosen));
  const choose = (profile: AppointmentProfile | undefined) => profile && setChosen(profile);

  useLayoutEffect(() => {
    const chooseOwn = () => profiles[0] && setChosen(profiles[0]);
    navigation?.setOptions({ headerRight: () => resetTextButton(chooseOwn, { marginRight: 15 }) });
  }, [navigation, profiles]);

  const apply = () => {
    dispatch(setSelectedProfile(chosen));
    navigateBack();
  };
  return (
    <ScrollView
      {...testPropsWithTestIdByOS('appointmentProfileSelectionModal')}
      style={styles.page}
      contentContainerStyle={ViewStyles.Page}
    >
      <Text.H1 theme={theme} accessibilityRole="header">
        Select your profile
      </Text.H1>
      <Text.Body theme={theme} style={styles.source}>
        Retrieved from Recordia. Contact Portivane Authority (ZWX) to update your dependent(s).
      </Text.Body>
      <RadioButtonGroup
        theme={theme}
        options={[...options].map(([key, { name, type }]) => ({ key, label: name, subLabel: type }))}
        selectedKey={chosenKey}
        onSelect={(key) => choose(options.get(key))}
        testID="profileRadioButtonGroup"
      />
      <BlockButton theme={theme} title="Apply" onPress={apply} testID="appointmentProfileApplyButton" />
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: 'white' },
  source: { marginTop: 8, marginBottom: 24 },
});
