import { closeButton } from '@/navigation/helpers/header-buttons';
import { titledModal } from '@/navigation/helpers/titled-modal';

/** What opens contents over the results. */
export const resultsModal = (...modal: Parameters<typeof titledModal>): ReturnType<typeof titledModal> => ({
  ...titledModal(...modal),
  headerLeft: ({ onPress }) => closeButton(onPress, { iconStyle: { marginLeft: 10 } }),
});
