export { BarSelector } from './bar-selector';
export { BarSelectorGroup } from './bar-selector-group';
export { ContentBarSelector } from './content-bar-selector';
