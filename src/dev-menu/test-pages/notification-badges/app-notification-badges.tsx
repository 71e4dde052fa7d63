import { Keyboard, StyleSheet, View } from 'react-native';
import { Button, Scrollview, Text } from '@/design-system';
import { getToken } from '@/platform/push-messaging';
import { ScreenComponent, type ScreenProps } from '@/shared/widgets/screen-component';
import { secretText } from '../../secret-text';
import { TextField } from './form-widgets/text-field';
import { sendTestPush } from './test-push';

interface State {
  /** The push token of the receiving device. This device's own, unless the tester types another. */
  fcmToken: string;
  badgeCount: number;
  /** Never stored, and cleared when a message is sent. */
  serverKey: string;
  apiBadgeCount: number;
}

/** NaN for a text that doesn't begin with a number. An empty text counts as 0. */
const readNumber = (text: string) => Number.parseFloat(text || '0');

/** Sends a push message that sets the number on the app's icon. */
export class AppNotificationBadges extends ScreenComponent<ScreenProps, State> {
  override state: State = { fcmToken: '', badgeCount: 0, serverKey: '', apiBadgeCount: 0 };

  override componentDidMount(): void {
    super.componentDidMount();
    getToken().then(
      // Keeps a token that the tester has typed meanwhile.
      (token) => this.setState(({ fcmToken }) => ({ fcmToken: fcmToken || token })),
      () => {},
    );
  }

  private readonly handleSendBadgeAPI = (): void => {
    const { serverKey, fcmToken, apiBadgeCount } = this.state;
    // No error message here: the phone shows whether the push message has arrived.
    sendTestPush({ serverKey, token: fcmToken, badge: apiBadgeCount }).catch(() => {});
    this.setState({ serverKey: '' });
    // On iOS, a field keeps its text while it has the focus. Without this, the key would stay there.
    Keyboard.dismiss();
  };

  override render() {
    const { fcmToken, badgeCount, serverKey, apiBadgeCount } = this.state;
    return (
      <Scrollview keyboardShouldPersistTaps="handled" contentContainerStyle={styles.page}>
        <View>
          <TextField
            label="Manually set badge count (iOS only)"
            keyboardType="numeric"
            defaultValue={String(badgeCount)}
            updateValue={(text) => this.setState({ badgeCount: readNumber(text) })}
          />
          <Text.XSmall>Check app icon in home screen after clicking Set</Text.XSmall>
        </View>
        <View>
          <Text.Body>Set badge count according notifications inbox</Text.Body>
          <Text.XSmall>Will match unread count</Text.XSmall>
        </View>
        <TextField
          label="Firebase server key"
          secureTextEntry
          autoComplete="off"
          defaultValue={serverKey}
          updateValue={(text) => this.setState({ serverKey: text })}
        />
        <View>
          <TextField
            label="Firebase device token"
            secureTextEntry
            autoComplete="off"
            defaultValue={fcmToken}
            updateValue={(text) => this.setState({ fcmToken: text })}
          />
          {fcmToken ? <Text.XSmall>{secretText(fcmToken)}</Text.XSmall> : null}
        </View>
        <View>
          <TextField
            label="Set badge count via push notification (iOS only)"
            keyboardType="numeric"
            defaultValue={String(apiBadgeCount)}
            updateValue={(text) => this.setState({ apiBadgeCount: readNumber(text) })}
          />
          <Text.XSmall>Check app icon in home screen after clicking Set</Text.XSmall>
          <Button
            size="small"
            title="Send push notification"
            testID="send-push-notification-btn"
            onPress={this.handleSendBadgeAPI}
            style={styles.send}
          />
        </View>
      </Scrollview>
    );
  }
}

const styles = StyleSheet.create({
  page: { gap: 32 },
  send: { alignSelf: 'flex-end', marginTop: 8 },
});
