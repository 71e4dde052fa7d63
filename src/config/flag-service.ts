import {
  type ConfigCatKeys,
  defaultConfigCatKeys,
  type FlagValue as StoredValue,
  updateConfigCatKeys,
} from '@/base/config-cat-slice';
import {
  configCatAFApiKey,
  configCatBenefitsApiKey,
  configCatMobileApiKey,
  configCatPersonaliseApiKey,
  configCatPollingInterval,
} from '@/base/environment';
import { Logger } from '@/base/logger';
import { navigationRef, rootNavigation } from '@/base/navigation-ref';
import { resetToAppStart, resetToRoute } from '@/base/root-routes';
import { store } from '@/base/store';
import { reasonOf } from '@/base/unknown-values';
import { createFlagClient, type FlagClient, type FlagLogger, type FlagValue } from '@/platform/feature-flags';
import { showMaintenancePage } from './maintenance';
import { updateRemoteStaticData } from './remote-translations';

/** The projects of the flag service, each with its access key. */
const projectKeys = {
  MOBILE: configCatMobileApiKey,
  BENEFITS: configCatBenefitsApiKey,
  AUTH_FORWARDER: configCatAFApiKey,
  PERSONALISE: configCatPersonaliseApiKey,
} as const;

type FlagProject = keyof typeof projectKeys;

const projects: readonly FlagProject[] = ['MOBILE', 'BENEFITS', 'AUTH_FORWARDER', 'PERSONALISE'];

const MAINTENANCE_ROUTE = 'underMaintenance';

const clientLogger: FlagLogger = {
  log: (message) => Logger.info(`[ConfigCat log] ${message}`),
  info: (message) => Logger.info(`[ConfigCat info] ${message}`),
  warn: (message) => Logger.warn(`[ConfigCat warn] ${message}`),
  debug: (message) => Logger.debug(`[ConfigCat debug] ${message}`),
  // Not an error of the app: the flags keep their last values.
  error: (message) => Logger.warn(`[ConfigCat error] ${message}`),
};

/** A known flag must keep the type of its default value: code that expects a text must never get a number. */
function isUsable(name: string, value: FlagValue['value']): value is StoredValue {
  const known: ConfigCatKeys = defaultConfigCatKeys;
  return value !== null && (!Object.hasOwn(known, name) || typeof known[name] === typeof value);
}

/** Keeps the remote flags up to date. They also decide when the maintenance page opens and closes. */
export class ConfigCat {
  clients: Partial<Record<FlagProject, FlagClient>> = {};
  configs: ConfigCatKeys = { ...defaultConfigCatKeys };
  private starting: Promise<void> | undefined;
  /** Incremented when the service is switched off: a start that began before must not create any clients. */
  private clearings = 0;

  /** Overlapping calls share one start, so that each project gets only one client. */
  init(): Promise<void> {
    this.starting ??= this.start(this.clearings);
    return this.starting;
  }

  private async start(clearings: number): Promise<void> {
    try {
      for (const project of projects) await this.createClient(project, clearings);
      await this.updateAllKeys();
    } finally {
      if (clearings === this.clearings) this.starting = undefined;
    }
  }

  private async createClient(project: FlagProject, clearings: number): Promise<void> {
    try {
      const key = await projectKeys[project];
      if (clearings !== this.clearings) return;
      this.clients[project] = createFlagClient(key, {
        pollSeconds: Number(configCatPollingInterval),
        onChange: () => void this.onChangeConfig(project),
        logger: clientLogger,
      });
    } catch {
      // Without its key the project has no client, and its flags keep their values.
    }
  }

  /** Switches the service off. The flags keep their last values. */
  clear(): void {
    const dropped = Object.values(this.clients);
    this.clients = {};
    this.clearings += 1;
    this.starting = undefined;
    for (const client of dropped) client.close();
  }

  /** Doesn't wait for the answers: new values arrive through `onChange`. */
  async refreshCat(): Promise<void> {
    for (const client of Object.values(this.clients)) {
      client.refresh().catch((error) => Logger.warn('The flags were not refreshed:', reasonOf(error)));
    }
  }

  async updateAllKeys(): Promise<void> {
    await this.runForAllClients((project) => this.updateKeys(project));
  }

  async onChangeConfig(project: FlagProject): Promise<void> {
    this.updateKeys(project).catch((error) => Logger.warn(`The ${project} flags were not stored:`, reasonOf(error)));
  }

  runForAllClients<R>(operation: (project: FlagProject) => R | Promise<R>): Promise<R[]> {
    return Promise.all(projects.map(operation));
  }

  async updateKeys(project: FlagProject): Promise<void> {
    const client = this.clients[project];
    if (!client) return;
    const values = await client.getAllValues();
    // The service was switched off, or started anew, in the meantime.
    if (this.clients[project] !== client) return;
    this.store(values);

    const { MAINTENANCE_START_TIME, MAINTENANCE_UNDER_MAINTENANCE } = this.configs;
    const isDue = showMaintenancePage(MAINTENANCE_START_TIME, MAINTENANCE_UNDER_MAINTENANCE);
    if (!isDue && this.isInMaintenancePage()) {
      resetToAppStart();
      return;
    }
    if (isDue && !this.isInMaintenancePage() && navigationRef.isReady()) resetToRoute(MAINTENANCE_ROUTE);
    await updateRemoteStaticData();
  }

  private store(values: readonly FlagValue[]): void {
    const usable: Record<string, StoredValue> = {};
    for (const { key, value } of values) {
      const name = key.toUpperCase();
      if (isUsable(name, value)) usable[name] = value;
      else Logger.warn(`The flag ${name} keeps its value: it came as ${value === null ? 'nothing' : typeof value}`);
    }
    this.configs = { ...this.configs, ...usable };
    store.dispatch(updateConfigCatKeys(this.configs));
  }

  noClientsInit(): boolean {
    return Object.keys(this.clients).length === 0;
  }

  isInMaintenancePage(): boolean {
    return navigationRef.isReady() && rootNavigation().getRoute()?.name === MAINTENANCE_ROUTE;
  }
}

export const Cat = new ConfigCat();
