import { AuthLevel } from '@/auth/auth-level';
import { authenticator } from '@/auth/authenticator';
import { AsyncActionErrorType, isErrorOfType } from '@/base/async-errors';
import { Logger } from '@/base/logger';
import { reasonOf } from '@/base/unknown-values';
import { PushNotificationApiClient } from './push-notification-client';
import { pushNotificationManager } from './push-notification-manager';

/**
 * Binds the phone to the user who logged in last: it gets that user's push messages, even after a logout. A change of
 * user stays pending until the backend has accepted it. It is sent again when the app returns to the foreground or gets
 * a push token.
 */
class PushTokenBinding {
  /** A new object for each change, so that the answer to an earlier one doesn't clear it. */
  private pendingChange?: object;
  /** The `userGeneration` of the last change. */
  private generation = authenticator.userGeneration;

  readonly onAuthLevelChanged = (level: AuthLevel): Promise<void> | undefined => {
    if (level !== AuthLevel.L2) return undefined;
    this.noteChange();
    return this.sendPendingChange();
  };

  readonly sendPendingChange = async (): Promise<void> => {
    if (authenticator.currentAuthLevel !== AuthLevel.L2) return;
    // Another user has logged in without a change of the auth level.
    if (this.generation !== authenticator.userGeneration) this.noteChange();
    const { pendingChange } = this;
    const { pushToken } = pushNotificationManager;
    if (!pendingChange) return;
    try {
      await PushNotificationApiClient.associateCurrentUserWithPushToken(pushToken);
      if (pushToken && this.pendingChange === pendingChange) this.pendingChange = undefined;
    } catch (error) {
      // A newer attempt has cancelled this one, and replaces it.
      if (isErrorOfType(error, AsyncActionErrorType.REQUEST_CANCELLED)) return;
      Logger.error(`Push Notification - Error associating current user with push token with error: ${reasonOf(error)}`);
    }
  };

  private noteChange(): void {
    this.pendingChange = {};
    this.generation = authenticator.userGeneration;
  }
}

export const pushTokenBinding = new PushTokenBinding();
