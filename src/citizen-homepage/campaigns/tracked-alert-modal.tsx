import { type ComponentProps, useContext, useEffect } from 'react';
import { TrackerContext } from '@/analytics/tracker-contexts';
import { LoadingAwareCustomAlertModal } from '@/shared/widgets/loading-aware-custom-alert-modal';

export const ChpPauseIds = { CAMPAIGN_PROMOTION_MODAL: 'chp-campaign-promotion-modal' } as const;

export interface TrackerPause {
  /** Tells who pauses the page's impressions. */
  pauseId: string;
}

type Props = ComponentProps<typeof LoadingAwareCustomAlertModal> & { trackerConfig?: TrackerPause };

/** While it is open, nobody sees the page behind it: no impressions are counted there. */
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
