/*
 * Lays slides out in a horizontal scroll view, reports where it comes to rest, and draws a
 * matching row of dots. Each scroll event feeds two things: the animated value `scrollX`, which
 * fades and scales the slides, and `strip`, which keeps the position in plain variables so that
 * scrolling doesn't render again. Once no event has come for `SETTLE_TIME` and no finger holds the
 * strip, the offset becomes an index and `onSnapToItem` is told. The dots share no state with the
 * carousel, so the parent has to connect them.
 */
import { type ReactNode, type Ref, useEffect, useImperativeHandle, useMemo, useRef, useState } from 'react';
import {
  Animated,
  type LayoutChangeEvent,
  type NativeScrollEvent,
  type NativeSyntheticEvent,
  Pressable,
  type ScrollView,
  type StyleProp,
  StyleSheet,
  View,
  type ViewStyle,
} from 'react-native';
import { browserProps, browserStyle } from './browser-extras';
import { useMouseScroll } from './mouse-scroll';
import { nativeDriver } from './native-driver';

export interface SnapCarouselHandle {
  /**
   * During a swipe or an animated move this is still the slide that was left. It changes when the
   * carousel has settled.
   */
  readonly currentIndex: number;
  /** Moves to a slide, animated by default. `onSnapToItem` is called as after a swipe. */
  snapToItem(index: number, animated?: boolean): void;
}

export interface SnapCarouselProps<Item> {
  ref?: Ref<SnapCarouselHandle>;
  data: readonly Item[];
  renderItem: (slide: { item: Item; index: number }) => ReactNode;
  keyExtractor?: (item: Item, index: number) => string;
  /** Width of the whole carousel. `itemWidth` is the width of one slide with its gap. */
  sliderWidth: number;
  itemWidth: number;
  firstItem?: number;
  enableSnap?: boolean;
  activeSlideAlignment?: 'start' | 'center' | 'end';
  /**
   * Opacity and scale of a slide that is at least one `itemWidth` away from the active position.
   * In between, both change gradually towards 1.
   */
  inactiveSlideOpacity?: number;
  inactiveSlideScale?: number;
  scrollEnabled?: boolean;
  /** Called each time the carousel has stopped at another slide. */
  onSnapToItem?: (index: number) => void;
  onScroll?: (event: NativeSyntheticEvent<NativeScrollEvent>) => void;
  onContentSizeChange?: (width: number, height: number) => void;
  onLayout?: (event: LayoutChangeEvent) => void;
  contentContainerStyle?: StyleProp<ViewStyle>;
  style?: StyleProp<ViewStyle>;
  testID?: string;
  accessibilityLabel?: string;
}

/** The slide at a scroll offset. Offsets beyond the ends count as the first or the last slide. */
export const slideAt = (offset: number, itemWidth: number, count: number) =>
  itemWidth > 0 ? Math.max(0, Math.min(count - 1, Math.round(offset / itemWidth))) : 0;

/** Milliseconds without a movement after which the carousel counts as stopped. */
const SETTLE_TIME = 100;

/** A horizontal carousel that snaps to its slides. It can be moved by finger, mouse, wheel or arrow keys. */
export function SnapCarousel<Item>(props: SnapCarouselProps<Item>) {
  const { data, sliderWidth, itemWidth, enableSnap = true, activeSlideAlignment = 'center', firstItem = 0 } = props;
  const { inactiveSlideOpacity = 1, inactiveSlideScale = 1, scrollEnabled = true } = props;
  const scroller = useRef<ScrollView>(null);
  // Starts at the offset of the first slide, so that this slide has its active look before the
  // first scroll event.
  const [scrollX] = useState(() => new Animated.Value(firstItem * itemWidth));
  // `strip` is created once and would otherwise keep the props of the first render. Its functions
  // read the newest ones here.
  const latest = useRef(props);
  latest.current = props;

  const strip = useMemo(() => {
    // Later changes of `firstItem` have no effect.
    let current = latest.current.firstItem ?? 0;
    // True while a finger drags. A pause in the middle of a drag must not count as a stop.
    let isHeld = false;
    let offset = current * latest.current.itemWidth;
    // The slide width for which the scroll offset was last set. `resized` compares it with the new
    // width.
    let shownWidth = latest.current.itemWidth;
    let timer: ReturnType<typeof setTimeout> | undefined;

    // Ignores the slide that is already current, so a swipe that springs back reports nothing, and
    // neither does the scroll event that follows a jump without animation.
    const settleOn = (index: number) => {
      if (index === current) return;
      current = index;
      latest.current.onSnapToItem?.(index);
    };
    // Every call restarts the wait, so a stream of scroll events leads to one decision after the
    // last of them.
    const settleSoon = () => {
      clearTimeout(timer);
      timer = setTimeout(() => {
        if (!isHeld) settleOn(slideAt(offset, latest.current.itemWidth, latest.current.data.length));
      }, SETTLE_TIME);
    };
    const handle: SnapCarouselHandle = {
      get currentIndex() {
        return current;
      },
      snapToItem: (index, animated = true) => {
        // An index outside the data leads to the nearest end. With no data the target is 0.
        const target = Math.max(0, Math.min(latest.current.data.length - 1, index));
        scroller.current?.scrollTo({ x: target * latest.current.itemWidth, animated });
        // An animated move is settled later by its own scroll events. A jump is settled at once,
        // so `currentIndex` is right as soon as the call returns.
        if (!animated) settleOn(target);
      },
    };
    return {
      handle,
      moved: (event: NativeSyntheticEvent<NativeScrollEvent>) => {
        // Must be stored before the timer runs, because the timer reads this offset and not the
        // event.
        offset = event.nativeEvent.contentOffset.x;
        settleSoon();
        latest.current.onScroll?.(event);
      },
      hold: () => {
        isHeld = true;
      },
      letGo: () => {
        isHeld = false;
        // If the finger rested before it was lifted, the timer has already run without effect and
        // no further scroll event may come. Waiting anew makes sure that the slide is still
        // reported.
        settleSoon();
      },
      /** Returns to the current slide when the slides have a new width. The native view has only kept its offset. */
      resized: () => {
        // The content size can also change for other reasons, such as added slides. Then the
        // offset still fits and a scroll in progress isn't disturbed.
        if (shownWidth === latest.current.itemWidth) return;
        shownWidth = latest.current.itemWidth;
        scroller.current?.scrollTo({ x: current * shownWidth, animated: false });
      },
      // Runs on unmounting, so that a pending timer can't call `onSnapToItem` afterwards.
      release: () => clearTimeout(timer),
    };
  }, []);

  useImperativeHandle(props.ref, () => strip.handle, [strip]);
  useEffect(() => strip.release, [strip]);
  useMouseScroll(scroller, {
    enabled: scrollEnabled,
    snapOffset: enableSnap
      ? (offset, direction) => {
          // With slides of 300 and slide 1 current, a drag to offset 340 is still nearest to 1. In
          // direction 1 the target becomes slide 2, at offset 600.
          const { currentIndex } = strip.handle;
          const nearest = slideAt(offset, itemWidth, data.length);
          // Even a short drag moves on by one slide.
          const wanted = nearest === currentIndex ? currentIndex + direction : nearest;
          return Math.max(0, Math.min(data.length - 1, wanted)) * itemWidth;
        }
      : undefined,
  });

  // The free space beside one slide. With 360 and 300 it is 60, so a centred slide gets 30 on each
  // side. Both paddings add up to this margin, which makes the largest offset exactly that of the
  // last slide.
  const margin = Math.max(0, sliderWidth - itemWidth);
  const before = { start: 0, center: margin / 2, end: margin }[activeSlideAlignment];
  // With both values at 1 the slides get no animated styles at all.
  const changesLook = inactiveSlideOpacity !== 1 || inactiveSlideScale !== 1;
  // Kept between renders, so that the scroll view stays attached to the same animated event.
  const onScroll = useMemo(
    () =>
      Animated.event([{ nativeEvent: { contentOffset: { x: scrollX } } }], {
        useNativeDriver: nativeDriver,
        listener: strip.moved,
      }),
    [scrollX, strip],
  );

  return (
    <View
      testID={props.testID}
      accessibilityLabel={props.accessibilityLabel}
      onLayout={props.onLayout}
      style={[{ width: sliderWidth }, props.style]}
      {...browserProps({
        onKeyDown: (event) => {
          if (event.key !== 'ArrowLeft' && event.key !== 'ArrowRight') return;
          // Keeps the browser from also scrolling the strip by its own distance.
          event.preventDefault();
          strip.handle.snapToItem(strip.handle.currentIndex + (event.key === 'ArrowRight' ? 1 : -1));
        },
      })}
    >
      <Animated.ScrollView
        ref={scroller}
        horizontal
        tabIndex={0}
        scrollEnabled={scrollEnabled}
        showsHorizontalScrollIndicator={false}
        contentOffset={{ x: firstItem * itemWidth, y: 0 }}
        snapToInterval={enableSnap ? itemWidth : undefined}
        disableIntervalMomentum={enableSnap}
        decelerationRate={enableSnap ? 'fast' : 'normal'}
        scrollEventThrottle={16}
        onScroll={onScroll}
        onScrollBeginDrag={strip.hold}
        onScrollEndDrag={strip.letGo}
        onContentSizeChange={(width, height) => {
          // By now the content has its new width, so the offset of the current slide can be
          // reached.
          strip.resized();
          props.onContentSizeChange?.(width, height);
        }}
        style={browserStyle({
          scrollSnapType: enableSnap ? 'x mandatory' : 'none',
          scrollPaddingLeft: before,
          overscrollBehavior: 'contain auto',
        })}
        contentContainerStyle={[{ paddingLeft: before, paddingRight: margin - before }, props.contentContainerStyle]}
      >
        {data.map((item, index) => {
          // For slide 1 and a width of 300 this is 0, 300, 600. With an inactive opacity of 0.5,
          // the slide has 0.75 at offset 150.
          const inputRange = [(index - 1) * itemWidth, index * itemWidth, (index + 1) * itemWidth];
          const follow = (inactive: number) =>
            scrollX.interpolate({ inputRange, outputRange: [inactive, 1, inactive], extrapolate: 'clamp' });
          return (
            <Animated.View
              key={props.keyExtractor?.(item, index) ?? index}
              style={[
                { width: itemWidth },
                browserStyle({ scrollSnapAlign: 'start' }),
                changesLook && {
                  opacity: follow(inactiveSlideOpacity),
                  transform: [{ scale: follow(inactiveSlideScale) }],
                },
              ]}
            >
              {props.renderItem({ item, index })}
            </Animated.View>
          );
        })}
      </Animated.ScrollView>
    </View>
  );
}

interface CarouselDotsProps {
  dotsLength: number;
  activeDotIndex: number;
  /** Called to move the carousel. Without it, the dots can't be pressed. */
  onPressDot?: (index: number) => void;
  dotColor?: string;
  inactiveDotColor?: string;
  containerStyle?: StyleProp<ViewStyle>;
  dotStyle?: StyleProp<ViewStyle>;
  testID?: string;
}

/**
 * The parent has to pass a new `activeDotIndex`, for instance from `onSnapToItem`. A press alone
 * doesn't change which dot is active.
 */
export function CarouselDots(props: CarouselDotsProps) {
  const { dotsLength, activeDotIndex, onPressDot, dotColor = '#282828', inactiveDotColor = '#BABABA' } = props;
  return (
    <View style={[styles.dots, props.containerStyle]} testID={props.testID}>
      {Array.from({ length: dotsLength }, (_, index) => {
        const active = index === activeDotIndex;
        return (
          <Pressable
            key={index}
            role="button"
            aria-label={`${index + 1}/${dotsLength}`}
            aria-selected={active}
            {...browserProps({ 'aria-current': active })}
            disabled={!onPressDot}
            // Not to the sides: there it would cover half of the previous dot.
            hitSlop={{ top: 8, bottom: 8 }}
            onPress={() => onPressDot?.(index)}
            style={styles.dotArea}
          >
            <View style={[styles.dot, props.dotStyle, { backgroundColor: active ? dotColor : inactiveDotColor }]} />
          </Pressable>
        );
      })}
    </View>
  );
}

const styles = StyleSheet.create({
  dots: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', paddingVertical: 16 },
  // `dotStyle` may have negative margins, so the distance between the dots is set here.
  dotArea: { minWidth: 16, alignItems: 'center' },
  dot: { width: 8, height: 8, borderRadius: 4 },
});
