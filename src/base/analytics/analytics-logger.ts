import { CommonAnalyticsEvent, GeneralContentType } from '@contracts/analytics/vocabulary';
import * as analyticsService from '@/platform/analytics-service';
import { isTest } from '../environment';
import { logger } from '../logger';
import { store } from '../store';
import { addAnalyticsEvent } from './analytics-events-slice';

export type AnalyticsParameters = Readonly<Record<string, string | number | undefined>>;

/** Every operation returns at once and never fails: analytics must not block a screen. */
export interface AnalyticsLogger {
  logEvent(name: string, params: AnalyticsParameters): void;
  setUserId(id?: string | null): void;
  setUserProperty(name: string, value: string): void;
  setUserProperties(properties: Readonly<Record<string, string>>): void;
}

const isStoredEvent = (name: string) =>
  name === CommonAnalyticsEvent.SELECT_CONTENT || name === CommonAnalyticsEvent.IMPRESSION;

export class FirebaseEventLogger implements AnalyticsLogger {
  logEvent(name: string, params: AnalyticsParameters): void {
    logger.info(`[FB EVENT][${name}]`, params);
    analyticsService.logEvent(name, params);

    // Personalisation requests contain the user's taps on, and impressions of, these two content types.
    const { content_type: contentType, item_id: itemId } = params;
    if (
      isStoredEvent(name) &&
      (contentType === GeneralContentType.SERVICE_BUNDLES || contentType === GeneralContentType.ESERVICES)
    ) {
      store.dispatch(addAnalyticsEvent(name, { itemId: itemId?.toString(), contentType, timestamp: Date.now() }));
    }
  }

  setUserId(id?: string | null): void {
    logger.info('[SETTING FB USER ID]', id);
    if (id !== undefined && id !== null) analyticsService.setUserId(id);
  }

  setUserProperty(name: string, value: string): void {
    logger.info(`[SETTING FB USER Property ${name}:${value}]`);
    analyticsService.setUserProperty(name, value);
  }

  setUserProperties(properties: Readonly<Record<string, string>>): void {
    logger.info(`[SETTING FB USER Properties ${JSON.stringify(properties)}]`);
    analyticsService.setUserProperties({ ...properties });
  }
}

export class MockAnalyticsLogger implements AnalyticsLogger {
  logEvent(name: string, params: AnalyticsParameters): void {
    logger.info(`[EVENT][${name}]`, params);
  }
  setUserId(): void {}
  setUserProperty(): void {}
  setUserProperties(): void {}
}

export const resolveAnalytics = (): AnalyticsLogger =>
  isTest() ? new MockAnalyticsLogger() : new FirebaseEventLogger();

export const AnalyticsLogger: AnalyticsLogger = resolveAnalytics();
