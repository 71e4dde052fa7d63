/**
 * The entry point of the design system. Screens import from here, never from a component's own file. The `index.ts` of
 * each folder exports what the app may use.
 */
export * from './accessibility';
export * from './accordion';
export * from './alert-box';
export * from './alert-modal';
export * from './animations';
export * from './bar-selector';
export * from './block-selector';
export * from './buttons';
export * from './cards';
export * from './carousel';
export * from './checkbox';
export * from './date-picker';
export * from './dropdown';
export * from './form-labels';
export * from './horizontal-slider';
export * from './icons';
export * from './info-tooltip';
export * from './list-item';
export * from './paginated-flat-list';
export * from './pill';
export * from './radio-button';
export * from './scroll-view';
export * from './shadows';
export * from './slider';
export * from './snackbar';
export * from './status-hero';
export * from './status-pill';
export * from './tab-view';
export * from './text';
export * from './text-area';
export * from './text-field';
export * from './theme';
export * from './timeline-and-toolbar';
