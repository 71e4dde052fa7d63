import { type ComponentType as ReactComponentType, useLayoutEffect } from 'react';
import { type LayoutChangeEvent, type StyleProp, View, type ViewStyle } from 'react-native';
import { ComponentType } from './component-registries';
import type { ImpressionParams } from './impression';
import { useTrackerRegistration } from './use-tracker-registration';

export interface TrackerConfig {
  /** Whether an impression of this element should be logged. */
  isTracking: boolean;
  analyticsParams: ImpressionParams;
  wrapperStyle?: StyleProp<ViewStyle>;
  /** The id with which a modal pauses the tracking of the page below. The modal has to do that by itself. */
  pauseId?: string;
}

export interface TrackableProps {
  trackerConfig?: TrackerConfig;
}

const { TRACKED_COMPONENT } = ComponentType;

/** Adds a `trackerConfig` prop to a component. With it, an impression is logged when the component has been visible. */
export const withComponentTracker =
  () =>
  <P extends object>(Component: ReactComponentType<P>) =>
    function TrackedComponent(props: P & TrackableProps) {
      const { trackerConfig } = props;
      const { engine, trackerUuid, view } = useTrackerRegistration(TRACKED_COMPONENT, !!trackerConfig);
      const isTracking = trackerConfig?.isTracking ?? false;
      const { itemId, section, contentType } = trackerConfig?.analyticsParams ?? {};

      // Depends on the single values: `trackerConfig` may be a new object with the same contents.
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
