import { AssociateUser, DisassociateUser, UpdateToken } from '@contracts/notification/push';
import { os } from '@/platform/device';
import { callOperation } from '@/shared/requests/call-operation';
import { tokenStorage } from '@/shared/storage/token-storage';

/** Tells the backend which phone gets whose push messages. */
export const PushNotificationApiClient = {
  /** The token belongs to the phone, not to a user, so the request is sent without a session. */
  async updatePushToken(oldToken: string | null, newToken: string): Promise<void> {
    const body = new UpdateToken.Domain.UpdateTokenRequestApiDomain({ oldToken, newToken, platform: os });
    await callOperation(UpdateToken, { body });
  },

  /** Binds the phone to the current user. Without a session it belongs to nobody. */
  async associateCurrentUserWithPushToken(pushToken: string | null): Promise<unknown> {
    const body = new AssociateUser.Domain.AssociateUserRequestApiDomain({ pushToken, platform: os });
    return callOperation(AssociateUser, { token: await tokenStorage.getToken(), body });
  },

  async disassociateUserWithPushToken(): Promise<unknown> {
    return callOperation(DisassociateUser, { token: await tokenStorage.getToken() });
  },
};
