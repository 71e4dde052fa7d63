import { QjAgencyWithCampaign } from '../../benefits/wallet-campaigns';
import {
  PursavoGranivoApiDomain,
  PursavoMVZApiDomain,
  PursavoQjApiDomain,
  PursavoRvzbApiDomain,
  PursavoXQWApiDomain,
} from '../../benefits/wallet-records';
import { onDay } from './sample-dates';

const usable = { balance: 100, activated: true, error: false };
const expiries = () => [{ availableAmount: 0, expires: onDay('2020-01-01') }];

// A given record replaces the whole sample. Only `buildPursavoQj` merges the two.

export const buildPursavoRvzb = (given?: Partial<PursavoRvzbApiDomain> | null): PursavoRvzbApiDomain =>
  new PursavoRvzbApiDomain(given ?? { ...usable, lastUpdated: onDay('2020-01-01') });

export const buildPursavoQj = (given?: Partial<PursavoQjApiDomain> | null): PursavoQjApiDomain =>
  new PursavoQjApiDomain({
    ...usable,
    lastUpdated: onDay('2020-01-01'),
    expiries: expiries(),
    agencyWithCampaign: QjAgencyWithCampaign.QORVAL_CG,
    ...given,
  });

export const buildPursavoGranivo = (given?: Partial<PursavoGranivoApiDomain> | null): PursavoGranivoApiDomain =>
  new PursavoGranivoApiDomain(given ?? { ...usable, lastUpdated: onDay('2022-01-01'), expiry: onDay('2022-02-01') });

export const buildPursavoMVZ = (given?: Partial<PursavoMVZApiDomain> | null): PursavoMVZApiDomain =>
  new PursavoMVZApiDomain(given ?? { ...usable, lastUpdated: onDay('2022-01-01'), expiries: expiries() });

export const buildPursavoXQW = (given?: Partial<PursavoXQWApiDomain> | null): PursavoXQWApiDomain =>
  new PursavoXQWApiDomain(given ?? { ...usable, lastUpdated: onDay('2022-01-01'), expiries: expiries() });
