export { moderateScale, scale, vScale } from './scaling';
export { SizeClass } from './size-class';
export { Theme, ThemeSelector } from './theme';
export { ViewStyles } from './view-styles';
