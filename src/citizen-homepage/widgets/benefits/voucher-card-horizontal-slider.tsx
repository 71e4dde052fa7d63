import { type ReactNode, useRef } from 'react';
import { ScrollView } from 'react-native';
import { withScrollableTracker } from '@/analytics/with-scrollable-tracker';
import { CustomizedHorizontalSliderItem } from '@/explore/sections/customized-horizontal-slider';
import { windowSize } from '@/platform/device';
import { useMouseScroll } from '@/platform/ui/mouse-scroll';

interface VoucherCardHorizontalSliderProps {
  /** The cards, each with a key. */
  data: readonly ReactNode[];
  itemGapWidth: number;
  /** Width of an item as a share of the window's. */
  imageToScreenRatio?: number;
  testID?: string;
}

const SIDE = 20;
const TrackedScrollView = withScrollableTracker()(ScrollView);

export function VoucherCardHorizontalSlider(props: VoucherCardHorizontalSliderProps) {
  const { data, itemGapWidth, imageToScreenRatio, testID = 'voucher-card-horizontal-slider' } = props;
  const scroller = useRef<ScrollView>(null);
  useMouseScroll(scroller);
  const itemWidth = windowSize().width * (imageToScreenRatio || 0.9);
  return (
    <TrackedScrollView
      refs={scroller}
      horizontal
      tabIndex={0}
      showsHorizontalScrollIndicator={false}
      testID={testID}
      contentContainerStyle={{ paddingLeft: SIDE, paddingRight: SIDE - itemGapWidth }}
    >
      {data.map((card, index) => (
        <CustomizedHorizontalSliderItem
          key={index}
          itemWidth={itemWidth}
          itemOffset={itemGapWidth}
          testID={`${testID}-item-${index}`}
        >
          {card}
        </CustomizedHorizontalSliderItem>
      ))}
    </TrackedScrollView>
  );
}
