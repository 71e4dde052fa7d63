import { memo, type ReactNode } from 'react';
import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import {
  BlockButton,
  ProgressBar,
  Scrollview,
  type ScrollviewProps,
  Text,
  type Theme,
  ViewStyles,
} from '@/design-system';
import { MastheadScrollview } from './page-masthead';

interface PageContainerProps {
  theme?: Theme;
  children?: ReactNode;
  header?: string;
  /** Lays the navigation bar over the page, with a back button and the header as its title. */
  hasMasthead?: boolean;
  /** Without steps there is no progress bar. */
  totalSteps?: number;
  currentStep?: number;
  showNextButton?: boolean;
  nextButtonLabel?: string;
  nextButtonOnPressHandler?: () => unknown;
  buttonStyle?: StyleProp<ViewStyle>;
  testID?: string;
  buttonTestID?: string;
  /** Receives an object that can scroll the page to a position. */
  setRef?: ScrollviewProps['setRef'];
}

/** The frame of a page, or of one step of a form in several pages. */
export const PageContainer = memo(function PageContainer(props: PageContainerProps) {
  const { theme, children, header, hasMasthead = false, totalSteps, currentStep = 0, showNextButton = false } = props;
  const { nextButtonLabel, nextButtonOnPressHandler, buttonStyle, setRef } = props;
  const { testID = 'scrollview', buttonTestID = 'btn-next' } = props;
  const content = (
    <>
      {!!header && (
        <Text.H1 theme={theme} accessibilityRole="header" style={styles.header}>
          {header}
        </Text.H1>
      )}
      {!!totalSteps && (
        <ProgressBar theme={theme} totalSteps={totalSteps} currentStep={currentStep} style={styles.progress} />
      )}
      {children}
      {showNextButton && (
        <BlockButton
          theme={theme}
          title={nextButtonLabel}
          onPress={nextButtonOnPressHandler}
          testID={buttonTestID}
          style={[styles.button, buttonStyle]}
        />
      )}
    </>
  );
  const frame = {
    theme,
    testID,
    setRef,
    keyboardShouldPersistTaps: 'handled',
    contentContainerStyle: ViewStyles.NoBottomPadding,
    children: content,
  } as const;
  return hasMasthead ? <MastheadScrollview {...frame} title={header} /> : <Scrollview {...frame} />;
});

const styles = StyleSheet.create({
  header: { marginBottom: 8 },
  progress: { marginBottom: 40 },
  button: { marginBottom: 40 },
});
