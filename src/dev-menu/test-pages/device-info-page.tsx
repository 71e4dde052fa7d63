/*
 * Lists locale and device values as plain, selectable lines under two headings. `readLocale` and
 * `readDevice` turn the values into texts of the form "name: value", and `Section` lays them out.
 * Both run during each render, so the page keeps no state and shows the values of its last render.
 */
import { Keyboard, View } from 'react-native';
import { Scrollview, Text } from '@/design-system';
import { DeviceInfoUtil, deviceLocale } from '@/platform/device';
import { ScreenComponent } from '@/shared/widgets/screen-component';

function readLocale(): string[] {
  // The default applies when the list of locales is empty.
  const [language = 'not available'] = deviceLocale.locales;
  return [`getLocales: ${language}`, `getTimezone: ${deviceLocale.timeZone}`, `getCountry: ${deviceLocale.country}`];
}

function readDevice(): string[] {
  // The build number also becomes the last part of the readable version: version 2.1 with build 45
  // gives 2.1.45.
  const { brand, buildNumber, bundleId, deviceId, systemName, systemVersion, isTablet } = DeviceInfoUtil;
  const { appVersion, deviceModel } = DeviceInfoUtil.deviceInfo;
  return [
    `getBrand: ${brand}`,
    `getBuildNumber: ${buildNumber}`,
    `getBundleId: ${bundleId}`,
    `getDeviceId: ${deviceId}`,
    `getModel: ${deviceModel}`,
    `getReadableVersion: ${appVersion}.${buildNumber}`,
    `getSystemName: ${systemName}`,
    `getSystemVersion: ${systemVersion}`,
    `getVersion: ${appVersion}`,
    `isTablet: ${isTablet}`,
  ];
}

/**
 * Each line is its own key, so the lines of a section must differ. The name before the colon
 * ensures that.
 */
const Section = ({ title, lines }: { title: string; lines: readonly string[] }) => (
  <View style={{ gap: 8 }}>
    <Text.H3 accessibilityRole="header">{title}</Text.H3>
    {lines.map((line) => (
      <Text.Body key={line} selectable>
        {line}
      </Text.Body>
    ))}
  </View>
);

/** Shows what the device reports about itself. */
export class DeviceInfoPage extends ScreenComponent {
  override componentDidDisappear(): void {
    super.componentDidDisappear();
    Keyboard.dismiss();
  }

  override render() {
    return (
      <Scrollview contentContainerStyle={{ gap: 24 }}>
        <Section title="Locale settings" lines={readLocale()} />
        <Section title="Device info" lines={readDevice()} />
      </Scrollview>
    );
  }
}
