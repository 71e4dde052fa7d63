import { Keyboard, StyleSheet, View } from 'react-native';
import { Button, Scrollview, Text } from '@/design-system';
import { getToken } from '@/platform/push-messaging';
import { ScreenComponent, type ScreenProps } from '@/shared/widgets/screen-component';
import { secretText } from '../../secret-text';
import { TextField } from './form-widgets/text-field';
import { sendTestPush } from './test-push';

interface State {
  /** Of the device that gets the message: this one, unless another is typed. */
  fcmToken: string;
  badgeCount: number;
  /** Nowhere but here, and only until the next message is sent. */
  serverKey: string;
  apiBadgeCount: number;
}

/** What isn't written by digits is no number. */
const readNumber = (text: string) => Number.parseFloat(text || '0');

/** Sends a push message with a number for the app's icon. */
export class AppNotificationBadges extends ScreenComponent<ScreenProps, State> {
  override state: State = { fcmToken: '', badgeCount: 0, serverKey: '', apiBadgeCount: 0 };

  override componentDidMount(): void {
    super.componentDidMount();
    getToken().then(
      // What has been typed in the meantime counts.
      (token) => this.setState(({ fcmToken }) => ({ fcmToken: fcmToken || token })),
      () => {},
    );
  }

  private readonly handleSendBadgeAPI = (): void => {
    const { serverKey, fcmToken, apiBadgeCount } = this.state;
    // The phone shows whether it has arrived.
    sendTestPush({ serverKey, token: fcmToken, badge: apiBadgeCount }).catch(() => {});
    this.setState({ serverKey: '' });
    // An iPhone's field keeps what was typed for as long as it has the focus.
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
