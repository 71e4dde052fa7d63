import { AssociateUser, DisassociateUser, UpdateToken } from '@contracts/notification/push';
import { os } from '@/platform/device';
import { callOperation } from '@/shared/requests/call-operation';
import { tokenStorage } from '@/shared/storage/token-storage';

/** Tells the backend which phone gets whose push messages. */
export const PushNotificationApiClient = {
  /** Belongs to the phone, so no session goes with it. */
  async updatePushToken(oldToken: string | null, newToken: string): Promise<void> {
    const body = new UpdateToken.Domain.UpdateTokenRequestApiDomain({ oldToken, newToken, platform: os });
    await callOperation(UpdateToken, { body });
  },

  /** Without a session the phone is nobody's. */
  async associateCurrentUserWithPushToken(pushToken: string | null): Promise<unknown> {
    const body = new AssociateUser.Domain.AssociateUserRequestApiDomain({ pushToken, platform: os });
    return callOperation(AssociateUser, { token: await tokenStorage.getToken(), body });
  },

  async disassociateUserWithPushToken(): Promise<unknown> {
    return callOperation(DisassociateUser, { token: await tokenStorage.getToken() });
  },
};
