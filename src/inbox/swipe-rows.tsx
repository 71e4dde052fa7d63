import { QELLanguage } from '@contracts/core/language';
import type { InboxItem, InboxMessage } from '@contracts/notification/inbox-items';
import { type ReactNode, useEffect, useId, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useAppSelector } from '@/base/hooks';
import { getLanguage } from '@/base/profile-state';
import { testPropsWithTestIdByOS } from '@/base/test-props';
import { Theme } from '@/design-system';
import { createSwipeRowGroup, SwipeRow, type SwipeRowGroup } from '@/platform/ui/swipe-row';
import { DeleteButton } from '@/shared/widgets/delete-button';
import { DEFAULT_BUTTON_WIDTH, MarkAsReadButton, MarkAsReadButtonStatus } from './mark-as-read-button';

/** In Tamil, "Mark as unread" is a single long word. Seniors' larger letters need more than the usual width for it. */
const TAMIL_SENIOR_BUTTON_WIDTH = 96;

/** Connects the rows of a list. At most one row is open, and the list doesn't scroll while a row is being swiped. */
export interface SwipeRows {
  group: SwipeRowGroup;
  open: Set<string>;
  setSwiping: (isSwiping: boolean) => void;
}

export function useSwipeRows(): { rows: SwipeRows; isSwiping: boolean } {
  const [isSwiping, setSwiping] = useState(false);
  const [rows] = useState<SwipeRows>(() => ({ group: createSwipeRowGroup(), open: new Set(), setSwiping }));
  return { rows, isSwiping };
}

interface Props {
  rows: SwipeRows;
  item: Pick<InboxItem | InboxMessage, 'lastReadAt'>;
  index: number;
  /** The test id of the card. */
  testID: string;
  onToggleRead: () => void;
  /** If missing, the item can't be deleted. */
  onDelete?: () => void;
  theme?: Theme;
  children: ReactNode;
}

/** A card that reveals the buttons for its item when it is swiped. */
export function ItemRow({ rows, item, index, testID, onToggleRead, onDelete, theme, children }: Props) {
  const id = useId();
  const isTamil = useAppSelector(getLanguage) === QELLanguage.TAMIL;
  const buttonWidth = isTamil && theme === Theme.THEME_2 ? TAMIL_SENIOR_BUTTON_WIDTH : DEFAULT_BUTTON_WIDTH;
  // A row may be unmounted while it is open, or even while it is being swiped.
  useEffect(
    () => () => {
      rows.open.delete(id);
      rows.setSwiping(false);
    },
    [rows, id],
  );
  return (
    <SwipeRow
      testID={`inbox-swipe-row-${index}`}
      group={rows.group}
      openWidth={onDelete ? 2 * buttonWidth : buttonWidth}
      onOpen={() => rows.open.add(id)}
      onClose={() => rows.open.delete(id)}
      onSwipeStart={() => rows.setSwiping(true)}
      onSwipeEnd={() => rows.setSwiping(false)}
      hidden={
        <View {...testPropsWithTestIdByOS(`inbox-list-hidden-buttons-row-${index}`)} style={styles.buttons}>
          <MarkAsReadButton
            theme={theme}
            testID={`${testID}-mark-as-read-button`}
            width={buttonWidth}
            status={item.lastReadAt ? MarkAsReadButtonStatus.UNREAD : MarkAsReadButtonStatus.READ}
            onPress={onToggleRead}
          />
          {onDelete && (
            <DeleteButton
              theme={theme}
              testID={`inbox-message-${index}-delete-button`}
              showText
              width={buttonWidth}
              onPress={onDelete}
            />
          )}
        </View>
      }
    >
      {children}
    </SwipeRow>
  );
}

const styles = StyleSheet.create({ buttons: { flexDirection: 'row' } });
