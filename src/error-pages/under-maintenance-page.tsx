import { useEffect } from 'react';
import { Image, ScrollView, StyleSheet, Text, View } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';
import AppMaintenance from '@/assets/error-pages/app-maintenance.png';
import { authenticator } from '@/auth/authenticator';
import { configCatSelector } from '@/base/config-cat-slice';
import { useAppSelector } from '@/base/hooks';
import type { RouteScreenProps } from '@/base/route-params';
import { featureConfig } from '@/config/feature-config';
import { Colors, ContainerPadding, LabelStyles } from '@/shared/widgets/app-theme';

interface UnderMaintenanceParams {
  title?: string;
  message?: string;
}

declare module '@/base/route-params' {
  interface RouteParams {
    underMaintenance: UnderMaintenanceParams;
  }
}

const builtInTexts: UnderMaintenanceParams = {
  title: 'Under maintenance',
  message:
    "We're working on improving our service to serve you better. We'll be back up and running soon, please try again later!",
};

/** The user can't leave this page. The app closes it when the maintenance is over. */
export function UnderMaintenancePage({ route }: Pick<RouteScreenProps<'underMaintenance'>, 'route'>) {
  const flags = useAppSelector(configCatSelector.getConfigCatKeys);
  // Users without a session are logged out when the app returns. That must not lead from here to the onboarding.
  useEffect(() => authenticator.enterOnboardingPage(), []);
  // While the flag service is on, its texts are used, even if they are empty.
  const { title, message } = featureConfig.isConfigCatEnabled
    ? { title: flags.MAINTENANCE_SCREEN_TITLE, message: flags.MAINTENANCE_SCREEN_MESSAGE }
    : (route.params ?? builtInTexts);
  return (
    <SafeAreaView edges={['top']} style={styles.page}>
      <ScrollView bounces={false} contentContainerStyle={styles.column}>
        <View style={styles.space} />
        <Image source={AppMaintenance} resizeMode="contain" style={styles.picture} />
        <View style={styles.texts}>
          <Text allowFontScaling={false} role="heading" style={[LabelStyles.h4, styles.centred]}>
            {title}
          </Text>
          <Text allowFontScaling={false} style={[LabelStyles.h4Regular, styles.centred, styles.message]}>
            {message}
          </Text>
        </View>
      </ScrollView>
    </SafeAreaView>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Colors.WHITE },
  column: { flexGrow: 1, alignItems: 'center', paddingHorizontal: ContainerPadding.HORIZONTAL },
  space: { flex: 0.2 },
  picture: { width: 240, height: 180 },
  texts: { flex: 1, width: '80%', paddingVertical: 30 },
  centred: { textAlign: 'center' },
  message: { paddingTop: 10, lineHeight: 20 },
});
