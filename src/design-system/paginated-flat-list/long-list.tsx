import { PureComponent, type ReactNode, type Ref, useCallback } from 'react';
import { FlatList, type FlatListProps, type ListRenderItem, type ListRenderItemInfo } from 'react-native';

export type LongListProps<Item> = Omit<FlatListProps<Item>, 'renderItem'> & {
  /** Rows are kept while it stays the same function: what else they depend on belongs into `extraData`. */
  renderItem: ListRenderItem<Item>;
  ref?: Ref<FlatList<Item>>;
};

/** A few rows at a time, and only those near the view: with the list's own values frames are dropped in a long one. */
const SMOOTH = { initialNumToRender: 12, maxToRenderPerBatch: 8, updateCellsBatchingPeriod: 16, windowSize: 5 };

type RowProps<Item> = ListRenderItemInfo<Item> & Pick<LongListProps<Item>, 'renderItem' | 'extraData'>;

/** The list draws all its rows again whenever it moves on; this one stays as it is until its item changes. */
class Row<Item> extends PureComponent<RowProps<Item>> {
  override render(): ReactNode {
    const { renderItem, item, index, separators } = this.props;
    return renderItem({ item, index, separators });
  }
}

/** The toolkit's list, for thousands of rows. */
export function LongList<Item>({ renderItem, ...props }: LongListProps<Item>) {
  const { extraData } = props;
  const renderRow = useCallback(
    (info: ListRenderItemInfo<Item>) => <Row<Item> {...info} renderItem={renderItem} extraData={extraData} />,
    [renderItem, extraData],
  );
  return <FlatList<Item> {...SMOOTH} {...props} renderItem={renderRow} />;
}
