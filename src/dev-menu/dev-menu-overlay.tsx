import FontAwesome5 from '@expo/vector-icons/FontAwesome5';
import { useRef } from 'react';
import { Pressable, StyleSheet, useWindowDimensions, View } from 'react-native';
import { useAppSelector } from '@/base/hooks';
import { rootNavigation } from '@/base/navigation-ref';
import { testPropsWithTestIdByOS } from '@/base/test-props';
import { Draggable } from '@/platform/ui/draggable';
import { getDevMenuStateSelector } from './dev-menu-slice';

/** The longest time between the two taps of a double tap. */
const DOUBLE_TAP_MS = 500;

/** Returns a handler for single taps, which detects double taps. */
function useDoubleTap(onDoubleTap: () => void): () => void {
  const lastTap = useRef(Number.NEGATIVE_INFINITY);
  return () => {
    const now = Date.now();
    const isSecond = now - lastTap.current <= DOUBLE_TAP_MS;
    lastTap.current = isSecond ? Number.NEGATIVE_INFINITY : now;
    if (isSecond) onDoubleTap();
  };
}

/** The floating button for testers. They can drag it out of the way, and open the developer menu with a double tap. */
export function DevMenuOverlay() {
  const isOff = useAppSelector(getDevMenuStateSelector);
  const { width, height } = useWindowDimensions();
  const tap = useDoubleTap(() => rootNavigation().navigate('DevMenuStack', { screen: 'developerMenu' }));
  if (isOff) return null;
  return (
    <Draggable
      {...testPropsWithTestIdByOS('dev-overlay-pangesture')}
      style={[styles.place, { top: 0.8 * height, left: 0.8 * width }]}
    >
      <Pressable {...testPropsWithTestIdByOS('dev-overlay-tapgesture')} onPress={tap}>
        <View {...testPropsWithTestIdByOS('dev-overlay-view')} style={styles.square}>
          <FontAwesome5 name="dev" size={35} color="white" />
        </View>
      </Pressable>
    </Draggable>
  );
}

const styles = StyleSheet.create({
  place: { position: 'absolute', margin: 10, zIndex: 200 },
  square: {
    width: 50,
    height: 50,
    borderRadius: 8,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: '#282828',
  },
});
