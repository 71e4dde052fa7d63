// Content as the app asks for it and gets it.
export { getCurrentStartTime, getMonday } from '../week-time';
export * from './content-filters';
export { buildContent, buildContentSummary, buildGuide } from './content-records';
