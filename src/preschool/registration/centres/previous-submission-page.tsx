import { StyleSheet, View } from 'react-native';
import { useAppSelector } from '@/base/hooks';
import { getTheme } from '@/base/profile-state';
import type { RouteScreenProps } from '@/base/route-params';
import { Scrollview } from '@/design-system';
import { interestRegistrationSelectors } from '../interest-registration-slice';
import { useSelectedChild } from '../registration-steps';
import { CentresBand } from './centres-band';
import { RegisteredCentresCount } from './registered-centres-count';

/** Lists the centres where the selected child is already registered. */
export function PreviousSubmissionPage({ navigation }: RouteScreenProps<'psPreviousSubmissionPage'>) {
  const theme = useAppSelector(getTheme);
  useSelectedChild(navigation);
  const centres = useAppSelector(interestRegistrationSelectors.getRegisteredCentresDetails);
  return (
    <Scrollview theme={theme}>
      <RegisteredCentresCount theme={theme} count={centres.length} />
      <View style={styles.centres}>
        <CentresBand theme={theme} centres={centres} />
      </View>
    </Scrollview>
  );
}

const styles = StyleSheet.create({
  centres: { marginTop: 24 },
});
