import type { InboxActionItem, InboxMessage } from '@contracts/notification/inbox-items';
import MaterialIcons from '@expo/vector-icons/MaterialIcons';
import { StyleSheet, View } from 'react-native';
import { testPropsWithTestIdByOS } from '@/base/test-props';
import { Text, type Theme, ThemeSelector } from '@/design-system';
import { CardFrame, CardHead } from '../card-frame';
import { DeadlinePill } from '../deadline-pill';
import { getCardInfo } from './inbox-card-info';
import { formatStatusAndRenderStatusPill } from './status-pill';

interface Props {
  theme: Theme;
  data: InboxActionItem | InboxMessage;
  onPress: () => void;
  testID: string;
}

export function InboxCard({ theme, data, onPress, testID }: Props) {
  const { title, timestamp, targetName, dueDate, message, unread, status } = getCardInfo(data);
  const { Icon } = ThemeSelector.getThemeStyle(theme).ComponentColors.Selector.Primary;
  return (
    <CardFrame theme={theme} unread={unread} testID={testID} onPress={onPress}>
      <CardHead theme={theme} title={title} timestamp={timestamp} targetName={targetName} testID={testID} />
      {dueDate ? (
        <View style={styles.pill}>
          <DeadlinePill dueDate={dueDate} theme={theme} testID={testID} />
        </View>
      ) : null}
      <View style={styles.line}>
        <Text.Body {...testPropsWithTestIdByOS(`${testID}-message`)} theme={theme} style={styles.message}>
          {message}
        </Text.Body>
        <MaterialIcons
          {...testPropsWithTestIdByOS(`${testID}-right-arrow`)}
          name="keyboard-arrow-right"
          size={30}
          color={Icon}
        />
      </View>
      {'entries' in data && <View style={styles.pill}>{formatStatusAndRenderStatusPill(status, theme, testID)}</View>}
    </CardFrame>
  );
}

const styles = StyleSheet.create({
  line: { flexDirection: 'row', justifyContent: 'space-between', alignItems: 'center', marginTop: 8 },
  message: { width: '80%' },
  pill: { flexDirection: 'row', marginTop: 8 },
});
