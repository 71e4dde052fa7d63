import { Children, memo, type ReactNode, useState } from 'react';
import { type StyleProp, StyleSheet, useWindowDimensions, View, type ViewStyle } from 'react-native';
import {
  CarouselDots,
  SnapCarousel,
  type SnapCarouselHandle,
  type SnapCarouselProps,
} from '@/platform/ui/snap-carousel';
import { type Theme, ThemeSelector } from '../theme';
import { SectionBackground, SectionTitle, type SlideSectionProps } from './section-parts';

type CarouselProps = SlideSectionProps &
  Pick<SnapCarouselProps<ReactNode>, 'enableSnap' | 'activeSlideAlignment' | 'onScroll' | 'onContentSizeChange'> & {
    /** One element for each slide. */
    children?: ReactNode;
    /** Width of a slide, as a fraction of the window's width. */
    imageToScreenRatio?: number;
    /** Space at the end of every slide but the last. It is part of the slide's width. */
    itemGapWidth?: number;
    showPagination?: boolean;
    paginationDotSelectedColor?: string;
    paginationDotUnselectedColor?: string;
    paginationContainerStyle?: StyleProp<ViewStyle>;
    dotStyle?: StyleProp<ViewStyle>;
    carouselContainerStyle?: StyleProp<ViewStyle>;
    style?: StyleProp<ViewStyle>;
    testID?: string;
    theme?: Theme;
  };

/** A row of slides to swipe through, as wide as the screen. */
export const Carousel = memo(function Carousel(props: CarouselProps) {
  const { children, imageToScreenRatio, itemGapWidth = 0, showPagination = false, testID, theme } = props;
  const { width } = useWindowDimensions();
  const itemWidth = width * (imageToScreenRatio || 0.75);
  const [activeIndex, setActiveIndex] = useState(0);
  // State instead of a ref, so that the dots render again when there are slides to scroll.
  const [strip, setStrip] = useState<SnapCarouselHandle | null>(null);
  const { ComponentColors, IconStyles } = ThemeSelector.getThemeStyle(theme);
  const slides = Children.toArray(children);

  return (
    <View style={[styles.section, props.style]}>
      <SectionBackground name="carousel" {...props} />
      <SectionTitle name="carousel" {...props} textTheme={theme} />
      <SnapCarousel
        ref={setStrip}
        data={slides}
        renderItem={({ item, index }) => (
          <View style={{ width: itemWidth, paddingRight: index < slides.length - 1 ? itemGapWidth : 0 }}>{item}</View>
        )}
        sliderWidth={width}
        itemWidth={itemWidth}
        enableSnap={props.enableSnap ?? false}
        activeSlideAlignment={props.activeSlideAlignment}
        onSnapToItem={setActiveIndex}
        onScroll={props.onScroll}
        onContentSizeChange={props.onContentSizeChange}
        style={props.carouselContainerStyle}
        testID={testID}
      />
      {showPagination && (
        <CarouselDots
          dotsLength={slides.length}
          activeDotIndex={activeIndex}
          onPressDot={strip ? (index) => strip.snapToItem(index) : undefined}
          dotColor={props.paginationDotSelectedColor ?? ComponentColors.RadioButton.Border}
          inactiveDotColor={props.paginationDotUnselectedColor ?? IconStyles.AppIcons.Disabled.color}
          containerStyle={[styles.dots, props.paginationContainerStyle]}
          dotStyle={[styles.dot, props.dotStyle]}
        />
      )}
    </View>
  );
});

const styles = StyleSheet.create({
  // Cancels the side padding of the page.
  section: { justifyContent: 'center', marginHorizontal: -20 },
  dots: { width: '100%', justifyContent: 'center', paddingVertical: 0 },
  dot: { width: 8, height: 8, borderRadius: 16, marginHorizontal: -20, marginVertical: 16 },
});
