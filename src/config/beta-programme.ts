import { isHttpError } from '@/base/async-errors';
import { BetaConfigBaseUrl } from '@/base/environment';
import { Logger } from '@/base/logger';
import { isRecord, type UnknownRecord } from '@/base/unknown-values';
import { getItem, removeItem, setItem } from '@/platform/key-value-storage';
import { RemoteConfigApiClient } from '@/shared/requests/remote-config-api-client';

export const BetaStatus = { ACTIVE: 'ACTIVE', EXPIRED: 'EXPIRED', REVOKED: 'REVOKED' } as const;
export type BetaStatus = (typeof BetaStatus)[keyof typeof BetaStatus];

export const BETA_CODE_ASYNC_STORAGE_KEY = 'betaCode';

const log = (text: string, ...values: unknown[]) => Logger.debug(`[BETA] ${text}`, ...values);

interface BetaState {
  code?: string;
  featureToggle?: UnknownRecord;
  navigation?: unknown;
}

const stateOf = (code: string, { featureToggle }: UnknownRecord): BetaState => ({
  code,
  featureToggle: isRecord(featureToggle) ? featureToggle : undefined,
});

/** Lets users with a code switch features on before everybody else. */
export class Beta {
  private state: BetaState = {};
  /** Codes for which the host has answered "not found". Any other failure says nothing about a code. */
  private readonly goneCodes = new Set<string>();

  get code(): string | undefined {
    return this.state.code;
  }

  /** Overrides the feature toggles when their document is fetched next. */
  get featureToggle(): UnknownRecord | undefined {
    return this.state.featureToggle;
  }

  get navigation(): unknown {
    return this.state.navigation;
  }

  /** Applies the new code if it is active, else the code that the device has stored. */
  async initialize(newCode?: string): Promise<void> {
    log('initializing...');
    const storedCode = await this.retrieveCodeFromStorage();
    log('new code:', newCode);
    log('code from storage:', storedCode);

    const accepted = newCode ? await this.acceptNew(newCode) : undefined;
    this.state = accepted ?? (storedCode ? await this.checkStored(storedCode) : {});

    const { code, featureToggle, navigation } = this.state;
    const stored = await this.retrieveCodeFromStorage();
    const state = [code, ', feature toggle: ', featureToggle, ', navigation: ', navigation];
    log('code: ', ...state, ', async storage beta code: ', stored);
  }

  /** Undefined when the stored code is to be checked instead. */
  private async acceptNew(code: string): Promise<BetaState | undefined> {
    log('code:', code);
    const document = await this.retrieveConfig(code);
    log('config', document);
    switch (document?.status) {
      case BetaStatus.ACTIVE:
        await setItem(BETA_CODE_ASYNC_STORAGE_KEY, code);
        log('saved beta code to storage:', code);
        return { ...stateOf(code, document), navigation: document.navigation };
      case BetaStatus.EXPIRED:
      case BetaStatus.REVOKED:
        return undefined;
      default:
        return document && {};
    }
  }

  /** A stored code stays valid when it has expired, and while the host can't be reached. */
  private async checkStored(code: string): Promise<BetaState> {
    log('code:', code);
    const document = await this.retrieveConfig(code);
    log('config', document);
    if (document?.status === BetaStatus.ACTIVE || document?.status === BetaStatus.EXPIRED) {
      return stateOf(code, document);
    }
    if (this.goneCodes.has(code) || document?.status === BetaStatus.REVOKED) {
      await removeItem(BETA_CODE_ASYNC_STORAGE_KEY);
      log('removed beta code from storage:', code);
      return {};
    }
    return !document && this.state.code === code ? this.state : {};
  }

  async retrieveCodeFromStorage(): Promise<string | undefined> {
    return (await getItem(BETA_CODE_ASYNC_STORAGE_KEY)) || undefined;
  }

  /** Loads the document of a code. Undefined if that fails for any reason. */
  async retrieveConfig(code: string): Promise<UnknownRecord | undefined> {
    // Encoded, because the code comes from a link, which anybody can write.
    const url = `${BetaConfigBaseUrl}/${encodeURIComponent(code)}.json`;
    this.goneCodes.delete(code);
    try {
      log('retrieving beta config from', url);
      const document = await RemoteConfigApiClient.retrieveConfigFromUrl(url);
      if (isRecord(document)) return document;
      log('error retrieving beta config', 'no JSON object');
    } catch (error) {
      log('error retrieving beta config', String(error));
      if (isHttpError(error) && (error.httpCode === 404 || error.httpCode === 410)) this.goneCodes.add(code);
    }
    return undefined;
  }
}

export const beta = new Beta();
