import { closeButton } from '@/navigation/helpers/header-buttons';
import { titledModal } from '@/navigation/helpers/titled-modal';

/** Like `titledModal`, but with the close button further from the edge. */
export const resultsModal = (...modal: Parameters<typeof titledModal>): ReturnType<typeof titledModal> => ({
  ...titledModal(...modal),
  headerLeft: ({ onPress }) => closeButton(onPress, { iconStyle: { marginLeft: 10 } }),
});
