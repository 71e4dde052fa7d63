import { type ComponentType as ReactComponentType, useLayoutEffect } from 'react';
import { type LayoutChangeEvent, type StyleProp, View, type ViewStyle } from 'react-native';
import { ComponentType } from './component-registries';
import type { ImpressionParams } from './impression';
import { useTrackerRegistration } from './use-tracker-registration';

export interface TrackerConfig {
  /** The impression of this element is wanted. */
  isTracking: boolean;
  analyticsParams: ImpressionParams;
  wrapperStyle?: StyleProp<ViewStyle>;
  /** For modals that pause the impressions of the page below them; the modal itself sees to that. */
  pauseId?: string;
}

export interface TrackableProps {
  trackerConfig?: TrackerConfig;
}

const { TRACKED_COMPONENT } = ComponentType;

/** An element whose impression is logged once it has been seen, when it is given a `trackerConfig`. */
export const withComponentTracker =
  () =>
  <P extends object>(Component: ReactComponentType<P>) =>
    function TrackedComponent(props: P & TrackableProps) {
      const { trackerConfig } = props;
      const { engine, trackerUuid, view } = useTrackerRegistration(TRACKED_COMPONENT, !!trackerConfig);
      const isTracking = trackerConfig?.isTracking ?? false;
      const { itemId, section, contentType } = trackerConfig?.analyticsParams ?? {};

      // Single values, so that an equal record is no change.
      useLayoutEffect(() => {
        engine?.updateComponentTracker(trackerUuid, isTracking, { itemId, section, contentType });
      }, [engine, trackerUuid, isTracking, itemId, section, contentType]);

      const onLayout = (event: LayoutChangeEvent) => engine?.componentOnLayout(TRACKED_COMPONENT, trackerUuid, event);
      return (
        <View ref={view} style={trackerConfig?.wrapperStyle} onLayout={engine && onLayout}>
          <Component {...props} />
        </View>
      );
    };
