import { BlockFrame, type BlockFrameProps } from './block-frame';
import { BlockTitles, type BlockTitlesProps } from './block-titles';

type BlockSelectorProps = Omit<BlockFrameProps, 'selected' | 'children'> &
  Omit<BlockTitlesProps, 'selected' | 'titleId'> & { selected?: boolean };

/** A block for one option, which can be selected. */
export function BlockSelector({
  title,
  secondaryTitle,
  iconName,
  showIcon,
  selected = false,
  testID = 'BlockSelector',
  ...frameProps
}: BlockSelectorProps) {
  const { disabled, theme } = frameProps;
  return (
    <BlockFrame {...frameProps} selected={selected} testID={testID}>
      <BlockTitles {...{ title, secondaryTitle, iconName, showIcon, selected, disabled, theme }} />
    </BlockFrame>
  );
}
