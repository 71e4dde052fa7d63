export { Scrollview, type ScrollviewProps } from './scroll-view';
