export { Icons } from './icons';
