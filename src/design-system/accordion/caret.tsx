import MaterialIcons from '@expo/vector-icons/MaterialIcons';
import { useEffect, useRef, useState } from 'react';
import { Animated, Easing, type StyleProp, type TextStyle } from 'react-native';
import { nativeDriver } from '@/platform/ui/native-driver';

const easing = Easing.bezier(0.4, 0.1, 0.24, 0.8);

/** An arrow that points up while the content is open, and down while it is closed. */
export function Caret({ collapsed, style }: { collapsed: boolean; style: StyleProp<TextStyle> }) {
  const toValue = collapsed ? 1 : 0;
  const [turn] = useState(() => new Animated.Value(toValue));
  const shown = useRef(toValue);

  useEffect(() => {
    if (shown.current === toValue) return;
    shown.current = toValue;
    const turning = Animated.timing(turn, { toValue, duration: 240, easing, useNativeDriver: nativeDriver });
    turning.start();
    return () => turning.stop();
  }, [toValue, turn]);

  const rotate = turn.interpolate({ inputRange: [0, 1], outputRange: ['0deg', '180deg'] });
  return (
    <Animated.View style={{ transform: [{ rotate }] }}>
      <MaterialIcons name="keyboard-arrow-up" style={style} />
    </Animated.View>
  );
}
