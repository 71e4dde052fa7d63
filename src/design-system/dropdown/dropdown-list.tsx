import { cloneElement, type ReactElement } from 'react';
import { StyleSheet } from 'react-native';
import { LongList } from '../paginated-flat-list/long-list';
import type { Theme } from '../theme';
import { DropdownListItem } from './dropdown-list-item';
import { type OptionCase, optionText } from './option-case';

/** What a row element of a caller's own is given. */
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
  /** The item itself when missing. */
  keyExtractor?: (item: T) => unknown;
  /** The item itself when missing. */
  valueExtractor?: (item: T) => string;
  onSelectItem: (item: T) => void;
  optionCase?: OptionCase;
  accessible?: boolean;
  /** Drawn for every option in place of the usual row. */
  selectorUI?: ReactElement<Partial<CustomRowProps<T>>>;
  theme?: Theme;
};

/** The options of a dropdown, one a row. */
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
