import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import type { Theme } from '../theme';
import { ProgressBarState, ProgressBarStep } from './progress-bar-step';

type ProgressBarProps = {
  totalSteps: number;
  /** Counted from 1. */
  currentStep: number;
  stepTitles?: readonly string[];
  showTitle?: boolean;
  style?: StyleProp<ViewStyle>;
  theme?: Theme;
};

export function stateOfStep(step: number, currentStep: number): ProgressBarState {
  if (step === currentStep) return ProgressBarState.ACTIVE;
  return step < currentStep ? ProgressBarState.COMPLETED : ProgressBarState.INCOMPLETE;
}

/** Shows the current step of a form with several pages. */
export function ProgressBar({ totalSteps, currentStep, stepTitles, showTitle, style, theme }: ProgressBarProps) {
  return (
    <View
      accessible
      accessibilityRole="progressbar"
      accessibilityLabel={`Step ${currentStep} of ${totalSteps}`}
      style={[styles.row, showTitle === true ? styles.withTitles : styles.withoutTitles, style]}
    >
      {Array.from({ length: totalSteps }, (_, index) => (
        <ProgressBarStep
          key={index}
          state={stateOfStep(index + 1, currentStep)}
          title={stepTitles?.[index] ?? ''}
          showTitle={showTitle}
          theme={theme}
        />
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  // Aligns the bars, whether their titles have one line or two.
  row: { flexDirection: 'row', alignItems: 'flex-end', marginBottom: 32 },
  withTitles: { marginTop: -4 },
  withoutTitles: { marginTop: 12 },
});
