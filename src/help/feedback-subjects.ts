import { AppFeedbackServiceType, FeedbackSubject } from '@contracts/notification/feedback';
import { translateContext } from '@/i18n/translate';
import { HelpAndSupportKeys } from '@/i18n/translation-keys';

interface OfferedSubject {
  value: FeedbackSubject;
  title: string;
  secondaryTitle?: string;
}

/** The subjects, in display order. */
export const getSubjects = (serviceType: AppFeedbackServiceType): OfferedSubject[] => [
  { value: FeedbackSubject.GENERAL_ENQUIRIES, title: translateContext(HelpAndSupportKeys.buttonGeneralEnquiries) },
  {
    value: FeedbackSubject.SERVICE_ENQUIRY,
    title: translateContext(HelpAndSupportKeys.buttonServices),
    secondaryTitle:
      serviceType === AppFeedbackServiceType.QEL_AA
        ? translateContext(HelpAndSupportKeys.labelExampleAaEvents)
        : '(E.g. Birth Registration)',
  },
  { value: FeedbackSubject.TECHNICAL_ISSUE, title: translateContext(HelpAndSupportKeys.buttonTechnicalIssues) },
  {
    value: FeedbackSubject.FEEDBACK_AND_SUGGESTIONS,
    title: translateContext(HelpAndSupportKeys.buttonAnyOtherFeedback),
  },
];

/** Returns the instruction for the message, by subject. */
export function mapDescriptionToCategory(): Partial<Record<FeedbackSubject, string>> {
  const experience = translateContext(HelpAndSupportKeys.messageShareYourExperience);
  return {
    GENERAL_ENQUIRIES: experience,
    SERVICE_ENQUIRY: translateContext(HelpAndSupportKeys.messageUsingWhichServiceImprove),
    TECHNICAL_ISSUE: translateContext(HelpAndSupportKeys.messageUsingWhichServiceIssuesEncountered),
    FEEDBACK_AND_SUGGESTIONS: experience,
  };
}
