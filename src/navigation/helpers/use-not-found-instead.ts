export { useNotFoundInstead } from './use-page-instead';
