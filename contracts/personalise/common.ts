import type { EnumValue } from '../core';

export { AnalyticsEventData, AnalyticsEvents } from './analytics-events';
export { HomepageComponents } from './homepage-components';

/** To read a user's experiments, use the `ExperimentType` of the `experiment` folder, which has more members. */
export const ExperimentType = {
  RECOMMENDATION_SYSTEM: 'RECOMMENDATION_SYSTEM',
  CHP_SEQUENCE: 'CHP_SEQUENCE',
} as const;
export type ExperimentType = EnumValue<typeof ExperimentType>;
