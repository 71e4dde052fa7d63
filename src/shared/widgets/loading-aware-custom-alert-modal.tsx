import type { ComponentProps } from 'react';
import { commonSelectors } from '@/base/common-slice';
import { useAppSelector } from '@/base/hooks';
import { CustomAlertModal } from '@/design-system';

/** An alert that stays hidden until the loading overlay and all global modals have closed. */
export function LoadingAwareCustomAlertModal(props: ComponentProps<typeof CustomAlertModal>) {
  const isLoading = useAppSelector(commonSelectors.loadingOverlay);
  const isGlobalModalShowing = useAppSelector(commonSelectors.isGlobalModalShowing);
  return <CustomAlertModal {...props} isVisible={props.isVisible && !isLoading && !isGlobalModalShowing} />;
}
