import type { ScreenMap } from '@/navigation/helpers/screen-map';
import { CentresSelectionPage } from './centres/centres-selection-page';
import { PreviousSubmissionPage } from './centres/previous-submission-page';
import { ChildSelectionPage } from './child/child-selection-page';
import { EnrolmentInfoPage } from './enrolment/enrolment-info-page';
import { UserParticularsPage } from './particulars/user-particulars-page';
import { ReviewPage } from './review/review-page';
import { StartIndicationOfInterestPage } from './start/start-indication-of-interest-page';
import { SuccessfulSubmissionPage } from './success/successful-submission-page';

/** Hides the navigation header, because most pages have their own masthead. */
const options = { headerShown: false };

export const interestRegistrationScreens = {
  psStartIndicationOfInterestPage: {
    get component() {
      return StartIndicationOfInterestPage;
    },
    options,
  },
  psChildSelectionPage: {
    get component() {
      return ChildSelectionPage;
    },
    options,
  },
  psEnrolmentInfoPage: {
    get component() {
      return EnrolmentInfoPage;
    },
    options,
  },
  psCentresSelectionPage: {
    get component() {
      return CentresSelectionPage;
    },
    options,
  },
  psPreviousSubmissionPage: {
    get component() {
      return PreviousSubmissionPage;
    },
    titleOptions: { title: 'Previous Submission' },
  },
  psUserParticularsPage: {
    get component() {
      return UserParticularsPage;
    },
    options,
  },
  psReviewPage: {
    get component() {
      return ReviewPage;
    },
    options,
  },
  psSuccessfulSubmissionPage: {
    get component() {
      return SuccessfulSubmissionPage;
    },
    options,
  },
} satisfies ScreenMap;
