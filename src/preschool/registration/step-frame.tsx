import type { ReactNode } from 'react';
import { useAppSelector } from '@/base/hooks';
import { getTheme } from '@/base/profile-state';
import { PageContainer } from '@/navigation/helpers/page-container';
import { registrationStep } from './registration-steps';

interface StepFrameProps {
  step: number;
  /** The review page opens the step's form in a modal, which has a frame of its own. */
  isOnReviewPage: boolean;
  children: ReactNode;
}

/** The page around the form of a step, with its heading and progress bar. */
export function StepFrame({ step, isOnReviewPage, children }: StepFrameProps) {
  const theme = useAppSelector(getTheme);
  if (isOnReviewPage) return children;
  return (
    <PageContainer {...registrationStep} theme={theme} currentStep={step}>
      {children}
    </PageContainer>
  );
}
