// Builders for the content that the app requests and receives.
export { getCurrentStartTime, getMonday } from '../week-time';
export * from './content-filters';
export { buildContent, buildContentSummary, buildGuide } from './content-records';
