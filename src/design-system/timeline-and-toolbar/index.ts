export { TimelineItem } from './timeline-item';
export { Toolbar } from './toolbar';
