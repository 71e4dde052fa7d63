export { Scrollview } from './scroll-view';
