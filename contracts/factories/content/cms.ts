// Content as those who write it know it.
export * from './cms-articles';
export * from './cms-events';
export * from './cms-guides';
export * from './cms-services';
