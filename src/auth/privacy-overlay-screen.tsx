import { Image, StyleSheet, View } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';
import primaryLogo from '@/assets/auth/primary-logo.png';
import { testPropsWithTestIdByOS } from '@/base/test-props';

export function EmptyBackgroundLogo() {
  return (
    <SafeAreaView testID="empty-background-container" style={styles.container}>
      <Image testID="empty-background-logo" source={primaryLogo} style={styles.logo} />
    </SafeAreaView>
  );
}

export function PrivacyOverlayScreen({ testId }: { testId?: string }) {
  return (
    <View {...(testId && testPropsWithTestIdByOS(testId))} style={styles.cover}>
      <EmptyBackgroundLogo />
    </View>
  );
}

const styles = StyleSheet.create({
  cover: {
    position: 'absolute',
    top: 0,
    left: 0,
    width: '100%',
    height: '100%',
    zIndex: 1000,
    elevation: 1000,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: 'white',
  },
  container: { flex: 1, width: '100%', alignItems: 'center', backgroundColor: 'white' },
  logo: { width: 88, height: 88, marginTop: 160 },
});
