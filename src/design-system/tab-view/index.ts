export { TabView } from './tab-view';
