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
    'credited by',
    service,
    credit,
    ['Credited to: Mine', 'Credited by: City', 'Credited amount: $ 1,500', ...end('Credited on')],
  ],
  [
    'of a scheme',
    food,
    credit,
    ['Credited to: Mine', 'Scheme: City', 'Credited amount: $ 1,500', ...end('Credited on')],
  ],
  [
    'to an account without a name',
    food,
    { ...credit, customerId: undefined },
    ['Scheme: City', 'Credited amount: $ 1,500', ...end('Credited on')],
  ],
  ['with comments', learning, nets, ['Paid to: Merchant ID: M001', 'Comments: Till 2', ...paid]],
  ['without them', food, nets, ['Paid to: Merchant ID: M001', ...paid]],
  ['without a payee', food, { type: 'NETS_COMPLETE' }, paid],
  [
    'a machine',
    payout,
    { type: 'ATM_COMPLETE', customerId: 'Mine' },
    ['Paid to: Mine | via ATM', 'Debited amount: $ 12', ...end('Paid on')],
  ],
  ['no machine', service, { type: 'ATM_COMPLETE' }, undefined],
  ['taken back', payout, { type: 'CLAWBACK', amount: -12 }, ['Adjustment: $ 12', ...end('Transferred on')]],
  [
    'given back',
    payout,
    { type: 'NETS_REFUND', customerId: 'Mine', netsDetails: nets.netsDetails },
    ['Credited to: Mine', 'Comments: Refund', 'Credited amount: $ 12', ...end('Credited on')],
  ],
  [
    'handed over',
    service,
    { type: 'TRANSFER', transferDetails: { receiverName: 'Iva' } },
    ['Transferred to: Iva', 'Transferred from: -', 'Credited amount: $ 12', ...end('Transferred on')],
  ],
  ['not to be handed over', learning, { type: 'TRANSFER' }, undefined],
  ['expired', food, { type: 'EXPIRE', amount: -3 }, ['Expired credits: $ 3', ...end('Expired on')]],
  ['not to expire', payout, { type: 'EXPIRE' }, undefined],
  ['only begun', service, { type: 'PAYNOW_CREATE' }, undefined],
  ['unknown', service, { type: 'toString' }, undefined],
  ['to an unknown account', payout, toIdentityNumber({ merchantName: '' }), ['Paid to: KTWX: S1', ...paid]],
  ['to somebody with one', payout, toIdentityNumber({ merchantName: 'Iva' }), ['Paid to: Iva | KTWX: S1', ...paid]],
  [
    'to a known account',
    payout,
    toIdentityNumber({ bank: 'ABC' }),
    ['Paid to: KTWX: S1 | via PayNow-KTWX ending with - (ABC)', ...paid],
  ],
  [
    'of national service',
    service,
    toIdentityNumber({}),
    ['Paid to: KTWX: S1 | via PayNow-KTWX', 'Comments: Rent', ...paid],
  ],
])('shows a transaction: %s', (_, transform, transaction, row) => {
  expect(rowsOf(transform, transaction)).toEqual(row ? [row] : []);
});
