import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { Theme, ThemeSelector } from '@/design-system';
import { Skeleton, type SkeletonBlock } from '@/platform/ui/skeleton';

interface StretchedProps {
  height: number;
  testID?: string;
  /** Positions for a width of 400, which are stretched to the window's width. */
  blocks: readonly SkeletonBlock[];
}

const BOX_WIDTH = 400;

/** The placeholder for a section that is loading. It is as wide as the window. */
export function StretchedSkeleton({ height, blocks, testID }: StretchedProps) {
  const { width } = useWindowDimensions();
  const { N6, N7 } = ThemeSelector.getThemeAttributes(Theme.THEME_1).colors.Neutrals;
  const stretch = width / BOX_WIDTH;
  return (
    <Skeleton
      width={width}
      height={height}
      testID={testID}
      speed={2}
      backgroundColor={N6}
      foregroundColor={N7}
      blocks={blocks.map((block) => ({ ...block, x: block.x * stretch, width: block.width * stretch, radius: 4 }))}
    />
  );
}

const recommended = [
  { x: 20, y: 20, width: 220, height: 28 },
  { x: 20, y: 68, width: 180, height: 22 },
  { x: 20, y: 108, width: 326, height: 280 },
];

/** The placeholder for a title, a subtitle and the first card. The card's lower part is cut off. */
export function RecommendedContentLoader({ showErrorMargin = false }: { showErrorMargin?: boolean }) {
  const height = showErrorMargin ? 308 : 300;
  return (
    <View style={[styles.loader, { height }, showErrorMargin && styles.apart]}>
      <StretchedSkeleton height={height} blocks={recommended} />
    </View>
  );
}

const rows = [0, 1, 2].flatMap((row) => [
  { x: 20, y: 16 + row * 104, width: 240, height: 20 },
  { x: 20, y: 46 + row * 104, width: 180, height: 16 },
  { x: 308, y: 16 + row * 104, width: 72, height: 72 },
]);

/** The placeholder for the rows of a `LatestContentList`. */
export const LatestContentLoader = () => <StretchedSkeleton height={320} blocks={rows} />;

const styles = StyleSheet.create({
  loader: { width: '100%', overflow: 'hidden' },
  apart: { marginBottom: 16 },
});
