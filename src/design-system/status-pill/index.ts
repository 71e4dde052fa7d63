export { StatusPill, StatusType } from './status-pill';
