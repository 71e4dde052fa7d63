import { Gender, MaritalStatus, type WorkingStatus } from '@contracts/rqw/rqw-enumerations';
import { useAppDispatch, useAppSelector } from '@/base/hooks';
import { getTheme } from '@/base/profile-state';
import type { RouteScreenProps } from '@/base/route-params';
import { PageContainer } from '@/navigation/helpers/page-container';
import {
  getRQWUserGender,
  getRQWUserMaritalStatus,
  getRQWUserWorkingStatus,
  saveParticulars,
} from '../rqw-calculator-slice';
import { getGenderDisplayLabel, getMaritalStatusLabel, getWorkingStatusLabel } from './display-labels';
import { QnaSection } from './qna-section';
import { getPossibleWorkingStatuses } from './working-status-options';

/** The first of three steps. Each question appears when the one before it has been answered. */
export function UserParticularsPage({ navigation }: RouteScreenProps<'rqwUserParticularsPage'>) {
  const dispatch = useAppDispatch();
  const theme = useAppSelector(getTheme);
  const gender = useAppSelector(getRQWUserGender);
  const maritalStatus = useAppSelector(getRQWUserMaritalStatus);
  const workingStatus = useAppSelector(getRQWUserWorkingStatus);

  const chooseGender = (chosen: Gender) => {
    if (chosen !== gender) dispatch(saveParticulars({ gender: chosen, maritalStatus: null, workingStatus: null }));
  };
  const chooseMaritalStatus = (chosen: MaritalStatus) => {
    const isStillOffered = getPossibleWorkingStatuses(gender, chosen).some((status) => status === workingStatus);
    dispatch(saveParticulars({ maritalStatus: chosen, workingStatus: isStillOffered ? workingStatus : null }));
  };
  const chooseWorkingStatus = (chosen: WorkingStatus) => dispatch(saveParticulars({ workingStatus: chosen }));

  return (
    <PageContainer
      hasMasthead
      theme={theme}
      header="Enter your details"
      totalSteps={3}
      currentStep={1}
      showNextButton={Boolean(gender && maritalStatus && workingStatus)}
      nextButtonLabel="Continue"
      nextButtonOnPressHandler={() => navigation.push('rqwChildParticularsPage')}
    >
      <QnaSection
        theme={theme}
        name="gender"
        title="Select sex"
        hasTwoColumns
        answers={Gender.fn.values()}
        selected={gender}
        labelOf={getGenderDisplayLabel}
        onSelect={chooseGender}
      />
      {gender && (
        <QnaSection
          theme={theme}
          name="maritalStatus"
          title="Select marital status"
          hasTwoColumns
          answers={MaritalStatus.fn.values()}
          selected={maritalStatus}
          labelOf={getMaritalStatusLabel}
          onSelect={chooseMaritalStatus}
        />
      )}
      {maritalStatus && (
        <QnaSection
          theme={theme}
          name="workingStatus"
          title="Select working hours"
          answers={getPossibleWorkingStatuses(gender, maritalStatus)}
          selected={workingStatus}
          labelOf={getWorkingStatusLabel}
          onSelect={chooseWorkingStatus}
        />
      )}
    </PageContainer>
  );
}
