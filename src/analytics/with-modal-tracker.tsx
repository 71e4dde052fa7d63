import { type ComponentType, useEffect } from 'react';
import { type ImpressionParams, logImpression, TRACKER_PARAMS } from './impression';

/** Logs an impression of a modal that has been open long enough, even when the toggle for impressions is off. */
export const withModalTracker =
  ({ contentType, section, itemId }: ImpressionParams) =>
  <P extends object>(Modal: ComponentType<P>) =>
    function TrackedModal(props: P) {
      useEffect(() => {
        const timer = setTimeout(() => logImpression({ contentType, section, itemId }), TRACKER_PARAMS.TRACK_DURATION);
        return () => clearTimeout(timer);
      }, []);
      return <Modal {...props} />;
    };
