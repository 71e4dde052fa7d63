/*
 * Creates the sample wallets and moves credits in and out of them. A table of starting credits
 * becomes wallet objects with an invented history, and takeOut and putIn then change these objects
 * in place, updating portions, time and history together. Amounts are whole cents in the portions
 * and turn into dollars when a transaction is recorded. The balance is the sum of the portions and
 * isn't stored; the invented history doesn't add up to it.
 */
import { randomUUID } from 'node:crypto';
import { ZonedDateTime, ZoneId } from '@js-joda/core';
import type { BenefitsApiDomain } from '../../contracts/benefits/benefits-overview';
import {
  PursavoTransactionHistoryApiDomain,
  PursavoTransactionType as Type,
} from '../../contracts/benefits/transaction-history';
import { RvzbCampaigns } from '../../contracts/benefits/wallet-campaigns';
import { DateUtils } from '../../contracts/core';
import { type Payee, payeeOf, paymentCodes, takes } from './merchants';

/**
 * Uses the fixed zone from DateUtils, so that the day and the year don't depend on the machine's
 * own time zone.
 */
export const now = (): ZonedDateTime => ZonedDateTime.now(ZoneId.of(DateUtils.QZ_TZ));
export const inDays = (days: number): ZonedDateTime => now().plusDays(days);

/** Credits that expire together. Amounts are in cents, to avoid rounding errors. */
interface Portion {
  cents: number;
  expires: ZonedDateTime;
}

export interface Wallet {
  /** The wallet's field in the overview. */
  member: Exclude<keyof BenefitsApiDomain, 'languageCode'>;
  campaign: string;
  activated: boolean;
  /** The soonest to expire first. */
  portions: Portion[];
  lastUpdated: ZonedDateTime;
  /** The latest first. */
  history: PursavoTransactionHistoryApiDomain[];
}

/**
 * Rounding is needed because the product can miss the whole number: 0.29 * 100 gives
 * 28.999999999999996, which becomes 29.
 */
export const toCents = (dollars: number) => Math.round(dollars * 100);
export const balanceOf = ({ portions }: Wallet) => portions.reduce((sum, { cents }) => sum + cents, 0);

/**
 * Only the type is required, because `record` fills in the amount, the reference number, the date
 * and the campaign.
 */
type Transaction = Partial<PursavoTransactionHistoryApiDomain> & { type: Type };

/**
 * The transaction is spread last, so its fields override the defaults. The reference number is
 * "PV" and 14 upper-case hexadecimal digits of a random UUID.
 */
const record = (campaign: string, cents: number, transactionDate: ZonedDateTime, transaction: Transaction) =>
  new PursavoTransactionHistoryApiDomain({
    amount: cents / 100,
    refNumber: `PV${randomUUID().replaceAll('-', '').slice(0, 14).toUpperCase()}`,
    transactionDate,
    campaign,
    ...transaction,
  });

/** Takes credits out of a wallet. Those that expire first are spent first. */
export function takeOut(wallet: Wallet, cents: number, transaction: Transaction): PursavoTransactionHistoryApiDomain {
  // What is still to be taken. With portions of 3000 and 7000 cents and a payment of 4500, the
  // first drops to 0 and leaves 1500, and the second drops to 5500. The caller must make sure that
  // the balance is sufficient, as `pay` does, because the full amount is recorded in any case.
  let left = cents;
  for (const portion of wallet.portions) {
    const spent = Math.min(portion.cents, left);
    // Changes the portion in place. A portion at 0 stays in the list, and later payments take
    // nothing from it.
    portion.cents -= spent;
    left -= spent;
  }
  const booked = record(wallet.campaign, cents, now(), transaction);
  // Takes the time from the transaction, so that the wallet and its latest entry agree exactly.
  wallet.lastUpdated = booked.transactionDate;
  wallet.history.unshift(booked);
  return booked;
}

/** Adds credits from another person's wallet to the receiver's wallet for the same campaign. Creates that if needed. */
export function putIn(wallets: Wallet[], from: Wallet, cents: number, transaction: Transaction): void {
  let wallet = wallets.find(({ campaign }) => campaign === from.campaign);
  if (!wallet) {
    // Copies the member and campaign of the sender's wallet, but needs its own arrays: with shared
    // ones, a payment from one wallet would also empty the other. The new wallet is active even if
    // the sender's isn't.
    wallet = { ...from, activated: true, portions: [], history: [] };
    wallets.push(wallet);
  }
  // The credits get a fresh 60 days, whatever was left in the sender's wallet. That wallet isn't
  // changed here; taking the credits out of it is up to the caller.
  wallet.portions.push({ cents, expires: inDays(60) });
  wallet.lastUpdated = now();
  wallet.history.unshift(record(wallet.campaign, cents, now(), transaction));
}

/** The payee's fields in a transaction, with the reference that the payer's bank shows. */
export function detailsOf({ nets, paynow }: Payee): Pick<Transaction, 'netsDetails' | 'paynowDetails'> {
  // A payee without a name, such as "pier-kiosk", is shown as "NA", and a missing reference
  // becomes an empty text.
  const { merchantName = 'NA', reference: customerReference = '' } = nets ?? paynow ?? {};
  if (nets) {
    const { merchantId, terminalId } = nets;
    return { netsDetails: { merchantName, customerReference, merchantId, terminalId } };
  }
  const { proxyType = 'U', proxyValue = '' } = paynow ?? {};
  // The account is only known for transfers to the payer's own account.
  const account = proxyType === 'N' ? { accountNumber: '4417', bank: 'Bank of Estavia' } : {};
  return { paynowDetails: { merchantName, customerReference, proxyType, proxyValue, ...account } };
}

/**
 * Amounts in cents for the invented payments, used in turn: the eighth payment costs 480 again.
 */
const SPENT = [480, 1250, 685, 2390, 320, 7505, 1100];

/**
 * Invents a history with the latest entry first: the payments, followed by five entries of other
 * types. Only merchants that the campaign's wallet can pay appear in it.
 */
function pastTransactions(campaign: string, payments: number): PursavoTransactionHistoryApiDomain[] {
  const payees = paymentCodes.map(payeeOf).filter((payee): payee is Payee => Boolean(payee && takes(campaign, payee)));
  // A higher index is always further back, as each step adds 19 hours and the minutes vary by less
  // than one hour. Index 2 is 43 hours and 14 minutes ago.
  const at = (index: number) =>
    now()
      .minusHours(5 + index * 19)
      .minusMinutes((index * 37) % 60);
  const paid = Array.from({ length: payments }, (_, index) => {
    // The remainder repeats the merchants in turn. If there were none, it would be NaN, and the
    // empty payee would stand in.
    const payee = payees[index % payees.length] ?? {};
    const cents = SPENT[index % SPENT.length] ?? 100;
    const type = payee.nets ? Type.NETS_COMPLETE : Type.PAYNOW_COMPLETE;
    return record(campaign, cents, at(index), { type, ...detailsOf(payee) });
  });
  const customerId = 'Your Pursavo account';
  const others: [number, Transaction][] = [
    [5000, { type: campaign === RvzbCampaigns.LQI ? Type.ATM_COMPLETE : Type.NETS_CANCEL, customerId }],
    [1250, { type: Type.NETS_REFUND, customerId }],
    [-1200, { type: Type.CLAWBACK }],
    [300, { type: Type.EXPIRE }],
    [10_000, { type: Type.DISBURSE, customerId, creditedBy: 'Ministry of Families' }],
  ];
  // The other entries start after the last payment and lie nine steps apart. With 12 payments they
  // get the indexes 12, 21, 30, 39 and 48, so the joined list stays in order without sorting.
  return [...paid, ...others.map(([cents, it], index) => record(campaign, cents, at(payments + index * 9), it))];
}

interface Start {
  member: Wallet['member'];
  campaign: string;
  /** Amounts in dollars, each with the number of days until it expires. */
  credits: readonly (readonly [dollars: number, days: number])[];
  payments: number;
  suspended?: true;
}

/**
 * Starting wallets by person. createWallets keeps the order of the credits, so those that expire
 * first must be listed first.
 */
const wallets: Readonly<Record<string, readonly Start[]>> = {
  parent: [
    { member: 'labrovaIncomeSupplement', campaign: 'lqi', credits: [[185.4, 365]], payments: 12 },
    { member: 'granivo', campaign: 'yq_kx', credits: [[60, 40]], payments: 5 },
    {
      member: 'mvf',
      campaign: 'mvf',
      credits: [
        [30, 25],
        [70, 200],
      ],
      payments: 2,
    },
  ],
  senior: [
    // A long history, as if the wallet had been used every day for years.
    { member: 'labrovaIncomeSupplement', campaign: 'lqi', credits: [[420.75, 365]], payments: 1500 },
    { member: 'granivo', campaign: 'yq_kx', credits: [[30, 12]], payments: 8 },
  ],
  serviceman: [
    { member: 'qjCelebratoryGift', campaign: 'qorval_cg', credits: [[100, 200]], payments: 0 },
    {
      member: 'qjExcellenceAward',
      campaign: 'qorval_ea',
      credits: [
        [40, 20],
        [60, 150],
      ],
      payments: 9,
    },
    // The balance is so small that the person can transfer it to their own account.
    { member: 'qjHome', campaign: 'qorval_nh', credits: [[0.8, 90]], payments: 4 },
    { member: 'qj55Qorval', campaign: 'qorval_rp', credits: [[100, 300]], payments: 1 },
    { member: 'qj55Twrx', campaign: 'twrx_rp', credits: [[57.3, 60]], payments: 3 },
    { member: 'qj55Kjq', campaign: 'kjq_rp', credits: [[100, 60]], payments: 0, suspended: true },
    { member: 'qjTwrxBasicCampTraining', campaign: 'twrx_bct', credits: [[0, 30]], payments: 6 },
  ],
  foreigner: [
    {
      member: 'qhc',
      campaign: 'qhc',
      credits: [
        [20, 10],
        [25, 100],
      ],
      payments: 3,
    },
    { member: 'mvf', campaign: 'mvf', credits: [[100, 200]], payments: 0 },
  ],
};

/**
 * Each call builds new objects, so spending never changes the table or the wallets from another
 * call. A person without an entry gets an empty list.
 */
export const createWallets = (person: string): Wallet[] =>
  (wallets[person] ?? []).map(({ member, campaign, credits, payments, suspended }) => ({
    member,
    campaign,
    activated: !suspended,
    portions: credits.map(([dollars, days]) => ({ cents: toCents(dollars), expires: inDays(days) })),
    lastUpdated: now(),
    history: pastTransactions(campaign, payments),
  }));
