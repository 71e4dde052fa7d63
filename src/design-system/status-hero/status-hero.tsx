import { useEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { VectorAnimation, type VectorAnimationHandle } from '@/platform/vector-animation';
import { Animations } from '../animations';
import { Text } from '../text';
import type { Theme } from '../theme';

type StatusHeroProps = {
  type: 'success' | 'failure';
  /** Plays an animation. By default its space stays empty. */
  animated?: boolean;
  title?: string;
  secondaryTitle?: string;
  testID?: string;
  accessibilityLabel?: string;
  /** Read on the first render only. */
  theme?: Theme;
};

const animations = { success: Animations.Hero.Success, failure: undefined };

const PAUSE_BEFORE_PLAY = 400;

/** The top of a result page. */
export function StatusHero(props: StatusHeroProps) {
  const { type, animated = false, title, secondaryTitle, testID, accessibilityLabel } = props;
  const [theme] = useState(props.theme);
  const player = useRef<VectorAnimationHandle>(null);
  const animation = animations[type];

  useEffect(() => {
    const timer = setTimeout(() => player.current?.play(), PAUSE_BEFORE_PLAY);
    return () => clearTimeout(timer);
  }, []);

  return (
    <View testID={testID} accessibilityLabel={accessibilityLabel} style={styles.hero}>
      <View style={styles.picture}>
        {animated && animation && (
          <VectorAnimation ref={player} source={animation} autoPlay={false} loop={false} style={styles.animation} />
        )}
      </View>
      <Text.H1 theme={theme} style={styles.text}>
        {title}
      </Text.H1>
      {secondaryTitle ? (
        <Text.H4 theme={theme} weight="regular" style={styles.text}>
          {secondaryTitle}
        </Text.H4>
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({
  hero: { marginBottom: 24 },
  picture: { height: 95, alignItems: 'center', marginBottom: 24 },
  animation: { width: 95, height: 95 },
  text: { textAlign: 'center' },
});
