import type { ReactNode } from 'react';
import { useWindowDimensions } from 'react-native';
import { CardStrip } from '@/explore/sections/customized-horizontal-slider';

interface VoucherCardHorizontalSliderProps {
  /** The cards, each with a key. */
  data: readonly ReactNode[];
  itemGapWidth: number;
  /** The width of an item, as a fraction of the window's width. */
  imageToScreenRatio?: number;
  testID?: string;
}

export function VoucherCardHorizontalSlider(props: VoucherCardHorizontalSliderProps) {
  const { data, itemGapWidth, imageToScreenRatio, testID = 'voucher-card-horizontal-slider' } = props;
  const itemWidth = useWindowDimensions().width * (imageToScreenRatio || 0.9);
  return <CardStrip data={data} itemWidth={itemWidth} itemGapWidth={itemGapWidth} testID={testID} />;
}
