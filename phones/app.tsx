// Starts the unchanged app, and offers journeys those of its functions that no page uses yet. When a feature brings a
// page for one, remove it here.
import '../index';
import { Text } from 'react-native';
import { authenticator } from '@/auth/authenticator';
import { withBiometricAuth } from '@/auth/with-biometric-auth';
import { rootNavigation } from '@/base/navigation-ref';
import * as calendar from '@/platform/calendar';
import * as images from '@/platform/images';
import * as messages from '@/platform/push-messaging';
import { share } from '@/platform/share';

const SecretPage = withBiometricAuth(() => <Text>For my eyes only</Text>);

const extras = {
  openSecretPage: () =>
    rootNavigation().navigate('basicModal', { modalContents: <SecretPage />, screenName: 'journey' }),
  async logIn() {
    await authenticator.fetchAndSaveAuthLevel();
    await authenticator.authenticate();
  },
  calendar,
  images,
  messages,
  share,
};

export type Extras = typeof extras;

Object.assign(globalThis, { extras });
