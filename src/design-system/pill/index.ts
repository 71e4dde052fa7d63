export { Pill } from './pill';
export { ProgressBar } from './progress-bar';
