import { useFocusEffect } from '@react-navigation/native';
import { useCallback } from 'react';
import { Keyboard } from 'react-native';
import type { RouteScreenProps } from '@/base/route-params';
import { useSelectedChild } from '../registration-steps';
import { UserParticularsForm } from './user-particulars-form';

/** The fourth step. The user checks their own particulars. */
export function UserParticularsPage({ navigation }: RouteScreenProps<'psUserParticularsPage'>) {
  useSelectedChild(navigation);
  useFocusEffect(useCallback(() => () => Keyboard.dismiss(), []));
  return (
    <UserParticularsForm
      buttonLabel="Next"
      buttonAction={() => navigation.navigate('psReviewPage')}
      isOnReviewPage={false}
      onRecordiaSectionClick={(arrFieldMessage) => navigation.push('psRecordiaDetailsPage', { arrFieldMessage })}
    />
  );
}
