import { Children, type ReactNode, useRef, useState } from 'react';
import {
  ScrollView,
  type ScrollViewProps,
  type StyleProp,
  StyleSheet,
  useWindowDimensions,
  View,
  type ViewStyle,
} from 'react-native';
import { useMouseScroll } from '@/platform/ui/mouse-scroll';
import { SectionBackground, SectionTitle, type SlideSectionProps } from '../carousel/section-parts';
import type { Theme } from '../theme';

type HorizontalSliderProps = SlideSectionProps &
  Pick<ScrollViewProps, 'onScroll' | 'onContentSizeChange'> & {
    /** One element for each item. */
    children: ReactNode;
    /** Width of an item, as a fraction of the window's width. */
    imageToScreenRatio?: number;
    /** Space between the items. It is not part of their width. */
    itemGapWidth?: number;
    style?: StyleProp<ViewStyle>;
    listStyle?: StyleProp<ViewStyle>;
    listContainerStyle?: StyleProp<ViewStyle>;
    testID?: string;
    /** Determines the title's colour. Read on the first render only. */
    theme?: Theme;
  };

/** A row of items that scrolls freely, as wide as the screen. */
export function HorizontalSlider(props: HorizontalSliderProps) {
  const { children, imageToScreenRatio, itemGapWidth = 0, testID } = props;
  const itemWidth = useWindowDimensions().width * (imageToScreenRatio || 0.9);
  const [theme] = useState(props.theme);
  const scroller = useRef<ScrollView>(null);
  useMouseScroll(scroller);
  const items = Children.toArray(children);

  return (
    <View style={[styles.section, props.style]}>
      <SectionBackground name="slider" {...props} />
      <SectionTitle name="slider" {...props} theme={theme} />
      <ScrollView
        ref={scroller}
        horizontal
        tabIndex={0}
        showsHorizontalScrollIndicator={false}
        scrollEventThrottle={16}
        onScroll={props.onScroll}
        onContentSizeChange={props.onContentSizeChange}
        style={props.listStyle}
        contentContainerStyle={[styles.row, props.listContainerStyle]}
        testID={testID}
      >
        {items.map((item, index) => (
          <View
            key={`slider${index}`}
            style={{ width: itemWidth, marginRight: index < items.length - 1 ? itemGapWidth : 0 }}
          >
            {item}
          </View>
        ))}
      </ScrollView>
    </View>
  );
}

const styles = StyleSheet.create({
  // Cancels the side padding of the page.
  section: { justifyContent: 'center', marginHorizontal: -20 },
  row: { paddingHorizontal: 20, paddingBottom: 24 },
});
