export { Shadow } from './shadow';
export { SHADOWED_FULL_WIDTH, ViewWithShadow, WITHOUT_SIDE_SHADOWS } from './view-with-shadow';
