import { navigationRef } from '@/base/navigation-ref';
import { LoadingModal } from '../widgets/loading-modal';

/** Lays the loading overlay over the page where an operation has begun, and over no other. Gives what takes it away. */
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
