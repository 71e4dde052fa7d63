import { AuthLevel } from '@/auth/auth-level';
import { authenticator } from '@/auth/authenticator';
import { AsyncActionErrorType, isErrorOfType } from '@/base/async-errors';
import { Logger } from '@/base/logger';
import { reasonOf } from '@/base/unknown-values';
import { PushNotificationApiClient } from './push-notification-client';
import { pushNotificationManager } from './push-notification-manager';

/**
 * Whose messages the phone gets: those of the user who signed in last, also after a logout. Until the backend has accepted
 * the change it is owed, and tried again whenever there is a new chance.
 */
class PushTokenBinding {
  private owed?: object;
  /** Of the user for whom the last change was owed. */
  private generation = authenticator.userGeneration;

  readonly onLevelChanged = (level: AuthLevel): Promise<void> | undefined => {
    if (level !== AuthLevel.L2) return undefined;
    this.owe();
    return this.settle();
  };

  readonly settle = async (): Promise<void> => {
    if (authenticator.currentAuthLevel !== AuthLevel.L2) return;
    // Somebody else has taken over without a change of the level.
    if (this.generation !== authenticator.userGeneration) this.owe();
    const { owed } = this;
    const { pushToken } = pushNotificationManager;
    if (!owed) return;
    try {
      await PushNotificationApiClient.associateCurrentUserWithPushToken(pushToken);
      if (pushToken && this.owed === owed) this.owed = undefined;
    } catch (error) {
      // The next chance came before the answer, and asks in its place.
      if (isErrorOfType(error, AsyncActionErrorType.REQUEST_CANCELLED)) return;
      Logger.error(`Push Notification - Error associating current user with push token with error: ${reasonOf(error)}`);
    }
  };

  private owe(): void {
    this.owed = {};
    this.generation = authenticator.userGeneration;
  }
}

export const pushTokenBinding = new PushTokenBinding();
