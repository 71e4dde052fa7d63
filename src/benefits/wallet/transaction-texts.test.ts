import { PursavoTransactionApiDomain } from '@contracts/benefits/wallet-payments';
import { createElement } from 'react';
import { expect, it } from 'vitest';
import { ZonedDateTime } from '@/base/dates/dates';
import {
  addLineBreak,
  getProviderDetailsForNets,
  getProviderDetailsForPayNow,
  transformPaymentResponseToGenericTransaction as paymentRow,
  transformTransferResponseToGenericTransaction as transferRow,
} from './transaction-texts';

it.each([
  ['12345678901234', '12345678901234'],
  ['123456789012345', '12345678\n9012345'],
  ['1234567890123456', '12345678\n90123456'],
])('splits the reference number %s into lines', (text, lines) => {
  expect(addLineBreak(text)).toBe(lines);
});

const proxy = { proxyType: 'N', proxyValue: 'S1234567D' } as const;

it.each([
  [getProviderDetailsForNets({ merchantName: 'NA', merchantId: 'M001' }), 'Merchant ID: M001', undefined],
  [getProviderDetailsForNets({ merchantName: 'Kopi Shop', merchantId: 'M001' }), 'Kopi Shop', ['Merchant ID: M001']],
  [getProviderDetailsForNets({ merchantName: 'Kopi Shop' }), 'Kopi Shop', undefined],
  [getProviderDetailsForPayNow({ proxyType: 'M', proxyValue: '+6881234567' }), 'Mobile: 81234567', undefined],
  [getProviderDetailsForPayNow(proxy), 'KTWX: S1234567D', ['via PayNow-KTWX']],
  [
    getProviderDetailsForPayNow({ ...proxy, merchantName: 'Ida', bank: 'ABC' }),
    'Ida',
    ['via PayNow-KTWX ending with - (ABC)'],
  ],
  [getProviderDetailsForPayNow(), '', undefined],
  [getProviderDetailsForPayNow(null), '', undefined],
  [getProviderDetailsForNets(null), '', undefined],
])('describes the payee as %o', (payee, value, subValue) => {
  expect(payee).toEqual({ value, subValue });
});

const result = (members: object) =>
  new PursavoTransactionApiDomain({
    amount: 1234.5,
    refNumber: 'R1',
    campaign: 'qorval_ea',
    transactionDate: ZonedDateTime.parse('2023-08-05T15:05+08:00'),
    ...members,
  });
const nets = { merchantName: 'Kopi Shop', merchantId: 'M001', customerReference: 'Table 4' };

it('describes a payment, with its comment only for a national-service wallet', () => {
  const row = paymentRow(result({ netsDetails: nets }), 'qjHome');
  expect(row).toMatchObject({
    provider: { label: 'Paid to', value: 'Kopi Shop', subValue: ['Merchant ID: M001'] },
    amount: { value: '$ 1,234.50' },
    redeemed: { value: '05 AUG 2023, \n3:05 PM' },
    refID: { value: 'R1' },
    reference: { value: 'Table 4', type: 'success' },
  });
  expect(paymentRow(result({ netsDetails: nets }), 'mvf').reference).toBeUndefined();
});

it('describes a payment even if the answer is incomplete', () => {
  const bare = paymentRow(result({ refNumber: undefined, transactionDate: undefined }));
  expect(bare).toMatchObject({ provider: undefined, refID: undefined, amount: { value: '$ 1,234.50' } });
  expect(JSON.stringify(bare)).not.toContain('undefined');
});

it("describes a transfer to the user's own account", () => {
  const pill = createElement('b');
  const account = { ...proxy, accountNumber: '123', bank: 'ABC' };
  expect(transferRow(result({ paynowDetails: account }), pill)).toMatchObject({
    provider: { value: 'QJ Excellence Award' },
    providerSecondary: { value: 'S1234567D', subValue: ['via PayNow-KTWX ending with 123 (ABC)'] },
  });
  const pending = transferRow(result({ paynowDetails: account, isPending: true }), pill).providerSecondary;
  expect(pending).toEqual({ label: 'Transferred to', value: 'S1234567D', childElement: pill });
  expect(() => transferRow(result({ paynowDetails: { ...account, proxyType: 'U' } }), pill)).toThrow('ktwx type');
});
