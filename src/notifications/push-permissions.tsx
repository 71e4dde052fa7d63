import { CommonAnalyticsEvent, SelectContentType } from '@contracts/analytics/vocabulary';
import { useEffect } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import bell from '@/assets/notifications/bell.json';
import { AnalyticsLogger } from '@/base/analytics/analytics-logger';
import { attempt } from '@/base/attempt';
import {
  isFirstVisitToHomeAfterFreshInstall,
  pushNotificationPermissionClickCount,
  pushNotificationPermissionSeenDate,
} from '@/base/preference-item';
import { store } from '@/base/store';
import {
  dismissNotificationPermissionsModalAction,
  showNotificationPermissionsModalAction,
} from '@/citizen-homepage/home-page-slice';
import { appConfig } from '@/config/app-config';
import { announce } from '@/platform/accessibility';
import { os } from '@/platform/device';
import { VectorAnimation } from '@/platform/vector-animation';
import { AppButton } from '@/shared/widgets/app-buttons';
import { Colors, ContainerPadding, LabelStyles } from '@/shared/widgets/app-theme';
import { pushNotificationManager } from './push-notification-manager';

// iOS asks for the permission only once. So the app asks first, and lets iOS ask only when the user will agree.

export const PUSH_NOTIFICATION_PERMISSIONS_MODAL_SCREEN_NAME = 'pushNotificationPermissionsModal';

const startOfToday = () => new Date(new Date().setHours(0, 0, 0, 0));

export const PushNotificationPermissionsModalManager = {
  async shouldShowModal(isFirstVisit: boolean): Promise<boolean> {
    if (os === 'android' || isFirstVisit) return false;
    if (await pushNotificationManager.hasAlreadySelectedPushNotificationPermissionsIos()) return false;
    const due = new Date(String(await pushNotificationPermissionSeenDate.load()));
    if (Number.isNaN(due.getTime())) return true;
    const { settings } = await appConfig.getAppConfig();
    due.setDate(due.getDate() + settings.pushNotifications.homePagePromptFrequencyInDays);
    return startOfToday() >= due;
  },

  /** Counts the presses of both buttons since the app was installed. */
  async incrementClickCountAndGet(): Promise<number> {
    const count = ((await pushNotificationPermissionClickCount.load()) ?? 0) + 1;
    await pushNotificationPermissionClickCount.save(count);
    return count;
  },
};

/** Records a visit to the home page. Resolves to whether it is the first one since the app was installed. */
async function recordVisitToHome(): Promise<boolean> {
  const before = await isFirstVisitToHomeAfterFreshInstall.load();
  if (before === false) return false;
  const isFirst = before === undefined;
  await isFirstVisitToHomeAfterFreshInstall.save(isFirst);
  return isFirst;
}

/** Runs whenever the home page comes into view. A user who has left it by now sees the prompt on their return. */
export async function pushNotificationPermissionsHandler(): Promise<void> {
  const isDue = await PushNotificationPermissionsModalManager.shouldShowModal(await recordVisitToHome());
  if (isDue) store.dispatch(showNotificationPermissionsModalAction());
}

export async function postponePushNotificationPermissions(): Promise<void> {
  await pushNotificationPermissionSeenDate.save(startOfToday().toISOString());
  store.dispatch(dismissNotificationPermissionsModalAction());
}

export async function grantPushNotificationPermissions(): Promise<void> {
  await postponePushNotificationPermissions();
  await pushNotificationManager.triggerAnalyticsAndRequestIOSPermissions('HOME_PAGE');
}

interface ModalProps {
  postponePushNotificationPermissions: () => Promise<void>;
  grantPushNotificationPermissions: () => Promise<void>;
}

export function PushNotificationPermissionsModal(props: ModalProps) {
  const { bottom } = useSafeAreaInsets();
  useEffect(() => announce('Modal'), []);

  const answer = (word: 'NotNow' | 'Ok', act: () => Promise<void>) => async () => {
    const count = await PushNotificationPermissionsModalManager.incrementClickCountAndGet();
    AnalyticsLogger.logEvent(CommonAnalyticsEvent.SELECT_CONTENT, {
      content_type: SelectContentType.PUSH_NOTIFICATION_PERMISSIONS_MODAL,
      item_id: `${word}${count}`,
    });
    await attempt('Answering the prompt', act);
  };

  return (
    <View style={styles.backdrop} accessibilityViewIsModal>
      <View style={[styles.panel, { paddingBottom: Math.max(bottom, PANEL_GAP) }]}>
        <View style={styles.picture}>
          <VectorAnimation source={bell} autoPlay loop style={styles.animation} />
        </View>
        <View style={styles.words}>
          <Text accessibilityRole="header" style={[LabelStyles.h3, styles.title]}>
            Receive reminders and updates
          </Text>
          <Text style={LabelStyles.small}>
            Turn on push notifications for important reminders on application updates, information and events.
          </Text>
          <View style={styles.buttons}>
            <AppButton
              title="Not now"
              testID="deferPushNotifications"
              theme="light"
              onPress={answer('NotNow', props.postponePushNotificationPermissions)}
              viewStyle={[styles.button, styles.quietButton]}
              textStyle={[LabelStyles.body, styles.quietLabel]}
            />
            <AppButton
              title="OK, got it!"
              testID="acceptPushNotifications"
              onPress={answer('Ok', props.grantPushNotificationPermissions)}
              viewStyle={[styles.button, styles.loudButton]}
              textStyle={[LabelStyles.bodyBold, styles.loudLabel]}
            />
          </View>
        </View>
      </View>
    </View>
  );
}

const PANEL_GAP = 25;

const styles = StyleSheet.create({
  // Above the testers' floating button.
  backdrop: { ...StyleSheet.absoluteFill, zIndex: 201, justifyContent: 'flex-end', backgroundColor: '#0008' },
  panel: {
    flexDirection: 'row',
    paddingTop: PANEL_GAP,
    paddingHorizontal: ContainerPadding.HORIZONTAL,
    backgroundColor: Colors.WHITE,
  },
  picture: { width: '28%', justifyContent: 'center' },
  animation: { width: '100%', aspectRatio: 1 },
  words: { width: '72%', paddingLeft: 16 },
  title: { marginBottom: 10 },
  buttons: { flexDirection: 'row', justifyContent: 'space-between', marginTop: 20 },
  button: { height: 28, paddingHorizontal: 0, paddingVertical: 0, justifyContent: 'center' },
  quietButton: { width: 70, alignItems: 'flex-start', borderColor: Colors.WHITE },
  quietLabel: { color: Colors.ACTIVE, textAlign: 'left' },
  loudButton: { width: 110 },
  loudLabel: { color: Colors.WHITE },
});
