import { useId } from 'react';
import { Image, type ImageSourcePropType, StyleSheet } from 'react-native';
import { scale } from '../theme';
import { BlockFrame, type BlockFrameProps } from './block-frame';
import { BlockTitles, type BlockTitlesProps } from './block-titles';

type SelectableIconBlockSelectorProps = Pick<BlockFrameProps, 'onPress' | 'style' | 'testID' | 'accessibilityLabel'> &
  Omit<BlockTitlesProps, 'selected' | 'titleId'> & {
    selected?: boolean;
    unselectedImageSource?: ImageSourcePropType;
    selectedImageSource?: ImageSourcePropType;
  };

/** A block with a picture, which changes when the block is selected. */
export function SelectableIconBlockSelector(props: SelectableIconBlockSelectorProps) {
  const { selected = false, unselectedImageSource, selectedImageSource, onPress, style, ...titles } = props;
  const { testID = 'BlockSelector', accessibilityLabel, disabled, theme } = props;
  const titleId = useId();
  const ending = selected ? '-selected' : '-unselected';
  const source = selected ? selectedImageSource : unselectedImageSource;
  return (
    <BlockFrame
      {...{ selected, disabled, onPress, theme }}
      accessibilityLabel={accessibilityLabel}
      testID={testID + ending}
      // Only the title is the label: browsers would add the character of the tick's icon font.
      aria-labelledby={accessibilityLabel ? undefined : titleId}
      style={[styles.block, style]}
    >
      {source && (
        <Image
          testID={selected ? 'selectedIconImage' : 'iconImage'}
          source={source}
          resizeMode="contain"
          style={styles.picture}
        />
      )}
      <BlockTitles {...titles} selected={selected} titleId={titleId} />
    </BlockFrame>
  );
}

const styles = StyleSheet.create({
  block: { paddingHorizontal: scale(20) },
  picture: { width: scale(40), height: scale(40), marginRight: scale(16) },
});
