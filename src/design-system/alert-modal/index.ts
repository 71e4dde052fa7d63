export { CustomAlertModal } from './custom-alert-modal';
export { ImageView } from './image-view';
