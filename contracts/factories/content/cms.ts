// Builders for the authoring models.
export * from './cms-articles';
export * from './cms-events';
export * from './cms-guides';
export * from './cms-services';
