import type { SearchByCentreCodesResponseDataApiDomain } from '@contracts/preschool/preschool-search';
import { StyleSheet, TouchableHighlight } from 'react-native';
import { type Theme, ThemeSelector, ViewStyles } from '@/design-system';
import { SwipeRow, type SwipeRowGroup } from '@/platform/ui/swipe-row';
import { DELETE_BUTTON_WIDTH, DeleteButton } from '@/shared/widgets/delete-button';
import { formatAddress } from '../display/search-display';
import { Place } from './place';

interface BookmarkListItemProps {
  centre: SearchByCentreCodesResponseDataApiDomain;
  group: SwipeRowGroup;
  theme?: Theme;
  onPress: () => void;
  onDelete: () => void;
}

/** A bookmarked centre. Swiping it aside reveals a button that removes the bookmark. */
export function BookmarkListItem({ centre, group, theme, onPress, onDelete }: BookmarkListItemProps) {
  const { Background, Border } = ThemeSelector.getThemeStyle(theme).ViewColors.Page.Primary;
  return (
    <SwipeRow
      group={group}
      openWidth={DELETE_BUTTON_WIDTH}
      hidden={<DeleteButton theme={theme} showImage onPress={onDelete} />}
    >
      <TouchableHighlight
        accessibilityRole="button"
        underlayColor={Background}
        onPress={onPress}
        style={[styles.row, { backgroundColor: Background, borderBottomColor: Border }]}
      >
        <Place name={centre.centreName} address={formatAddress(centre.address)} />
      </TouchableHighlight>
    </SwipeRow>
  );
}

const styles = StyleSheet.create({
  row: { paddingHorizontal: ViewStyles.Page.paddingHorizontal, paddingVertical: 16, borderBottomWidth: 1 },
});
