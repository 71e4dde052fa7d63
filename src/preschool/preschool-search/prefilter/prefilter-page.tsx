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
  /** Without an answer there is no way on. */
  isAnswered: boolean;
  onNext: () => void;
  children: ReactNode;
}

/** The frame of the three questions before a search. */
export function PrefilterPage({ navigation, currentStep, isAnswered, onNext, children }: PrefilterPageProps) {
  const theme = useAppSelector(getTheme);
  useBookmarksInHeader(navigation);
  // A link opens the later questions too, but what they offer follows from the first answer.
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
