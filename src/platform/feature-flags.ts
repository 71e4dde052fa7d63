import { getClient, type IConfigCatClient, LogLevel, PollingMode } from '@configcat/sdk';
import { settings } from './settings';

export type FlagValue = { key: string; value: boolean | number | string | null };

export type FlagLogger = Record<'log' | 'info' | 'warn' | 'debug' | 'error', (message: string) => void>;

export type FlagClientOptions = {
  pollSeconds: number;
  onChange?: () => void;
  logger?: FlagLogger;
};

export type FlagClient = { getAllValues(): Promise<FlagValue[]>; refresh(): Promise<void>; close(): void };

const levels = {
  [LogLevel.Debug]: 'debug',
  [LogLevel.Info]: 'info',
  [LogLevel.Warn]: 'warn',
  [LogLevel.Error]: 'error',
  [LogLevel.Off]: 'log',
} as const;

/** Creates a client that polls the project's flags until it is closed. Throws when the key has the wrong format. */
export function createFlagClient(projectKey: string, { pollSeconds, onChange, logger }: FlagClientOptions): FlagClient {
  const client: IConfigCatClient = getClient(projectKey, PollingMode.AutoPoll, {
    pollIntervalSeconds: pollSeconds,
    ...(settings.flagServiceUrl && { baseUrl: settings.flagServiceUrl }),
    ...(logger && {
      logger: {
        level: LogLevel.Warn,
        log: (level, _eventId, message) => logger[levels[level]](message.toString()),
      },
    }),
    setupHooks: (hooks) => {
      if (onChange) hooks.on('configChanged', () => onChange());
    },
  });

  return {
    async getAllValues() {
      const values = await client.getAllValuesAsync();
      return values.map(({ settingKey, settingValue }) => ({ key: settingKey, value: settingValue ?? null }));
    },
    async refresh() {
      await client.forceRefreshAsync();
    },
    close: () => client.dispose(),
  };
}
