export { AlertBox } from './alert-box';
