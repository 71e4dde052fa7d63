import type { ReactElement, ReactNode } from 'react';
import { useAppSelector } from '@/base/hooks';
import { rootNavigation } from '@/base/navigation-ref';
import { getTheme } from '@/base/profile-state';
import { Scrollview, ViewStyles } from '@/design-system';
import { titledModal } from '@/navigation/helpers/titled-modal';
import type { RecordiaDetailsProps } from '@/profile/recordia-details';
import { RecordiaDetailsPage } from '../preschool-search/entry/recordia-details-page';
import { REGISTRATION_TITLE } from './registration-steps';

/** Opens a modal to edit a step. After a double tap there is only one, because `navigate` reuses an open modal. */
export const openEditModal = (contents: ReactElement<{ navigation?: unknown }>, screenName: string): void =>
  rootNavigation().navigate('basicModal', titledModal(REGISTRATION_TITLE, screenName, contents));

/** Uses `push` to open a second modal above the one that edits the step. */
export const openPersonDataModal = (details: RecordiaDetailsProps): void =>
  rootNavigation().push(
    'basicModal',
    titledModal(REGISTRATION_TITLE, 'psRecordiaDetailsPage', <RecordiaDetailsPage {...details} />),
  );

/** The body of a modal in which the user edits a step. */
export function EditModalPage({ children }: { children: ReactNode }) {
  const theme = useAppSelector(getTheme);
  return (
    <Scrollview theme={theme} keyboardShouldPersistTaps="always" contentContainerStyle={ViewStyles.NoBottomPadding}>
      {children}
    </Scrollview>
  );
}
