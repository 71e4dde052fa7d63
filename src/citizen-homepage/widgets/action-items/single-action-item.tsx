import type { InboxActionItem } from '@contracts/notification/inbox-items';
import MaterialIcons from '@expo/vector-icons/MaterialIcons';
import { StyleSheet, TouchableOpacity, View } from 'react-native';
import { withComponentTracker } from '@/analytics/with-component-tracker';
import { getFormattedString } from '@/base/dates/date-helpers';
import { useAppSelector } from '@/base/hooks';
import { getTheme } from '@/base/profile-state';
import { Text, ThemeSelector } from '@/design-system';
import { useTranslation } from '@/i18n/translate';
import { NotificationsKeys } from '@/i18n/translation-keys';

export type HandleItemPress = (actionItem: InboxActionItem, position: string) => void;

interface SingleActionItemProps {
  /** Only its first entry is shown, which is the newest. */
  actionItem: InboxActionItem;
  position: number;
  handleItemPress: HandleItemPress;
  testID: string;
}

const SEPARATOR = ' — ';

/** A single to-do. Its texts are written by the agencies, in English. */
export const SingleActionItem = withComponentTracker()(function SingleActionItem(props: SingleActionItemProps) {
  const { actionItem, position, handleItemPress, testID } = props;
  const theme = useAppSelector(getTheme);
  const deadline = useTranslation(NotificationsKeys.pillDeadline);
  const { ViewColors, TextColors, IconColors } = ThemeSelector.getThemeStyle(theme);
  const { Background, Border } = ViewColors.Page.Primary;
  const { title, targetName, message, dueDate } = actionItem.entries[0] ?? {};
  const dueOn = getFormattedString(dueDate, 'd MMM yyyy');
  return (
    <TouchableOpacity
      accessibilityRole="button"
      testID="action-item-touchable-component"
      onPress={() => handleItemPress(actionItem, String(position))}
      style={[styles.row, { backgroundColor: Background, borderColor: Border }]}
    >
      <View style={styles.texts}>
        <Text.Body theme={theme} weight="semi-bold" numberOfLines={1} testID={`${testID}-title`}>
          {title?.EN}
        </Text.Body>
        {targetName?.EN ? (
          <View testID={`${testID}-target-name-container`}>
            <Text.XSmall
              theme={theme}
              weight="semi-bold"
              numberOfLines={1}
              testID={`${testID}-target-name`}
              style={{ color: TextColors.Secondary }}
            >
              {targetName.EN}
            </Text.XSmall>
          </View>
        ) : null}
        <Text.XSmall theme={theme} numberOfLines={1} testID={`${testID}-message`} style={styles.message}>
          {message?.EN}
        </Text.XSmall>
        {dueOn ? (
          <Text.XSmall theme={theme} numberOfLines={1} testID={`${testID}-due-date`} style={styles.message}>
            {deadline + SEPARATOR + dueOn}
          </Text.XSmall>
        ) : null}
      </View>
      <View testID={`${testID}-icon-container`}>
        <MaterialIcons
          name="keyboard-arrow-right"
          size={24}
          color={IconColors.Primary}
          testID={`${testID}-material-icon`}
        />
      </View>
    </TouchableOpacity>
  );
});

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    paddingVertical: 12,
    paddingLeft: 16,
    paddingRight: 8,
    marginTop: 8,
    borderWidth: 1,
    borderRadius: 8,
  },
  texts: { flex: 1, marginRight: 8 },
  message: { marginTop: 2 },
});
