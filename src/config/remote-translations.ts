import { QELLanguage } from '@contracts/core/language';
import { createAction, type UnknownAction } from '@reduxjs/toolkit';
import { compareVersions, isValidVersion } from '@/base/compare-versions';
import { QELS3DomainUrl } from '@/base/environment';
import { Logger } from '@/base/logger';
import { PersistKey, persistSlice } from '@/base/persist';
import { readFlag } from '@/base/read-flag';
import { type AppState, store } from '@/base/store';
import { isRecord, reasonOf } from '@/base/unknown-values';
import { DeviceInfoUtil } from '@/platform/device';
import { QELApiClientUtils } from '@/shared/requests/api-client';
import { returnUpgradeConfig, withoutSuffix } from './upgrade-prompt';

/** Texts by namespace and key. Keys are in lower case with hyphens. The table may have any part of the built-in one. */
type OverrideTable = Readonly<Record<string, Readonly<Record<string, string>>>>;
type OverrideTables = Readonly<Record<QELLanguage, OverrideTable>>;

interface RemoteStaticState {
  /** The folder that the texts come from. Empty if none are loaded. */
  version: string;
  data: OverrideTables;
}

declare module '@/base/store' {
  interface AppState {
    remoteStatic?: RemoteStaticState;
  }
}

export const INITIAL_STATE: RemoteStaticState = { version: '', data: { EN: {}, MS: {}, TA: {}, ZH: {} } };

export const loadRemoteStatic = createAction<RemoteStaticState>('remote_static/load');
export const resetRemoteStatic = createAction('remote_static/reset');

const reducer = (state: RemoteStaticState = INITIAL_STATE, action: UnknownAction): RemoteStaticState => {
  if (loadRemoteStatic.match(action)) return { version: action.payload.version, data: action.payload.data };
  return resetRemoteStatic.match(action) ? INITIAL_STATE : state;
};

export const RemoteStaticReducer = persistSlice({ key: PersistKey.REMOTE_STATIC_DATA }, reducer);

export const remoteStaticSelectors = {
  getRemoteStatic: (state: AppState): RemoteStaticState => state.remoteStatic ?? INITIAL_STATE,
};

const assetClient = QELApiClientUtils.createAPIClientUtil(`${QELS3DomainUrl}/`);

const entriesOf = (value: unknown) => (isRecord(value) ? Object.entries(value) : []);

/** Keeps only texts: any other value would hide a built-in text. */
function readTable(body: unknown): OverrideTable {
  const data = isRecord(body) ? body.data || {} : undefined;
  if (!isRecord(data)) throw new TypeError('The file contains no translations');
  return Object.fromEntries(
    Object.entries(data)
      .filter(([, texts]) => isRecord(texts))
      .map(([namespace, texts]) => [
        namespace,
        Object.fromEntries(entriesOf(texts).filter((entry): entry is [string, string] => typeof entry[1] === 'string')),
      ]),
  );
}

export const RemoteStaticApiClient = {
  /** Loads all four languages of a folder. Fails if one of them fails. */
  async getRemoteStaticDataAPI(version: string): Promise<OverrideTables> {
    const load = async (code: QELLanguage) => {
      const path = `/remote-static/${version}/${code.toLowerCase()}.json`;
      return readTable((await assetClient.get<unknown>(path)).body);
    };
    const [EN, ZH, MS, TA] = await Promise.all([
      load(QELLanguage.ENGLISH),
      load(QELLanguage.MANDARIN),
      load(QELLanguage.MALAY),
      load(QELLanguage.TAMIL),
    ]);
    return { EN, ZH, MS, TA };
  },
};

const targetVersion = () => readFlag('REMOTE_STATIC_VERSION');

const CHECK = '"shouldPullRemoteStaticData"';

async function download(version: string): Promise<void> {
  try {
    const data = await RemoteStaticApiClient.getRemoteStaticDataAPI(version);
    // The flag names another folder by now. A slow download must not replace its texts.
    if (targetVersion() !== version) return;
    store.dispatch(loadRemoteStatic({ version, data }));
    Logger.info(`${CHECK} Current version has been updated to ${version}`);
  } catch (error) {
    Logger.error(`shouldPullRemoteStaticData api failed: ${reasonOf(error)}`);
  }
}

type Decision = 'keep' | 'reset' | 'load';

interface Situation {
  /** The app version that the wanted texts were made for. */
  madeFor: string;
  loaded: string;
  appVersion: string;
  latest: string;
  minimum: string;
}

/** Throws when one of the versions to compare is invalid. */
function decide({ madeFor, loaded, appVersion, latest, minimum }: Situation): Decision {
  // The user has to upgrade, so this version of the app is about to be replaced.
  if (compareVersions(minimum, appVersion) > 0) return 'keep';
  const isOnlyVersion = compareVersions(latest, minimum) === 0 && compareVersions(appVersion, latest) === 0;
  // The texts were made for an older version of the app, which nobody may use any more.
  if (isOnlyVersion && compareVersions(appVersion, madeFor) > 0) return loaded ? 'reset' : 'keep';
  return 'load';
}

const downloads = new Map<string, Promise<void>>();

/** Loads, keeps or removes the texts that override the built-in ones, as the flag and the upgrade document demand. */
export async function updateRemoteStaticData(): Promise<void> {
  const target = targetVersion();
  const { version: loaded } = remoteStaticSelectors.getRemoteStatic(store.getState());
  const document = returnUpgradeConfig();
  if (!target || !document) return;
  Logger.debug(`targetRemoteVersion: ${target}`, `appUpgradeConfig: ${JSON.stringify(document)}`);

  if (loaded && target === 'N/A') {
    store.dispatch(resetRemoteStatic());
    return;
  }
  const madeFor = target.split('/')[0];
  if (!isValidVersion(madeFor)) return;
  const { appVersion: fullVersion, os } = DeviceInfoUtil.deviceInfo;
  const appVersion = withoutSuffix(fullVersion);
  const { latest = '', minimum = '' } = document.platform[os] ?? {};
  Logger.debug(
    `targetAppVersion: ${madeFor}`,
    `currentAppVersion: ${appVersion}`,
    `latest: ${latest}`,
    `minimum: ${minimum}`,
  );

  let decision: Decision;
  try {
    decision = decide({ madeFor, loaded, appVersion, latest, minimum });
  } catch (error) {
    Logger.info('The loaded texts stay in force:', reasonOf(error));
    return;
  }
  if (decision === 'reset') store.dispatch(resetRemoteStatic());
  if (decision !== 'load') return;
  if (target === loaded) {
    Logger.info(`${CHECK} Current version ${loaded} is on the latest`);
    return;
  }
  Logger.info(`${CHECK} Current version ${loaded} is not on the latest remote version ${target}`);
  // Each flag project and the start-up ask at nearly the same time: one download serves them all.
  const running = downloads.get(target) ?? download(target).finally(() => downloads.delete(target));
  downloads.set(target, running);
  await running;
}
