import { cloneElement, type ReactElement } from 'react';
import { StyleSheet } from 'react-native';
import { LongList } from '../paginated-flat-list/long-list';
import type { Theme } from '../theme';
import { DropdownListItem } from './dropdown-list-item';
import { type OptionCase, optionText } from './option-case';

/** The props that a custom row element gets. */
export type CustomRowProps<T> = {
  id: string;
  value: T;
  onPress: () => void;
  accessible: boolean;
  accessibilityLabel: string;
  testID: string;
  theme?: Theme;
};

export type DropdownListProps<T> = {
  data: readonly T[];
  /** Default: the item itself. */
  keyExtractor?: (item: T) => unknown;
  /** Default: the item itself. */
  valueExtractor?: (item: T) => string;
  onSelectItem: (item: T) => void;
  optionCase?: OptionCase;
  accessible?: boolean;
  /** A custom element for every option, in place of the usual row. */
  selectorUI?: ReactElement<Partial<CustomRowProps<T>>>;
  theme?: Theme;
};

export function DropdownList<T>(props: DropdownListProps<T>) {
  const { data, keyExtractor, valueExtractor, onSelectItem, optionCase, accessible = true, selectorUI, theme } = props;
  const keyOf = (item: T) => String(keyExtractor ? keyExtractor(item) : item);

  const renderItem = ({ item, index }: { item: T; index: number }) => {
    const text = optionText(valueExtractor ? valueExtractor(item) : String(item), optionCase);
    const row = {
      id: keyOf(item),
      onPress: () => onSelectItem(item),
      accessible,
      accessibilityLabel: `${text}, item ${index + 1} of ${data.length}`,
      testID: `${keyOf(item)}DropdownListItem`,
      theme,
    };
    return selectorUI ? cloneElement(selectorUI, { ...row, value: item }) : <DropdownListItem {...row} value={text} />;
  };

  return <LongList data={data} keyExtractor={keyOf} renderItem={renderItem} style={styles.list} />;
}

const styles = StyleSheet.create({ list: { flexGrow: 0, flexShrink: 1 } });
