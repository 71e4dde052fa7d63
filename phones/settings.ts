// What a build for these phones has as its settings: one server plays every host. It must run before anything reads them.
import { type Settings, settings } from '@/platform/settings';
import { configurationDocuments, helpPages } from '@/platform/settings-table';
import { ADDRESS, HOST } from './address';

const own: Partial<Settings> = {
  ...configurationDocuments(ADDRESS),
  QELDomain: ADDRESS,
  QELCookieDomain: 'localhost',
  AuventDomain: HOST,
  AuventDomainNew: HOST,
  RecordiaConsentDomain: HOST,
  QELS3DomainUrl: ADDRESS,
  flagServiceUrl: ADDRESS,
  collectorUrl: ADDRESS,
  mapServiceUrl: ADDRESS,
  ...helpPages(ADDRESS),
};
Object.assign(settings, own);
