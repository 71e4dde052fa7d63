import { useEffect, useState } from 'react';
import { Animated, StyleSheet, View } from 'react-native';
import { Text, type Theme, ThemeSelector } from '@/design-system';
import { useSetBlackListedAnimatedPhone } from '@/navigation/helpers/animation-blacklist';
import { nativeDriver } from '@/platform/ui/native-driver';

const PROGRESS = 0.9;
const DURATION_MS = 1000;

/** A progress bar that fills to 90%. On phones without animations it is filled from the start. */
export function SetupProgressBar({ theme }: { theme?: Theme }) {
  const isStill = useSetBlackListedAnimatedPhone();
  const [progress] = useState(() => new Animated.Value(0));
  const { Active, Primary } = ThemeSelector.getThemeStyle(theme).ComponentColors.ProgressBar;

  useEffect(() => {
    if (isStill) {
      progress.setValue(PROGRESS);
      return undefined;
    }
    const fill = Animated.timing(progress, { toValue: PROGRESS, duration: DURATION_MS, useNativeDriver: nativeDriver });
    fill.start();
    return () => fill.stop();
  }, [progress, isStill]);

  return (
    <View style={styles.row}>
      <View style={[styles.track, { backgroundColor: Primary.Background }]}>
        <Animated.View
          style={[styles.filling, { backgroundColor: Active.Background, transform: [{ scaleX: progress }] }]}
        />
      </View>
      <Text.XSmall theme={theme} weight="bold">
        90%
      </Text.XSmall>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', marginTop: 8 },
  track: { flex: 1, height: 8, marginRight: 12, borderRadius: 4, overflow: 'hidden' },
  filling: { width: '100%', height: '100%', transformOrigin: 'left' },
});
