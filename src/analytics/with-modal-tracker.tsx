import { type ComponentType, useEffect } from 'react';
import { type ImpressionParams, logImpression, TRACKER_PARAMS } from './impression';

/** Logs one impression of a modal that has been shown long enough, whatever the impression toggle says. */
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
