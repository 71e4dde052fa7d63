import { AsyncAuth, checkL2AuthLevel } from '@/auth/async-auth';
import { rootNavigation } from '@/base/navigation-ref';
import { rememberPage } from '@/base/page-in-view';
import type { AppThunk } from '@/base/store';
import { titledModal } from '@/navigation/helpers/titled-modal';
import { userAuthManager } from '@/profile/person-data/user-auth-manager';
import { userProfileSelectors } from '@/profile/user-profile-slice';
import { getProfilesListForSelection, ownProfile } from './appointment-profiles';
import { setPreviousSelectedProfile, setSelectedProfile } from './appointments-slice';
import { ProfileSelectionModal } from './profile-selection-modal';

/** Switches back to the user's own appointments. */
export const selectOwnProfile = (): AppThunk => (dispatch, getState) => {
  const own = ownProfile(userProfileSelectors.getRecordiaName(getState()));
  dispatch(setSelectedProfile(own));
  dispatch(setPreviousSelectedProfile(own));
};

/** Lets the user select their own appointments or those of a child. Opens a login first, if needed. */
export const changeProfile = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
  const isInView = rememberPage();
  if (!(await checkL2AuthLevel())) {
    // Otherwise the user hasn't declined the login, but left the page. They find the same profile when they come back.
    if (isInView()) dispatch(selectOwnProfile());
    return;
  }
  const children = await AsyncAuth.create((token) => userAuthManager.getChildren(token))
    .options({ showLoadingModal: true, opensPage: true })
    .execute();
  if (!children) return;
  const own = ownProfile(userProfileSelectors.getRecordiaName(getState()));
  const selection = <ProfileSelectionModal profiles={getProfilesListForSelection(own, children)} />;
  rootNavigation().navigate('basicModal', titledModal('Profile selection', 'apptProfileSelectionModal', selection));
};
