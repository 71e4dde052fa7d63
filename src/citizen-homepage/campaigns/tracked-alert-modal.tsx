import { type ComponentProps, useContext, useEffect } from 'react';
import { TrackerContext } from '@/analytics/tracker-contexts';
import { LoadingAwareCustomAlertModal } from '@/shared/widgets/loading-aware-custom-alert-modal';

export const ChpPauseIds = { CAMPAIGN_PROMOTION_MODAL: 'chp-campaign-promotion-modal' } as const;

export interface TrackerPause {
  /** Identifies the modal that pauses the tracking. */
  pauseId: string;
}

type Props = ComponentProps<typeof LoadingAwareCustomAlertModal> & { trackerConfig?: TrackerPause };

/** Pauses the tracking of impressions while the modal is open, because it covers the page. */
export function TrackedAlertModal({ trackerConfig, ...props }: Props) {
  const { viewabilityHelper } = useContext(TrackerContext);
  const { isVisible } = props;
  const pauseId = trackerConfig?.pauseId;
  useEffect(() => {
    if (!isVisible || !pauseId || !viewabilityHelper) return;
    viewabilityHelper.pauseTracking(pauseId);
    return () => viewabilityHelper.resumeTracking(pauseId);
  }, [isVisible, pauseId, viewabilityHelper]);
  return <LoadingAwareCustomAlertModal {...props} />;
}
