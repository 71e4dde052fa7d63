import { isRecord, type UnknownRecord } from '@/base/unknown-values';
import { readDateTime } from './maintenance';

export const FeatureStatus = { SHOW: 'SHOW', MAINTENANCE: 'MAINTENANCE', HIDE: 'HIDE' } as const;
export type FeatureStatus = (typeof FeatureStatus)[keyof typeof FeatureStatus];

const { SHOW, HIDE } = FeatureStatus;

interface FeatureToggle {
  status: FeatureStatus;
  /** When the maintenance begins. Only for the status "MAINTENANCE". */
  maintenanceStartTime?: string;
}

export const defaultConfigs = {
  RQW_CALCULATOR: { status: HIDE },
  FREE_PASSPORT_APPLICATION: { status: HIDE },
  EVENT_REGISTRATION: { status: HIDE },
  CITIZEN_HOMEPAGE: { status: HIDE },
  CHP_CAROUSEL: { status: HIDE },
  CHP_RECARTICLESCHEME: { status: HIDE },
  CHP_RECEVENTS: { status: HIDE },
  CONFIG_CAT_TOGGLE: { status: SHOW },
  TRACK_IMPRESSIONS: { status: HIDE },
  DIGITAL_SERVICES: { status: HIDE },
  WASJ_JOB_SEARCH: { status: HIDE },
  WASJ_RETRENCHMENT_BENEFITS: { status: HIDE },
  BR_ZWX_APPT_REQ_FORM_MSG: { status: HIDE },
  ESERVICE_FEEDBACK_ALERT: { status: HIDE },
  DEVELOPER_MENU: { status: HIDE },
  WEBVIEW_NAVBAR_UPDATE: { status: HIDE },
  SCREEN_NAME_REFRESH: { status: HIDE },
  APPOINTMENTS: { status: HIDE },
  WEBVIEW_NAVBAR_WITH_NAVIGATION: { status: HIDE },
} satisfies Record<string, FeatureToggle>;

export type FeatureKey = keyof typeof defaultConfigs;
/** Each member's value is its own name. */
export const FeatureKey = Object.fromEntries(Object.keys(defaultConfigs).map((key) => [key, key])) as {
  readonly [K in FeatureKey]: K;
};
export type FeatureToggles = Readonly<Record<FeatureKey, FeatureToggle>>;

export const isValidDate = (text: unknown): boolean => readDateTime(text) !== undefined;

export function isValidConfiguration(entry: unknown): entry is FeatureToggle {
  if (!isRecord(entry)) return false;
  const isKnown = Object.values<unknown>(FeatureStatus).includes(entry.status);
  return isKnown && (entry.status !== FeatureStatus.MAINTENANCE || isValidDate(entry.maintenanceStartTime));
}

export const isValidKey = (_entry: unknown, key: string): key is FeatureKey => Object.hasOwn(FeatureKey, key);

/** Takes the valid entries of the document, and the defaults for all other features. */
export function transformConfigOnlineToLocal(document: UnknownRecord): FeatureToggles {
  const toggles: Record<FeatureKey, FeatureToggle> = { ...defaultConfigs };
  for (const [key, entry] of Object.entries(document)) {
    if (isValidConfiguration(entry) && isValidKey(entry, key)) toggles[key] = entry;
  }
  return toggles;
}

/** Returns the status at the given time: a feature is still shown before its maintenance begins. */
export function decideStatus({ status, maintenanceStartTime }: FeatureToggle, now: number): FeatureStatus {
  if (status !== FeatureStatus.MAINTENANCE || !maintenanceStartTime) return status;
  const start = readDateTime(maintenanceStartTime)?.toEpochMilli() ?? now;
  return start < now ? status : FeatureStatus.SHOW;
}
