import { AuthLevel } from '@/auth/auth-level';
import { authenticator } from '@/auth/authenticator';
import { AsyncActionErrorType, isErrorOfType } from '@/base/async-errors';
import { Logger } from '@/base/logger';
import { reasonOf } from '@/base/unknown-values';
import { PushNotificationApiClient } from './push-notification-client';
import { pushNotificationManager } from './push-notification-manager';

/**
 * Binds the phone to the user who logged in last: it gets that user's push messages, even after a logout. A change
 * of user is owed until the backend has accepted it. It is sent again when the app returns to the foreground or
 * gets a push token.
 */
class PushTokenBinding {
  private owed?: object;
  /** The `userGeneration` for which the last change was owed. */
  private generation = authenticator.userGeneration;

  readonly onLevelChanged = (level: AuthLevel): Promise<void> | undefined => {
    if (level !== AuthLevel.L2) return undefined;
    this.owe();
    return this.settle();
  };

  readonly settle = async (): Promise<void> => {
    if (authenticator.currentAuthLevel !== AuthLevel.L2) return;
    // Another user has logged in without a change of the auth level.
    if (this.generation !== authenticator.userGeneration) this.owe();
    const { owed } = this;
    const { pushToken } = pushNotificationManager;
    if (!owed) return;
    try {
      await PushNotificationApiClient.associateCurrentUserWithPushToken(pushToken);
      if (pushToken && this.owed === owed) this.owed = undefined;
    } catch (error) {
      // A newer attempt has cancelled this one, and replaces it.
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
