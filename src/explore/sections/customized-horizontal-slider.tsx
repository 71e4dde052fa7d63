import { Children, type ComponentProps, type ReactNode, useRef } from 'react';
import {
  Image,
  type ImageSourcePropType,
  ScrollView,
  type StyleProp,
  StyleSheet,
  useWindowDimensions,
  View,
  type ViewStyle,
} from 'react-native';
import { withComponentTracker } from '@/analytics/with-component-tracker';
import { withScrollableTracker } from '@/analytics/with-scrollable-tracker';
import { GradientBackground, type Theme } from '@/design-system';
import { useMouseScroll } from '@/platform/ui/mouse-scroll';
import { LoadState } from '@/shared/loads/load-state';
import { RetrySection } from '@/shared/widgets/retry-section';
import type { SectionAnalytics, SectionStatus } from './section-status';

export const ImageResizeModeEnum = {
  COVER: 'cover',
  CONTAIN: 'contain',
  STRETCH: 'stretch',
  REPEAT: 'repeat',
  CENTER: 'center',
} as const;
export type ImageResizeModeEnum = (typeof ImageResizeModeEnum)[keyof typeof ImageResizeModeEnum];

interface CustomizedHorizontalSliderItemProps {
  itemWidth: number;
  /** The gap at the end of the item, included in `itemWidth`. */
  itemOffset: number;
  style?: StyleProp<ViewStyle>;
  testID?: string;
  children?: ReactNode;
}

export function CustomizedHorizontalSliderItem(props: CustomizedHorizontalSliderItemProps) {
  const { itemWidth, itemOffset, style, testID, children } = props;
  return (
    <View testID={testID} style={[{ width: itemWidth }, style]}>
      <View style={{ width: itemWidth, paddingRight: itemOffset }}>{children}</View>
    </View>
  );
}

interface SliderBackground {
  /** Of the four backgrounds, only the first one given is used: gradient, picture address, picture, colour. */
  gradientColor?: Pick<
    ComponentProps<typeof GradientBackground>,
    'startX' | 'startY' | 'endX' | 'endY' | 'colors' | 'location'
  >;
  /** The address of a picture that is repeated. */
  backgroundImage?: string;
  /** A picture that is part of the app. */
  staticBackgroundImage?: ImageSourcePropType;
  backgroundColor?: string;
  backgroundImageResizeMode?: ImageResizeModeEnum;
  /** The height of the picture. By default, it fills the whole slider. */
  backgroundHeight?: number;
}

interface CustomizedHorizontalSliderProps extends SliderBackground {
  /** The cards, each with a key. */
  data: readonly ReactNode[];
  itemGapWidth: number;
  /** The width of an item with its gap, as a fraction of the window's width. */
  imageToScreenRatio?: number;
  titleComponent?: () => ReactNode;
  subtitleComponent?: () => ReactNode;
  status?: SectionStatus;
  /** Without it, no impression of the list is logged. */
  analytics?: SectionAnalytics;
  theme?: Theme;
  testID?: string;
}

function Background(props: SliderBackground) {
  const { gradientColor, backgroundImage, staticBackgroundImage, backgroundColor } = props;
  if (gradientColor) return <GradientBackground {...gradientColor} style={StyleSheet.absoluteFill} />;
  const source = backgroundImage ? { uri: backgroundImage } : staticBackgroundImage;
  if (source) {
    const resizeMode = backgroundImage ? ImageResizeModeEnum.REPEAT : props.backgroundImageResizeMode;
    return (
      <View style={[styles.picture, { height: props.backgroundHeight ?? '100%' }]}>
        <Image source={source} resizeMode={resizeMode} accessible={false} style={styles.filling} />
      </View>
    );
  }
  return backgroundColor ? <View style={[StyleSheet.absoluteFill, { backgroundColor }]} /> : null;
}

const TrackedScrollView = withScrollableTracker()(ScrollView);

interface CardStripProps {
  /** The cards, each with a key. */
  data: readonly ReactNode[];
  itemWidth: number;
  itemGapWidth: number;
  style?: StyleProp<ViewStyle>;
  testID: string;
}

/** A horizontal scroll view with cards of the same width, from edge to edge of the screen. */
export function CardStrip({ data, itemWidth, itemGapWidth, style, testID }: CardStripProps) {
  const scroller = useRef<ScrollView>(null);
  useMouseScroll(scroller);
  return (
    <TrackedScrollView
      refs={scroller}
      horizontal
      tabIndex={0}
      showsHorizontalScrollIndicator={false}
      testID={testID}
      // The last item already ends with a gap.
      contentContainerStyle={[{ paddingLeft: SIDE, paddingRight: SIDE - itemGapWidth }, style]}
    >
      {Children.toArray(data).map((item, index) => (
        <CustomizedHorizontalSliderItem
          key={index}
          itemWidth={itemWidth}
          itemOffset={itemGapWidth}
          testID={`${testID}-item-${index}`}
        >
          {item}
        </CustomizedHorizontalSliderItem>
      ))}
    </TrackedScrollView>
  );
}

const TrackedCardStrip = withComponentTracker()(CardStrip);

/** A `CardStrip` with a title and a background. If the load has failed, a retry button replaces the cards. */
export function CustomizedHorizontalSlider(props: CustomizedHorizontalSliderProps) {
  const { data, itemGapWidth, imageToScreenRatio, titleComponent, subtitleComponent, status, analytics, theme } = props;
  const { testID = 'customized-horizontal-slider' } = props;
  const itemWidth = useWindowDimensions().width * (imageToScreenRatio || 0.9);
  const { recommended, latest } = status ?? {};
  const hasFailed = recommended?.state === LoadState.ERROR;
  const { recSectionType = '', contentType } = analytics ?? {};
  return (
    <View>
      {/* `backgroundHeight` is made for the cards. Without them, the picture would end behind the retry button. */}
      <Background {...props} backgroundHeight={hasFailed ? undefined : props.backgroundHeight} />
      {titleComponent?.()}
      {!(hasFailed && latest?.state === LoadState.ERROR) && subtitleComponent?.()}
      {hasFailed ? (
        <RetrySection theme={theme} onRefresh={recommended.onRefresh} containerStyle={styles.retry} />
      ) : (
        <TrackedCardStrip
          data={data}
          itemWidth={itemWidth}
          itemGapWidth={itemGapWidth}
          style={{ paddingTop: titleComponent ? 0 : DISTANCE, paddingBottom: DISTANCE }}
          testID={testID}
          trackerConfig={{
            isTracking: Boolean(analytics),
            analyticsParams: { itemId: recSectionType, section: recSectionType, contentType },
          }}
        />
      )}
    </View>
  );
}

const SIDE = 20;
const DISTANCE = 24;

const styles = StyleSheet.create({
  picture: { position: 'absolute', top: 0, left: 0, width: '100%' },
  filling: { width: '100%', height: '100%' },
  retry: { marginBottom: DISTANCE },
});
