import { AuthLevel } from '@/auth/auth-level';
import { authenticator } from '@/auth/authenticator';
import { Logger } from '@/base/logger';
import { reasonOf } from '@/base/unknown-values';
import { PushNotificationApiClient } from './push-notification-client';
import { pushNotificationManager } from './push-notification-manager';

/**
 * Whose messages the phone gets: those of the user who has signed in, and nobody's after a logout. The backend has to
 * hear of each change; until it has accepted one, that is owed, and tried again whenever there is a new chance.
 */
class PushTokenBinding {
  private owed?: object;
  /** Of the user for whom the last change was owed. */
  private generation = authenticator.userGeneration;

  /** The end of a session alone changes nothing: the user stays known. */
  readonly onLevelChanged = (level: AuthLevel): Promise<void> | undefined => {
    if (level === AuthLevel.L1) return undefined;
    this.owe();
    return this.settle();
  };

  readonly settle = async (): Promise<void> => {
    const level = authenticator.currentAuthLevel;
    // Somebody else has taken over without a logout in between.
    if (level === AuthLevel.L2 && this.generation !== authenticator.userGeneration) this.owe();
    const { owed } = this;
    const { pushToken } = pushNotificationManager;
    if (!owed || level === AuthLevel.L1 || (level === AuthLevel.L0 && !pushToken)) return;
    try {
      await PushNotificationApiClient.associateCurrentUserWithPushToken(pushToken);
      if (pushToken && this.owed === owed) this.owed = undefined;
    } catch (error) {
      Logger.error(`Push Notification - Error associating current user with push token with error: ${reasonOf(error)}`);
    }
  };

  private owe(): void {
    this.owed = {};
    this.generation = authenticator.userGeneration;
  }
}

export const pushTokenBinding = new PushTokenBinding();
