import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useAppSelector } from '@/base/hooks';
import { getTheme } from '@/base/profile-state';
import type { ScreenNavigation } from '@/base/route-params';
import { PageContainer } from '@/navigation/helpers/page-container';
import { usePageInstead } from '@/navigation/helpers/use-page-instead';
import { useBookmarksInHeader } from '../bookmarks/use-bookmarks-in-header';
import { prefilterSelector } from '../search-slice';

interface PrefilterPageProps {
  navigation: ScreenNavigation;
  currentStep: 1 | 2 | 3;
  /** The "Next" button is only shown when this is true. */
  isAnswered: boolean;
  onNext: () => void;
  children: ReactNode;
}

/** The shared layout of the three questions before a search. */
export function PrefilterPage({ navigation, currentStep, isAnswered, onNext, children }: PrefilterPageProps) {
  const theme = useAppSelector(getTheme);
  useBookmarksInHeader(navigation);
  // A deep link can open a later question. Its options depend on the first answer, so the first question opens instead.
  const { level } = useAppSelector(prefilterSelector);
  usePageInstead(navigation, currentStep > 1 && !level, 'psPrefilterLevelPage');
  return (
    <PageContainer
      theme={theme}
      header="Get better results"
      totalSteps={3}
      currentStep={currentStep}
      showNextButton={isAnswered}
      nextButtonLabel="Next"
      nextButtonOnPressHandler={onNext}
    >
      <View style={styles.question}>{children}</View>
    </PageContainer>
  );
}

const styles = StyleSheet.create({ question: { flexGrow: 1 } });
