/*
 * Shows the versions of the app and its backend in an alert. The app's details are at hand, but
 * the backend's version needs a request, so the alert appears only when that has ended.
 */
import { QELDomain } from '@/base/environment';
import { alert } from '@/platform/alerts';
import { DeviceInfoUtil } from '@/platform/device';
import { callOperation } from '@/shared/requests/call-operation';

function readText(data: unknown): string {
  // Throwing here makes an answer of another type count as a failed request.
  if (typeof data !== 'string') throw new Error('the version is no text');
  return data;
}

/** The version of the backend. */
export const getVersion = (): Promise<string> =>
  callOperation({ method: 'GET', route: 'debug/version' }, { convertData: readText });

/**
 * Turns a failure into "-", so the app's own details are shown even without a backend.
 */
const getBackendVersion = (): Promise<string> => getVersion().catch(() => '-');

export async function showVersion(): Promise<void> {
  const { bundleId, buildNumber, deviceInfo } = DeviceInfoUtil;
  // Flattened below, so the five pairs become ten lines: each label with its value beneath it.
  const lines = [
    ['App Version', deviceInfo.appVersion],
    ['Build Version', buildNumber],
    ['Bundle Identifier', bundleId],
    ['Backend Base Url', QELDomain],
    ['Backend Version', await getBackendVersion()],
  ];
  alert('Version', lines.flat().join('\n'), [{ text: 'OK', style: 'cancel' }], { cancelable: false });
}
