import { navigationRef } from '@/base/navigation-ref';
import { LoadingModal } from '../widgets/loading-modal';

/** Shows the loading overlay while the user is on the operation's page. Returns a function that removes it. */
export function coverPage(isInView: () => boolean): () => void {
  let isCovered = false;
  const setCovered = (isWanted: boolean) => {
    if (isCovered === isWanted) return;
    isCovered = isWanted;
    if (isWanted) LoadingModal.show();
    else LoadingModal.hide();
  };
  setCovered(isInView());
  const stop = navigationRef.addListener('state', () => setCovered(isInView()));
  return () => {
    stop();
    setCovered(false);
  };
}
