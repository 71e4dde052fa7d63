/*
 * Draws the stars as a radio group and lets them bounce when one is pressed. The score belongs to
 * the parent: a press only reports a number, and the stars fill when it comes back as
 * `ratingScore`.
 */
import { AppRatingElement } from '@contracts/analytics/vocabulary';
import { useRef } from 'react';
import { Animated, Easing, StyleSheet, TouchableWithoutFeedback, View } from 'react-native';
import emptyStar from '@/assets/user-ratings/star-empty.png';
import filledStar from '@/assets/user-ratings/star-filled.png';
import { DeviceInfoUtil } from '@/platform/device';
import { nativeDriver } from '@/platform/ui/native-driver';
import { logRating } from './log-rating';

const scores = [1, 2, 3, 4, 5];
/**
 * Maps progress to size: a quarter of the way through, a star is 10% larger, and halfway 10%
 * smaller. Both ends are 1, so stars rest at their normal size.
 */
const bounce = { inputRange: [0, 0.25, 0.5, 0.7, 1], outputRange: [1, 1.1, 0.9, 1.05, 1] };

interface RatingBarProps {
  /** 0 before the first press. */
  ratingScore: number;
  onSetRatingScore: (score: number) => void;
}

export function RatingBar({ ratingScore, onSetRatingScore }: RatingBarProps) {
  // Starts at the end of the animation, so nothing moves before the first press. The ref keeps the
  // value across renders.
  const progress = useRef(new Animated.Value(1)).current;
  const scale = progress.interpolate(bounce);

  const press = (score: number) => {
    if (!DeviceInfoUtil.isBlacklistAnimatedPhone) {
      // Progress is 1 after a complete run, and without this rewind the next run would go from 1
      // to 1.
      progress.setValue(0);
      Animated.timing(progress, {
        toValue: 1,
        duration: 300,
        easing: Easing.ease,
        useNativeDriver: nativeDriver,
      }).start();
    }
    onSetRatingScore(score);
    logRating(AppRatingElement.BASE_STAR_ICON, score);
  };

  return (
    <View accessibilityRole="radiogroup" style={styles.row}>
      {scores.map((score) => {
        // With a score of 3, stars 1 to 3 are filled and bounce together, while `aria-checked`
        // marks the third alone.
        const isFilled = score <= ratingScore;
        return (
          <TouchableWithoutFeedback
            key={score}
            accessibilityRole="radio"
            accessibilityLabel={score === 1 ? '1 star' : `${score} stars`}
            aria-checked={score === ratingScore}
            onPress={() => press(score)}
          >
            <View style={styles.button}>
              <Animated.Image
                source={isFilled ? filledStar : emptyStar}
                style={[styles.star, isFilled && { transform: [{ scale }] }]}
              />
            </View>
          </TouchableWithoutFeedback>
        );
      })}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', justifyContent: 'center' },
  button: { padding: 4 },
  star: { width: 40, height: 40 },
});
