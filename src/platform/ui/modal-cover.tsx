import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { type AppStateListener, qelAppState } from '../app-state';
import { os } from '../device';

/**
 * Hides the contents of a modal while the app is in the background on iOS, where the app switcher shows a screenshot.
 * The app's own privacy cover lies below the modal, because a modal is a window of its own.
 */
export function ModalCover() {
  const [isAway, setAway] = useState(false);
  useEffect(() => {
    if (os !== 'ios') return;
    const listener: AppStateListener = (_previous, next) => setAway(next !== 'active');
    qelAppState.addChangeEventListener(listener);
    return () => qelAppState.removeChangeEventListener(listener);
  }, []);
  return isAway ? <View testID="modal-cover" style={styles.cover} /> : null;
}

const styles = StyleSheet.create({ cover: { ...StyleSheet.absoluteFill, backgroundColor: 'white' } });
