export { Shadow } from './shadow';
export { ViewWithShadow, WITHOUT_SIDE_SHADOWS } from './view-with-shadow';
