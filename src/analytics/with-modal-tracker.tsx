import { type ComponentType, useEffect } from 'react';
import { generateImpressionParameters, type ImpressionParams, logImpression, TRACKER_PARAMS } from './impression';

/** Logs an impression of a modal that has been open long enough, even when the toggle for impressions is off. */
export const withModalTracker =
  ({ contentType, section, itemId }: ImpressionParams) =>
  <P extends object>(Modal: ComponentType<P>) =>
    function TrackedModal(props: P) {
      useEffect(() => {
        const parameters = generateImpressionParameters(contentType, section, itemId);
        const timer = setTimeout(() => logImpression(parameters), TRACKER_PARAMS.TRACK_DURATION);
        return () => clearTimeout(timer);
      }, []);
      return <Modal {...props} />;
    };
