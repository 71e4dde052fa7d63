export { Snackbar } from './snackbar';
export { SnackbarContent, type SnackbarContentProps } from './snackbar-content';
