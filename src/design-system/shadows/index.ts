export { Shadow } from './shadow';
export { ViewWithShadow } from './view-with-shadow';
