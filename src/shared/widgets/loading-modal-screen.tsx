import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { Colors } from './app-theme';
import { loadingIndicatorSize } from './loading-modal';

export function LoadingModalScreen() {
  return (
    <View style={styles.overlay}>
      <ActivityIndicator size={loadingIndicatorSize} color={Colors.WHITE} accessibilityLabel="Loading" />
    </View>
  );
}

const styles = StyleSheet.create({
  overlay: {
    position: 'absolute',
    width: '100%',
    height: '100%',
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: Colors.LOADING_OVERLAY,
  },
});
