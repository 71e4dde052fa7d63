import { useEffect, useState } from 'react';
import { StyleSheet } from 'react-native';
import { useAppDispatch, useAppSelector } from '@/base/hooks';
import { getTheme } from '@/base/profile-state';
import type { RouteScreenProps } from '@/base/route-params';
import { BlockButton, ProgressBar, Text } from '@/design-system';
import { replaceSteps } from '@/navigation/helpers/navigation-helpers';
import { MastheadScrollview } from '@/navigation/helpers/page-masthead';
import { openEditCentresSelectionModal } from '../centres/edit-centres-selection-modal';
import { openEditEnrolmentInfoModal } from '../enrolment/edit-enrolment-info-modal';
import { interestRegistrationSelectors } from '../interest-registration-slice';
import { REGISTRATION_TITLE, registrationStep, START_PAGE, useSelectedChild } from '../registration-steps';
import { ChildInfoSection } from './child-info-section';
import { EditChildInfoAlert } from './edit-child-info-alert';
import { isSubmissionRunning, submitInterestRegistration } from './interest-submission';
import { SelectedCentresSection } from './selected-centres-section';
import { UserDetailsSection } from './user-details-section';

const SUCCESS = { name: 'psSuccessfulSubmissionPage', key: 'psSuccessfulSubmissionPage-FsFHiArsxef' };

/** The last step. Shows everything that will be sent, with links to edit it. */
export function ReviewPage({ navigation }: RouteScreenProps<'psReviewPage'>) {
  const dispatch = useAppDispatch();
  const theme = useAppSelector(getTheme);
  const child = useSelectedChild(navigation);
  const enrolmentInfo = useAppSelector(interestRegistrationSelectors.getEnrolmentInfo);
  const selectedCentres = useAppSelector(interestRegistrationSelectors.getSelectedCentresDetails);
  const bookmarkedCentres = useAppSelector(interestRegistrationSelectors.getBookmarkedCentresDetails);
  const userParticulars = useAppSelector(interestRegistrationSelectors.getUserParticulars);
  const [isAlertVisible, setAlertVisible] = useState(false);

  useEffect(
    () =>
      navigation.addListener('beforeRemove', (event) => {
        const isBack = event.data.action.type === 'GO_BACK' || event.data.action.type === 'POP';
        if (isBack && isSubmissionRunning()) event.preventDefault();
      }),
    [navigation],
  );

  const openSuccessPage = () => replaceSteps(navigation, { start: START_PAGE, last: 'psReviewPage' }, SUCCESS);
  if (!child) return null;
  return (
    <>
      <MastheadScrollview theme={theme} title={REGISTRATION_TITLE} keyboardShouldPersistTaps="handled">
        <Text.H1 theme={theme} accessibilityRole="header">
          Review and submit interest
        </Text.H1>
        <ProgressBar theme={theme} totalSteps={registrationStep.totalSteps} currentStep={5} style={styles.progress} />
        <ChildInfoSection
          theme={theme}
          selectedChild={child}
          enrolmentInfo={enrolmentInfo}
          toggleAlert={setAlertVisible}
        />
        <SelectedCentresSection
          theme={theme}
          selectedCentres={selectedCentres}
          bookmarkedCentresDetails={bookmarkedCentres}
          onEditHandler={openEditCentresSelectionModal}
        />
        <UserDetailsSection theme={theme} userParticulars={userParticulars} />
        {selectedCentres.length > 0 && (
          <BlockButton
            theme={theme}
            title="Submit interest"
            testID="submitInterestBtn"
            onPress={() => void dispatch(submitInterestRegistration(openSuccessPage))}
          />
        )}
      </MastheadScrollview>
      <EditChildInfoAlert
        showAlertModal={isAlertVisible}
        toggleAlert={setAlertVisible}
        onOpenEnrolmentInfoModal={openEditEnrolmentInfoModal}
      />
    </>
  );
}

const styles = StyleSheet.create({
  // The same margins as in the other steps.
  progress: { marginTop: 20, marginBottom: 40 },
});
