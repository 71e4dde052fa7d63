/** Pages that only work outside the app: downloads of certificates, and a service with a login of its own. */
const deviceBrowserAddresses: readonly { address: string; exact: boolean }[] = [
  { address: 'https://eservices-staging.immigration.example/ecert/request/download', exact: true },
  { address: 'https://eservices.immigration.example/ecert/request/download', exact: true },
  { address: 'https://go.gov.example/zwx-download-ebc', exact: true },
  { address: 'mylegacy.kindora.example', exact: false },
  { address: 'mylegacy.dev.kindora.example', exact: false },
];

const normalizeUrl = (url: string): string => url.replace(/\/$/, '');

export function shouldOpenInDeviceBrowser(url: string): boolean {
  if (!url) return false;
  const opened = normalizeUrl(url);
  return deviceBrowserAddresses.some(({ address, exact }) =>
    exact ? opened === normalizeUrl(address) : opened.includes(normalizeUrl(address)),
  );
}
