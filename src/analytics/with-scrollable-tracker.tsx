import { type ComponentType as ReactComponentType, type Ref, useMemo } from 'react';
import { type LayoutChangeEvent, type StyleProp, View, type ViewStyle } from 'react-native';
import { ComponentType, type ScrollEvent } from './component-registries';
import { TrackerParentContext } from './tracker-contexts';
import { useTrackerRegistration } from './use-tracker-registration';

interface TrackedScrollProps {
  /** Becomes the reference of the scroll component. */
  refs?: Ref<unknown>;
  /** The same, for wrappers around this one that only know this name. */
  ref?: Ref<unknown>;
  scrollEventThrottle?: number;
  onScroll?: (event: ScrollEvent) => void;
  onContentSizeChange?: (width: number, height: number) => void;
}

const { SCROLLABLE } = ComponentType;

/** A scroll component that the tracked elements inside it are measured against. */
export const withScrollableTracker =
  (style?: StyleProp<ViewStyle>) =>
  <P extends object>(ScrollComponent: ReactComponentType<P>) =>
    function TrackedScrollable(props: P & TrackedScrollProps) {
      const { engine, trackerUuid, view } = useTrackerRegistration(SCROLLABLE);
      const parent = useMemo(() => ({ trackerUuid }), [trackerUuid]);

      const tracked = engine && {
        // Without it the browser reports only the beginning and the end of a movement.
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
