import { StyleSheet, Text, View } from 'react-native';
import { getDisableAccessibilityProps } from '../accessibility';
import { type Theme, ThemeSelector } from '../theme';

export enum ProgressBarState {
  ACTIVE = 'ACTIVE',
  COMPLETED = 'COMPLETED',
  INCOMPLETE = 'INCOMPLETE',
}

type ProgressBarStepProps = {
  state: ProgressBarState;
  title?: string;
  showTitle?: boolean;
  theme?: Theme;
};

function lookOf(state: ProgressBarState, theme?: Theme) {
  const { ComponentColors, TextStyles } = ThemeSelector.getThemeStyle(theme);
  const { Active, Success, Primary } = ComponentColors.ProgressBar;
  switch (state) {
    case ProgressBarState.ACTIVE:
      return { colors: Active, title: TextStyles.h5Bold };
    case ProgressBarState.COMPLETED:
      return { colors: Success, title: TextStyles.h5Regular };
    default:
      return { colors: Primary, title: TextStyles.h5Regular };
  }
}

export function ProgressBarStep({ state, title, showTitle = false, theme }: ProgressBarStepProps) {
  const { colors, title: titleStyle } = lookOf(state, theme);
  const bar = <View style={[styles.bar, { backgroundColor: colors.Background }]} />;
  if (!showTitle) return <View style={styles.step}>{bar}</View>;
  return (
    <View {...getDisableAccessibilityProps()} style={styles.step}>
      <Text allowFontScaling={false} style={[titleStyle, styles.title, { color: colors.Text }]}>
        {title}
      </Text>
      <View style={styles.pointerBox}>
        <View style={[styles.pointer, { borderBottomColor: colors.Border }]} />
      </View>
      {bar}
    </View>
  );
}

const styles = StyleSheet.create({
  step: { flex: 1, justifyContent: 'center' },
  title: { textAlign: 'center' },
  pointerBox: { alignItems: 'center' },
  pointer: {
    width: 0,
    height: 0,
    borderLeftWidth: 3,
    borderRightWidth: 3,
    borderBottomWidth: 4,
    borderLeftColor: 'transparent',
    borderRightColor: 'transparent',
  },
  bar: { height: 4, marginHorizontal: 2 },
});
