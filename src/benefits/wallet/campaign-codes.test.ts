/*
 * Checks three outcomes: a campaign fixed by the group, one taken from the wallet, and null
 * without a group.
 */
import { expect, it } from 'vitest';
import { getBenefitsApiCampaign } from './campaign-codes';

it.each([
  ['qjHome', 'kjq_home'],
  ['labrovaIncomeSupplement', 'lqi'],
  ['granivo', 'yq_kx'],
  ['mvf', 'mvf'],
  ['qhc', 'qhc'],
  ['tollvane', null],
])('sends requests for %s with the campaign %s', (benefitId, campaign) => {
  expect(getBenefitsApiCampaign(benefitId, { agencyWithCampaign: 'kjq_home' })).toBe(campaign);
});
