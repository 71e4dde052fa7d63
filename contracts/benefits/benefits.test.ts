/*
 * Checks how the benefits contracts read, write and validate data. The first three tests pass
 * plain objects through the converters and look at the classes and values that come out, and the
 * first of them also converts the result back. The last test runs a table of records through
 * validateRecord and compares the failures. Some of its records come straight from a constructor
 * and others from a converter, so both ways of building a record are validated.
 */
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
import { GetStatementOfBenefits } from './statement/statement-of-benefits';
import { MakeZkPayment, NetsPayload, PaynowPayload } from './wallet-payments';
import { PursavoQjApiDomain, PursavoQjExpiry } from './wallet-records';
import { NetsDetails, PaynowDetails, PursavoBaseTransactionApiDomainV2 } from './wallet-transactions';

/**
 * Shared by the inputs and the expectations. The text has an offset but no seconds, a form that
 * ZonedDateTime.parse accepts.
 */
const time = '2024-03-05T14:00+08:00';

it('reads an overview with a record class for each benefit, and writes it back unchanged', () => {
  const { Transformers } = GetBenefits;
  // The balance carries floating-point noise that reading has to remove: 420.75000000000006 is
  // expected back as 420.75.
  const wallet = { balance: 420.75000000000006, activated: true, agencyWithCampaign: 'qorval_nh', lastUpdated: time };
  const overview = {
    vkrz: { simpleChronicConditionSubsidy: { capPerYear: 320 }, lastUpdated: time },
    qjHome: { ...wallet, expiries: [{ expires: time, availableAmount: 0 }] },
    mentavoCredit: null,
    languageCode: 'EN',
  };
  const { data } = Transformers.transformGetBenefitsResponseApiDtoToDomain({ data: overview });
  // Compares the names in order, so a converter that drops the null mentavoCredit or reorders the
  // members fails here.
  expect(Object.keys(data)).toEqual(Object.keys(overview));
  expect(data.vkrz).toBeInstanceOf(VkrzApiDomain);
  expect(data.vkrz?.simpleChronicConditionSubsidy).toBeInstanceOf(ChronicConditionSubsidyApiDomain);
  // isEqual compares moments in time, so the check doesn't depend on how the zone is represented.
  expect(data.vkrz?.lastUpdated?.isEqual(ZonedDateTime.parse(time))).toBe(true);
  expect(data.qjHome).toBeInstanceOf(PursavoQjApiDomain);
  expect(data.qjHome?.balance).toBe(420.75);
  expect(data.qjHome?.expiries?.[0]).toBeInstanceOf(PursavoQjExpiry);
  // The round trip compares two domain records, not the written object with the input, because the
  // first reading has already changed the balance.
  const written = Transformers.transformGetBenefitsResponseDataApiDomainToDto(data);
  const again = Transformers.transformGetBenefitsResponseApiDtoToDomain({ data: written }).data;
  expect(again).toEqual(data);
});

// Text in place of a list must not make reading fail. The wallet's expiries end up undefined or
// absent, which toEqual treats alike, while groupedSchemes becomes an empty list.
it('reads amounts whose parts are no list', () => {
  const { transformGetBenefitsResponseApiDtoToDomain: read } = GetBenefits.Transformers;
  const mentavoCredit = { availableCredits: 9, groupedSchemes: 'none' };
  const { data } = read({ data: { qjHome: { balance: 5, expiries: 'none' }, mentavoCredit, mvf: { balance: 7 } } });
  expect(data).toEqual({
    qjHome: { balance: 5 },
    mentavoCredit: { availableCredits: 9, groupedSchemes: [] },
    mvf: { balance: 7 },
  });
});

it('chooses the class of a payment by its network', () => {
  const { transformMakePursavoPaymentRequestApiDtoToDomain: read } = MakeZkPayment.Transformers;
  const payload = { amount: 1, key: 'k' };
  expect(read({ paymentType: 'nets', payload }).payload).toBeInstanceOf(NetsPayload);
  // The PayNow class is the fallback: an unknown network and a missing one both end up there,
  // without an error.
  for (const paymentType of ['paynow', 'cheque', undefined])
    expect(read({ paymentType, payload }).payload).toBeInstanceOf(PaynowPayload);
});

/**
 * The given members are spread last, so a row of the table can replace the default amount or key,
 * as the rows with 10.5 and 10.005 do.
 */
const paynow = (members: object) => new PaynowPayload({ amount: 1, key: 'k', ...members });
const validated = (members: object) =>
  new ValidateZkQzqr.Domain.ValidateZkQzqrRequestApiDomain({ payload: 'x', ...members });
/**
 * Takes a plain object, so the rows that use it validate a record after conversion.
 */
const generated =
  GeneratePursavoCreditTransfer.Transformers.transformGeneratePursavoCreditTransferRequestApiDtoToDomain;
const statement = GetStatementOfBenefits.Transformer.transformGetStatementOfBenefitsResponseApiDtoToDomain;

// Each row holds the text for %s, the record and the expected failures in order. An empty list
// means that the record must pass.
it.each<[string, object, string[]]>([
  ['a PayNow payment to an identity number', paynow({ proxyType: 'N' }), []],
  [
    'a PayNow payment to a mobile number without the number',
    paynow({ proxyType: 'M' }),
    ['proxyValue should not be missing'],
  ],
  [
    'a PayNow payment to an empty mobile number',
    paynow({ proxyType: 'M', proxyValue: '' }),
    ['proxyValue should not be empty'],
  ],
  [
    'a PayNow payment to a business without a name',
    paynow({ proxyType: 'U', proxyValue: '1' }),
    ['merchantName should not be missing'],
  ],
  ['an amount in cents', paynow({ proxyType: 'N', amount: 10.5, reference: '' }), []],
  ['an amount with parts of a cent', paynow({ proxyType: 'N', amount: 10.005 }), ['amount should be a number']],
  ['a QR code for a known campaign', validated({ campaign: 'qorval_nh' }), []],
  ['a QR code for an unknown campaign', validated({ campaign: 'qorval_home' }), ['campaign should be one of']],
  ['a transfer of credits that can be shared', generated({ campaign: 'kjq_rp', amount: 25.5 }), []],
  [
    'a transfer of credits that cannot be shared',
    generated({ campaign: 'qorval_ea', amount: 25 }),
    ['campaign should be one of'],
  ],
  [
    'a statement without categories',
    statement({ data: { benefitsYear: '2024', benefitsTotalAmount: 1 } }),
    ['data.categories should not be missing'],
  ],
  ['a scheme group without an expiry', new GroupedScheme({ schemes: [] }), []],
  [
    'skills credits without an update time',
    new MentavoCreditApiDomain({ availableCredits: 1 }),
    ['lastUpdated should not be missing'],
  ],
  [
    'a NETS payment without a terminal',
    new NetsDetails({ merchantId: '1', merchantName: 'A', customerReference: '' }),
    [],
  ],
  [
    'a transaction without payment details',
    new PursavoBaseTransactionApiDomainV2({ amount: 1, refNumber: 'R', transactionDate: ZonedDateTime.parse(time) }),
    [],
  ],
  [
    'a PayNow payment with an unknown proxy type',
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
])('validates %s', async (_name, record, wrong) => {
  const failures = await validateRecord(record);
  // Keeps only the text before the first colon, so "campaign should be one of: a, b" would count
  // as "campaign should be one of". The whole list is compared, so an additional failure breaks a
  // row too.
  expect(failures.map(({ path, message }) => `${path} ${message}`.split(':')[0])).toEqual(wrong);
});
