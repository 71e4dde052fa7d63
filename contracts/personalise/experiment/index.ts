export type { ExperimentApiDomain, Experiments } from './active-matching-experiments';
export { GetActiveMatchingExperiments } from './active-matching-experiments';
export * as Common from './common';
