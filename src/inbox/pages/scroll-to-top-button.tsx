import { useEffect, useState } from 'react';
import { Animated, Image, StyleSheet, TouchableWithoutFeedback, View } from 'react-native';
import arrowUp from '@/assets/inbox/ic-arrow-up.png';
import { testPropsWithTestIdByOS } from '@/base/test-props';
import { DeviceInfoUtil } from '@/platform/device';
import { nativeDriver } from '@/platform/ui/native-driver';

/** Vertical offsets of the button. When shown, it is above the lower edge of the list, otherwise below it. */
const SHOWN = -40;
const HIDDEN = 60;

interface Props {
  onPress: () => void;
  /** Vertical offset of the button. */
  slidePosition: number | Animated.Value;
  showButton: boolean;
}

export const ScrollToTopBtn = ({ onPress, slidePosition, showButton }: Props) => (
  <Animated.View
    {...testPropsWithTestIdByOS(`${showButton ? 'show' : 'hidden'}-scroll-to-top-wrapper`)}
    style={[styles.place, { transform: [{ translateY: slidePosition }] }]}
  >
    <TouchableWithoutFeedback
      accessibilityRole="button"
      accessibilityLabel="Scroll to top"
      testID="scroll-to-top-button"
      disabled={!showButton}
      onPress={onPress}
    >
      <View aria-hidden={!showButton} style={styles.button}>
        <Image source={arrowUp} accessible={false} style={styles.arrow} />
      </View>
    </TouchableWithoutFeedback>
  </Animated.View>
);

/** Slides in when it is needed. On phones without animations it appears and disappears at once. */
export function SlidingScrollToTopBtn({ showButton, onPress }: Omit<Props, 'slidePosition'>) {
  const [position] = useState(() => new Animated.Value(HIDDEN));
  const isStill = DeviceInfoUtil.isBlacklistAnimatedPhone;
  useEffect(() => {
    const slide = Animated.spring(position, { toValue: showButton ? SHOWN : HIDDEN, useNativeDriver: nativeDriver });
    slide.start();
    return () => slide.stop();
  }, [showButton, position]);
  if (isStill && !showButton) return null;
  return <ScrollToTopBtn showButton={showButton} onPress={onPress} slidePosition={isStill ? SHOWN : position} />;
}

const styles = StyleSheet.create({
  place: { position: 'absolute', right: 20, bottom: -20 },
  button: {
    width: 46,
    height: 46,
    borderRadius: 23,
    borderWidth: 1,
    borderColor: '#E0E4E5',
    backgroundColor: '#FFFFFF',
    boxShadow: '0 2px 6px rgba(0, 0, 0, 0.16)',
    alignItems: 'center',
    justifyContent: 'center',
  },
  arrow: { width: 46, height: 46 },
});
