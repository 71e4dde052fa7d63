// The app as it is, and below it what journeys need while no page of the app offers it. What a feature shows goes from here.
import './settings';
import '../index';
import { type JSX, useState } from 'react';
import { Text } from 'react-native';
import { authenticator } from '@/auth/authenticator';
import { withBiometricAuth } from '@/auth/with-biometric-auth';
import { rootNavigation } from '@/base/navigation-ref';
import * as calendar from '@/platform/calendar';
import { CameraView } from '@/platform/camera-view';
import * as images from '@/platform/images';
import * as messages from '@/platform/push-messaging';
import { share } from '@/platform/share';

const SecretPage = withBiometricAuth(() => <Text>For my eyes only</Text>);

/** Shows the codes that the camera has in view. */
function CodePage() {
  const [codes, setCodes] = useState<string[]>([]);
  return (
    <>
      <CameraView
        onCodes={(found) => setCodes(found.map(({ data }) => data))}
        notAuthorizedView={<Text>No camera</Text>}
      />
      <Text>{codes.join()}</Text>
    </>
  );
}

const open = (page: JSX.Element) =>
  rootNavigation().navigate('basicModal', { modalContents: page, screenName: 'journey' });

const extras = {
  openSecretPage: () => open(<SecretPage />),
  openCodePage: () => open(<CodePage />),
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
