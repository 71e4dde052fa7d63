import { AsyncAuth, checkL2AuthLevel } from '@/auth/async-auth';
import type { ScreenNavigation } from '@/base/route-params';
import { store } from '@/base/store';
import type { BasicModalParams } from '@/navigation/helpers/basic-modal';
import { getPersonData } from '@/profile/person-data/recordia-client';
import { RetryCondition } from '@/shared/requests/async-action';
import { logRecordiaIncompleteEvent } from '../events-analytics';
import { Events, type EventUserParticulars } from '../events-slice';
import { getRecordiaIncompleteField, RecordiaIncompleteModal } from '../recordia-incomplete-modal';
import { isStillShown, refreshStatuses, shownVenue } from './venue-statuses';

interface PrepareOptions {
  modalHeader?: Pick<BasicModalParams, 'headerLeft' | 'headerTitle'>;
  /** The data of a registration just made. Its contact data may differ from the person data. */
  previous?: EventUserParticulars;
}

/**
 * Prepares a registration for the selected venue: stores the user's person data and the statuses of the sessions.
 * Returns false if the user isn't signed in, has incomplete person data, or has left the page meanwhile.
 */
export async function prepareRegistration(
  navigation: ScreenNavigation,
  { modalHeader, previous }: PrepareOptions = {},
): Promise<boolean> {
  const venue = shownVenue(store.getState());
  if (!venue || !(await checkL2AuthLevel())) return false;
  const isWanted = () => navigation.isFocused() && isStillShown(venue);
  const person = await AsyncAuth.create((token) => getPersonData(token))
    .options({ showLoadingModal: false, retry: RetryCondition.NONE })
    .execute();
  if (!person || !isWanted()) return false;
  const incompleteFields = getRecordiaIncompleteField(person);
  if (incompleteFields.length > 0) {
    logRecordiaIncompleteEvent(incompleteFields);
    navigation.navigate('basicModal', {
      ...modalHeader,
      screenName: 'incompleteRecordia',
      modalContents: <RecordiaIncompleteModal incompleteFields={incompleteFields} />,
    });
    return false;
  }
  store.dispatch(Events.userParticulars.set(person));
  if (previous) store.dispatch(Events.userParticulars.update(previous.mobileNo, previous.email, previous.newPostal));
  await refreshStatuses(venue);
  return isWanted();
}
