import type { EnumValue } from '../core';

export { AnalyticsEventData, AnalyticsEvents } from './analytics-events';
export { HomepageComponents } from './homepage-components';

/** Readers of a user's experiments take the fuller enumeration of the experiment family. */
export const ExperimentType = {
  RECOMMENDATION_SYSTEM: 'RECOMMENDATION_SYSTEM',
  CHP_SEQUENCE: 'CHP_SEQUENCE',
} as const;
export type ExperimentType = EnumValue<typeof ExperimentType>;
