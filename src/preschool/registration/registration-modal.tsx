import type { ReactElement, ReactNode } from 'react';
import { useAppSelector } from '@/base/hooks';
import { rootNavigation } from '@/base/navigation-ref';
import { getTheme } from '@/base/profile-state';
import { Scrollview, ViewStyles } from '@/design-system';
import { titledModal } from '@/navigation/helpers/titled-modal';
import { RecordiaDetails, type RecordiaDetailsProps } from '@/profile/recordia-details';
import { REGISTRATION_TITLE } from './registration-steps';

/** Opens one modal, however often it is called. */
export const openEditModal = (contents: ReactElement<{ navigation?: unknown }>, screenName: string): void =>
  rootNavigation().navigate('basicModal', titledModal(REGISTRATION_TITLE, screenName, contents));

/** Opens it above the modal that shows the person. */
export const openPersonDataModal = (details: RecordiaDetailsProps): void =>
  rootNavigation().push(
    'basicModal',
    titledModal(REGISTRATION_TITLE, 'psRecordiaDetailsPage', <RecordiaDetails {...details} />),
  );

/** The body of a modal in which a step is done again. */
export function EditModalPage({ children }: { children: ReactNode }) {
  const theme = useAppSelector(getTheme);
  return (
    <Scrollview theme={theme} keyboardShouldPersistTaps="always" contentContainerStyle={ViewStyles.NoBottomPadding}>
      {children}
    </Scrollview>
  );
}
