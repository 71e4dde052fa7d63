import { type ReactElement, type ReactNode, type Ref, useImperativeHandle, useRef, useState } from 'react';
import {
  ImageBackground,
  type LayoutChangeEvent,
  type StyleProp,
  StyleSheet,
  useWindowDimensions,
  View,
  type ViewStyle,
} from 'react-native';
import { withScrollableTracker } from '@/analytics/with-scrollable-tracker';
import { GradientBackground } from '@/design-system';
import { CarouselDots, SnapCarousel, type SnapCarouselHandle } from '@/platform/ui/snap-carousel';

export interface CustomizedCarouselHandle {
  /** Jumps to the next card, and from the last one to the first. Does nothing if `cardIndex` isn't the active card. */
  snapToNextCard(cardIndex: number, cardCount: number): void;
}

interface CarouselGradient {
  startX: number;
  startY: number;
  endX: number;
  endY: number;
  colors: readonly string[];
  location?: readonly number[];
}

export interface CustomizedCarouselProps {
  ref?: Ref<CustomizedCarouselHandle>;
  data: readonly ReactElement[];
  /** Centres the active card, and shows a dot for every card. By default, cards are aligned to the start. */
  enableSnap?: boolean;
  itemGapWidth?: number;
  /** Width of a card, as a fraction of the window's width. */
  imageToScreenRatio?: number;
  loop?: boolean;
  /** With `loop`: how many cards are repeated beyond each end, so that the carousel seems endless. */
  loopClonesPerSide?: number;
  titleComponent?: () => ReactNode;
  gradientColor?: CarouselGradient;
  /** Address of an image that is repeated over the background. */
  backgroundImage?: string;
  backgroundColor?: string;
  paginationDotSelectedColor?: string;
  paginationDotUnselectedColor?: string;
  onSlideAction?: (index: number) => void;
  onLayoutAction?: (event: LayoutChangeEvent) => void;
  customCarouselStyle?: StyleProp<ViewStyle>;
  testID?: string;
}

const DEFAULT_RATIO = 0.75;

// Tracked cards count an impression only while they are in the visible part of the carousel.
const TrackedCarousel = withScrollableTracker()(SnapCarousel<ReactElement>);

/** A row of cards to swipe through, as wide as the screen. */
export function CustomizedCarousel(props: CustomizedCarouselProps) {
  const { data, enableSnap = false, itemGapWidth = 0, imageToScreenRatio, loop = false, loopClonesPerSide = 3 } = props;
  const { width } = useWindowDimensions();
  const itemWidth = width * (imageToScreenRatio || DEFAULT_RATIO);
  const [activeSlideList, setActiveSlideList] = useState([0]);
  const [activeIndex = 0] = activeSlideList;
  const strip = useRef<SnapCarouselHandle>(null);

  const count = data.length;
  const clones = loop && count > 1 ? Math.min(loopClonesPerSide, count) : 0;
  const cells = clones ? [...data.slice(-clones), ...data, ...data.slice(0, clones)] : data;

  const onSnapToItem = (cell: number) => {
    const index = (cell - clones + count) % count;
    if (cell !== index + clones) {
      // Jumps from a repeated card to the original one, which calls this function again.
      strip.current?.snapToItem(index + clones, false);
      return;
    }
    setActiveSlideList([index]);
    props.onSlideAction?.(index);
  };

  useImperativeHandle(props.ref, () => ({
    snapToNextCard: (cardIndex, cardCount) => {
      if (!strip.current || strip.current.currentIndex !== cardIndex + clones) return;
      strip.current.snapToItem(cardIndex === cardCount - 1 ? clones : cardIndex + 1 + clones, false);
    },
  }));

  return (
    <View style={styles.section} testID={props.testID}>
      <Background {...props} />
      {props.titleComponent && <View style={styles.title}>{props.titleComponent()}</View>}
      <TrackedCarousel
        ref={strip}
        data={cells}
        renderItem={({ item }) => (
          // The left inset of the list. Around the carousel, it would cut off cards that slide out.
          <View style={{ left: itemGapWidth / 2 }}>
            <CustomizedCarouselItem itemWidth={itemWidth} itemOffset={itemGapWidth}>
              {item}
            </CustomizedCarouselItem>
          </View>
        )}
        sliderWidth={width}
        itemWidth={itemWidth}
        firstItem={clones}
        enableSnap={enableSnap}
        activeSlideAlignment={enableSnap ? 'center' : 'start'}
        scrollEnabled={count > 1}
        onSnapToItem={onSnapToItem}
        onLayout={props.onLayoutAction}
        style={[
          { paddingTop: props.titleComponent ? 0 : 30, paddingBottom: count > 1 ? 0 : 40 },
          props.customCarouselStyle,
        ]}
      />
      {enableSnap && (
        <CarouselDots
          dotsLength={count}
          activeDotIndex={activeIndex}
          onPressDot={(index) => strip.current?.snapToItem(index + clones)}
          dotColor={props.paginationDotSelectedColor ?? 'rgb(129,191,255)'}
          inactiveDotColor={props.paginationDotUnselectedColor ?? 'rgb(224,228,229)'}
          containerStyle={styles.dots}
          dotStyle={styles.dot}
        />
      )}
    </View>
  );
}

function Background({ gradientColor, backgroundImage, backgroundColor }: CustomizedCarouselProps) {
  if (gradientColor) return <GradientBackground {...gradientColor} style={StyleSheet.absoluteFill} />;
  if (backgroundImage) {
    return <ImageBackground source={{ uri: backgroundImage }} resizeMode="repeat" style={StyleSheet.absoluteFill} />;
  }
  return backgroundColor ? <View style={[StyleSheet.absoluteFill, { backgroundColor }]} /> : null;
}

interface CustomizedCarouselItemProps {
  itemWidth: number;
  /** Space at the right end of the card. It is part of `itemWidth`. */
  itemOffset: number;
  children?: ReactNode;
}

export function CustomizedCarouselItem({ itemWidth, itemOffset, children }: CustomizedCarouselItemProps) {
  return (
    <View style={{ width: itemWidth }}>
      <View style={{ width: itemWidth, paddingRight: itemOffset }}>{children}</View>
    </View>
  );
}

const styles = StyleSheet.create({
  // Cancels the side padding of the page.
  section: { alignItems: 'center', justifyContent: 'center', marginHorizontal: -20 },
  title: { alignSelf: 'stretch', paddingHorizontal: 20, paddingVertical: 16 },
  dots: { paddingVertical: 0 },
  dot: { width: 8, height: 8, borderRadius: 16, marginHorizontal: -20, marginVertical: 16 },
});
