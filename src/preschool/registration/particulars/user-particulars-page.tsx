import { useFocusEffect } from '@react-navigation/native';
import { useCallback } from 'react';
import { Keyboard } from 'react-native';
import { useAppSelector } from '@/base/hooks';
import { getTheme } from '@/base/profile-state';
import type { RouteScreenProps } from '@/base/route-params';
import { PageContainer } from '@/navigation/helpers/page-container';
import { registrationStep, useSelectedChild } from '../registration-steps';
import { UserParticularsForm } from './user-particulars-form';

/** The fourth step. The user checks their own particulars. */
export function UserParticularsPage({ navigation }: RouteScreenProps<'psUserParticularsPage'>) {
  const theme = useAppSelector(getTheme);
  useSelectedChild(navigation);
  useFocusEffect(useCallback(() => () => Keyboard.dismiss(), []));
  return (
    <PageContainer {...registrationStep} theme={theme} currentStep={4}>
      <UserParticularsForm
        buttonLabel="Next"
        buttonAction={() => navigation.navigate('psReviewPage')}
        isOnReviewPage={false}
        onRecordiaSectionClick={(arrFieldMessage) => navigation.push('psRecordiaDetailsPage', { arrFieldMessage })}
      />
    </PageContainer>
  );
}
