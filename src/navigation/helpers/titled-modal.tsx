import { NavBarTitle } from '@/shared/widgets/nav-bar-title';
import type { BasicModalParams } from './basic-modal';
import { closeButton } from './header-buttons';

/**
 * The parameters of a modal with a title and a button that closes it:
 *
 *     navigation.navigate('basicModal', titledModal('Sort', 'craiSortModal', <SortModal />));
 */
export const titledModal = (
  title: string,
  screenName: string,
  modalContents: BasicModalParams['modalContents'],
): BasicModalParams => ({
  modalContents,
  screenName,
  headerLeft: ({ onPress }) => closeButton(onPress),
  headerTitle: () => <NavBarTitle title={title} />,
});
