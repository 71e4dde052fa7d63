import { type ComponentType as ReactComponentType, type Ref, useMemo } from 'react';
import { type LayoutChangeEvent, type StyleProp, View, type ViewStyle } from 'react-native';
import { ComponentType, type ScrollEvent } from './component-registries';
import { TrackerParentContext } from './tracker-contexts';
import { useTrackerRegistration } from './use-tracker-registration';

interface TrackedScrollProps {
  /** Passed to the scroll component as its `ref`. */
  refs?: Ref<unknown>;
  /** Like `refs`, for wrappers that only know this name. */
  ref?: Ref<unknown>;
  scrollEventThrottle?: number;
  onScroll?: (event: ScrollEvent) => void;
  onContentSizeChange?: (width: number, height: number) => void;
}

const { SCROLLABLE } = ComponentType;

/** Makes a scroll component part of the tracking: an element only counts as visible inside its scroll containers. */
export const withScrollableTracker =
  (style?: StyleProp<ViewStyle>) =>
  <P extends object>(ScrollComponent: ReactComponentType<P>) =>
    function TrackedScrollable(props: P & TrackedScrollProps) {
      const { engine, trackerUuid, view } = useTrackerRegistration(SCROLLABLE);
      const parent = useMemo(() => ({ trackerUuid }), [trackerUuid]);

      const tracked = engine && {
        // Without this, browsers only report the beginning and the end of a scroll movement.
        scrollEventThrottle: props.scrollEventThrottle ?? 16,
        onScroll: (event: ScrollEvent) => {
          props.onScroll?.(event);
          engine.onScroll(trackerUuid, event);
        },
        onContentSizeChange: (width: number, height: number) => {
          props.onContentSizeChange?.(width, height);
          engine.onContentSizeChange();
        },
      };
      const onLayout = (event: LayoutChangeEvent) => engine?.componentOnLayout(SCROLLABLE, trackerUuid, event);
      const scrollProps = { ...props, refs: undefined, ref: props.refs ?? props.ref, ...tracked };

      return (
        <TrackerParentContext.Provider value={parent}>
          <View ref={view} style={style} onLayout={engine && onLayout}>
            <ScrollComponent {...scrollProps} />
          </View>
        </TrackerParentContext.Provider>
      );
    };
