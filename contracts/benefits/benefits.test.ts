import { ZonedDateTime } from '@js-joda/core';
import { expect, it } from 'vitest';
import { validateRecord } from '../core';
import { GetBenefits } from './benefits-overview';
import { GeneratePursavoCreditTransfer } from './credit-transfers';
import { ValidateZkQzqr } from './qr-validation';
import {
  ChronicConditionSubsidyApiDomain,
  GroupedScheme,
  MentavoCreditApiDomain,
  VkrzApiDomain,
} from './scheme-records';
import { MakeZkPayment, NetsPayload, PaynowPayload } from './wallet-payments';
import { PursavoQjApiDomain, PursavoQjExpiry } from './wallet-records';
import { NetsDetails, PaynowDetails, PursavoBaseTransactionApiDomainV2 } from './wallet-transactions';

const time = '2024-03-05T14:00+08:00';

it('reads an overview with a record class for each benefit, and writes it back as it came', () => {
  const { Transformers } = GetBenefits;
  const wallet = { balance: 420.75000000000006, activated: true, agencyWithCampaign: 'qorval_nh', lastUpdated: time };
  const overview = {
    vkrz: { simpleChronicConditionSubsidy: { capPerYear: 320 }, lastUpdated: time },
    qjHome: { ...wallet, expiries: [{ expires: time, availableAmount: 0 }] },
    mentavoCredit: null,
    languageCode: 'EN',
  };
  const { data } = Transformers.transformGetBenefitsResponseApiDtoToDomain({ data: overview });
  expect(Object.keys(data)).toEqual(Object.keys(overview));
  expect(data.vkrz).toBeInstanceOf(VkrzApiDomain);
  expect(data.vkrz?.simpleChronicConditionSubsidy).toBeInstanceOf(ChronicConditionSubsidyApiDomain);
  expect(data.vkrz?.lastUpdated?.isEqual(ZonedDateTime.parse(time))).toBe(true);
  expect(data.qjHome).toBeInstanceOf(PursavoQjApiDomain);
  expect(data.qjHome?.balance).toBe(420.75);
  expect(data.qjHome?.expiries[0]).toBeInstanceOf(PursavoQjExpiry);
  const written = Transformers.transformGetBenefitsResponseDataApiDomainToDto(data);
  const again = Transformers.transformGetBenefitsResponseApiDtoToDomain({ data: written }).data;
  expect(again).toEqual(data);
});

it('knows what a payment carries by its rail', () => {
  const { transformMakePursavoPaymentRequestApiDtoToDomain: read } = MakeZkPayment.Transformers;
  const payload = { amount: 1, key: 'k' };
  expect(read({ paymentType: 'nets', payload }).payload).toBeInstanceOf(NetsPayload);
  for (const paymentType of ['paynow', 'cheque', undefined])
    expect(read({ paymentType, payload }).payload).toBeInstanceOf(PaynowPayload);
});

const paynow = (members: object) => new PaynowPayload({ amount: 1, key: 'k', ...members });
const validated = (members: object) =>
  new ValidateZkQzqr.Domain.ValidateZkQzqrRequestApiDomain({ payload: 'x', ...members });
const generated =
  GeneratePursavoCreditTransfer.Transformers.transformGeneratePursavoCreditTransferRequestApiDtoToDomain;

it.each<[string, object, string[]]>([
  ['an identity number needs nothing else', paynow({ proxyType: 'N' }), []],
  ['a mobile number needs itself', paynow({ proxyType: 'M' }), ['proxyValue should not be missing']],
  ['and not an empty one', paynow({ proxyType: 'M', proxyValue: '' }), ['proxyValue should not be empty']],
  ['a business needs a name', paynow({ proxyType: 'U', proxyValue: '1' }), ['merchantName should not be missing']],
  ['cents', paynow({ proxyType: 'N', amount: 10.5, reference: '' }), []],
  ['no parts of a cent', paynow({ proxyType: 'N', amount: 10.005 }), ['amount should be a number']],
  ['a home campaign', validated({ campaign: 'qorval_nh' }), []],
  ['no such campaign', validated({ campaign: 'qorval_home' }), ['campaign should be one of']],
  ['credits that may be shared', generated({ campaign: 'kjq_rp', amount: 25.5 }), []],
  ['credits that may not', generated({ campaign: 'qorval_ea', amount: 25 }), ['campaign should be one of']],
  ['credits without expiry', new GroupedScheme({ schemes: [] }), []],
  ['no time', new MentavoCreditApiDomain({ availableCredits: 1 }), ['lastUpdated should not be missing']],
  ['no terminal', new NetsDetails({ merchantId: '1', merchantName: 'A', customerReference: '' }), []],
  [
    'no payment details',
    new PursavoBaseTransactionApiDomainV2({ amount: 1, refNumber: 'R', transactionDate: ZonedDateTime.parse(time) }),
    [],
  ],
  [
    'an unknown kind of proxy',
    new PaynowDetails({
      ...paynow({ proxyType: 'X' }),
      proxyValue: '1',
      merchantName: '',
      customerReference: '',
      accountNumber: '',
      bank: '',
    }),
    ['proxyType should be one of'],
  ],
])('checks %s', async (_name, record, wrong) => {
  const failures = await validateRecord(record);
  expect(failures.map(({ path, message }) => `${path} ${message}`.split(':')[0])).toEqual(wrong);
});
