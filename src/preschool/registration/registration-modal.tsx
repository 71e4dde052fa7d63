import type { ReactElement, ReactNode } from 'react';
import { useAppSelector } from '@/base/hooks';
import { rootNavigation } from '@/base/navigation-ref';
import { getTheme } from '@/base/profile-state';
import { Scrollview, ViewStyles } from '@/design-system';
import { closeButton } from '@/navigation/helpers/header-buttons';
import type { RecordiaDetailsProps } from '@/profile/recordia-details';
import { NavBarTitle } from '@/shared/widgets/nav-bar-title';
import { RecordiaDetailsPage } from '../preschool-search/entry/recordia-details-page';
import { REGISTRATION_TITLE } from './registration-steps';

/** What the generic modal route is opened with. */
export const modalWith = (
  modalContents: ReactElement<{ navigation?: unknown }>,
  screenName: string,
  title = REGISTRATION_TITLE,
) => ({
  modalContents,
  headerLeft: ({ onPress }: { onPress?: () => void }) => closeButton(onPress),
  headerTitle: () => <NavBarTitle title={title} />,
  screenName,
});

/** Opens one modal, however often it is called. */
export const openEditModal = (contents: ReactElement<{ navigation?: unknown }>, screenName: string): void =>
  rootNavigation().navigate('basicModal', modalWith(contents, screenName));

/** Opens it above the modal that shows the person. */
export const openPersonDataModal = (details: RecordiaDetailsProps): void =>
  rootNavigation().push('basicModal', modalWith(<RecordiaDetailsPage {...details} />, 'psRecordiaDetailsPage'));

/** The body of a modal in which a step is done again. */
export function EditModalPage({ children }: { children: ReactNode }) {
  const theme = useAppSelector(getTheme);
  return (
    <Scrollview theme={theme} keyboardShouldPersistTaps="always" contentContainerStyle={ViewStyles.NoBottomPadding}>
      {children}
    </Scrollview>
  );
}
