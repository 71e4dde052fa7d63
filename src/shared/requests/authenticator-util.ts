import { type Token, type TokenStorage, tokenStorage } from '../storage/token-storage';

export class AuthenticatorUtil {
  constructor(private readonly storage: TokenStorage) {}

  /** Uses the stored token if none is given. */
  async getAuthHeaders(token?: Token | null): Promise<{ Authorization: string }> {
    const { value } = token ?? (await this.storage.getToken()) ?? {};
    if (!value) throw new Error('No token found');
    return { Authorization: `QELToken ${value}` };
  }
}

export const authenticatorUtil = new AuthenticatorUtil(tokenStorage);
