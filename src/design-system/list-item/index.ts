export { ListItem } from './list-item';
export { NoRecordsFound } from './no-records-found';
export { NudgeCard } from './nudge-card';
