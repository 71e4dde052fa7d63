import { GetZkTransactionHistory } from '@contracts/benefits/transaction-history';
import { expect, it } from 'vitest';
import {
  transformZKGranivoTransactionHistoryToGeneric as food,
  transformZkMVZTransactionHistoryToGeneric as learning,
  transformZKRvzbTransactionHistoryToGeneric as payout,
  transformZkQjTransactionHistoryToGeneric as service,
} from './transaction-rows';

const read = GetZkTransactionHistory.Transformers.transformGetPursavoTransactionHistoryResponseApiDtoToDomain;

/** Returns the texts of each row's card, one line per field. */
function rowsOf(transform: typeof food, ...transactions: object[]) {
  const common = { amount: 12, transactionDate: '2023-08-05T15:05:00+08:00', refNumber: 'R1' };
  const { data } = read({ data: { pastTransactions: transactions.map((it) => ({ ...common, ...it })) } });
  return transform(data).map((row) =>
    Object.values(row).flatMap((field) =>
      field && typeof field === 'object' && 'label' in field
        ? [`${field.label}: ${[field.value, ...(field.subValue ?? [])].join(' | ')}`]
        : [],
    ),
  );
}

const when = '05 AUG 2023, \n3:05 PM';
const end = (label: string) => [`${label}: ${when}`, 'Ref. number: R1'];
const nets = {
  type: 'NETS_COMPLETE',
  netsDetails: { merchantName: 'NA', merchantId: 'M001', customerReference: 'Till 2' },
};
const credit = { type: 'DISBURSE', customerId: 'Mine', creditedBy: 'City', amount: 1500 };
const toIdentityNumber = (details: object) => ({
  type: 'PAYNOW_COMPLETE',
  paynowDetails: { proxyType: 'N', proxyValue: 'S1', customerReference: 'Rent', ...details },
});
const paid = ['Amount paid: $ 12', ...end('Paid on')];

it.each<[string, typeof food, object, string[] | undefined]>([
  [
    'a credit with its source',
    service,
    credit,
    ['Credited to: Mine', 'Credited by: City', 'Credited amount: $ 1,500', ...end('Credited on')],
  ],
  [
    'a credit with its scheme',
    food,
    credit,
    ['Credited to: Mine', 'Scheme: City', 'Credited amount: $ 1,500', ...end('Credited on')],
  ],
  [
    'a credit without an account name',
    food,
    { ...credit, customerId: undefined },
    ['Scheme: City', 'Credited amount: $ 1,500', ...end('Credited on')],
  ],
  ['a payment with a comment', learning, nets, ['Paid to: Merchant ID: M001', 'Comments: Till 2', ...paid]],
  ['a payment in a wallet without comments', food, nets, ['Paid to: Merchant ID: M001', ...paid]],
  ['a payment without a payee', food, { type: 'NETS_COMPLETE' }, paid],
  [
    'a withdrawal at a bank machine',
    payout,
    { type: 'ATM_COMPLETE', customerId: 'Mine' },
    ['Paid to: Mine | via ATM', 'Debited amount: $ 12', ...end('Paid on')],
  ],
  ['nothing for a withdrawal in a wallet without withdrawals', service, { type: 'ATM_COMPLETE' }, undefined],
  ['an adjustment', payout, { type: 'CLAWBACK', amount: -12 }, ['Adjustment: $ 12', ...end('Transferred on')]],
  [
    'a refund',
    payout,
    { type: 'NETS_REFUND', customerId: 'Mine', netsDetails: nets.netsDetails },
    ['Credited to: Mine', 'Comments: Refund', 'Credited amount: $ 12', ...end('Credited on')],
  ],
  [
    'a transfer to another person',
    service,
    { type: 'TRANSFER', transferDetails: { receiverName: 'Iva' } },
    ['Transferred to: Iva', 'Transferred from: -', 'Credited amount: $ 12', ...end('Transferred on')],
  ],
  ['nothing for a transfer in a wallet without transfers', learning, { type: 'TRANSFER' }, undefined],
  ['expired credits', food, { type: 'EXPIRE', amount: -3 }, ['Expired credits: $ 3', ...end('Expired on')]],
  ['nothing for an expiry in a wallet whose money never expires', payout, { type: 'EXPIRE' }, undefined],
  ['nothing for a payment that has only begun', service, { type: 'PAYNOW_CREATE' }, undefined],
  ['nothing for an unknown type', service, { type: 'toString' }, undefined],
  ['a payment to an identity number', payout, toIdentityNumber({ merchantName: '' }), ['Paid to: KTWX: S1', ...paid]],
  [
    'a payment to the identity number of a named person',
    payout,
    toIdentityNumber({ merchantName: 'Iva' }),
    ['Paid to: Iva | KTWX: S1', ...paid],
  ],
  [
    'a payment to a known bank account',
    payout,
    toIdentityNumber({ bank: 'ABC' }),
    ['Paid to: KTWX: S1 | via PayNow-KTWX ending with - (ABC)', ...paid],
  ],
  [
    'a payment to an identity number in a national-service wallet',
    service,
    toIdentityNumber({}),
    ['Paid to: KTWX: S1 | via PayNow-KTWX', 'Comments: Rent', ...paid],
  ],
])('shows %s', (_, transform, transaction, row) => {
  expect(rowsOf(transform, transaction)).toEqual(row ? [row] : []);
});
