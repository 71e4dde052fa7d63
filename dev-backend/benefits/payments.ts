/*
 * Serves three routes: checking a merchant's code, paying from a wallet, and listing a wallet's
 * transactions. Checking and paying share the same refusal rules, so a code gets the same verdict
 * in both steps while the flags stay the same. A payment looks up the wallet, determines the
 * payee, passes the checks and only then takes the credits out, which also writes the history. The
 * helpers return an error code instead of throwing, and the routes turn it into a response with
 * status 400.
 */
import { randomUUID } from 'node:crypto';
import { type Context, Hono } from 'hono';
import { TamvikPaymentProxyType } from '../../contracts/benefits/benefit-enumerations';
import { PursavoErrorCode } from '../../contracts/benefits/credit-transfers';
import { ValidateZkQzqr } from '../../contracts/benefits/qr-validation';
import { GetZkTransactionHistory, PursavoTransactionType } from '../../contracts/benefits/transaction-history';
import {
  MakeZkPayment,
  NetsPayload,
  type PaynowPayload,
  PursavoTransactionApiDomain,
} from '../../contracts/benefits/wallet-payments';
import type { ErrorCodeV2 } from '../../contracts/core';
import { answer, forSignedIn, refuse, validBody, validQuery } from '../answers';
import type { Person } from '../data/people';
import { personAttributes } from '../person-data/person-records';
import type { BackendState } from '../state';
import type { Wallets } from './benefits';
import { type Payee, payeeOf, paymentCodes, takes } from './merchants';
import { balanceOf, detailsOf, takeOut, toCents, type Wallet } from './wallets';

/** The key of a person whose identity number isn't linked to a PayNow account. */
const UNLINKED = 'parent';
/** A larger transfer to the person's own account stays pending for a while. */
const IMMEDIATE_CENTS = 20_000;

export const refuseWith = (context: Context, { code, message }: Readonly<ErrorCodeV2>) =>
  refuse(context, 400, code, message);

/**
 * The error code for a payment network under maintenance. The network's flag contains a range of time, in the same
 * format that the app reads for its notices.
 */
function maintenance({ configuration }: BackendState, { nets }: Payee) {
  // A payee with NETS details counts as NETS even if it had PayNow details too, which matches the
  // order in `takes` and `detailsOf`.
  const [flag, code] = nets
    ? (['OCBC_NETS_MAINTENANCE_DATETIME_RANGE', PursavoErrorCode.NETS_MAINTENANCE] as const)
    : (['PAYNOW_MAINTENANCE_DATETIME_RANGE', PursavoErrorCode.PAYNOW_MAINTENANCE] as const);
  // Expects two times separated by a comma. A time zone in brackets is cut off and the first two
  // slashes become hyphens, because Date.parse reads the ISO form reliably. An unset flag becomes
  // an empty text, which parses to NaN.
  const [start = Number.NaN, end = Number.NaN] = String(configuration.changedFlags[flag] ?? '')
    .split(',')
    .map((text) => Date.parse(text.replace(/\[.*/, '').replace(/^(\d+)\/(\d+)\//, '$1-$2-')));
  // Comparisons with NaN are false, so a missing or unreadable time means no maintenance. The
  // start belongs to the range, the end doesn't.
  return start <= Date.now() && Date.now() < end ? code : undefined;
}

/**
 * Undefined means that the payment may go ahead. Maintenance is checked last, so a payee that the
 * wallet can't pay is reported as unsupported even while its network is down.
 */
function refusalOf(state: BackendState, campaign: string, payee: Payee | undefined) {
  if (!payee) return PursavoErrorCode.INVALID_QR;
  return takes(campaign, payee) ? maintenance(state, payee) : PursavoErrorCode.UNSUPPORTED_PAYMENT_TYPE;
}

/** The payee of a payment. Undefined unless one of the merchants' codes names the same payee. */
function payeeNamed(payload: NetsPayload | PaynowPayload): Payee | undefined {
  // A NETS payment carries the text of the code itself. A PayNow payment carries only the proxy
  // value, so the merchants have to be searched for it.
  if (payload instanceof NetsPayload) return payeeOf(payload.qrString);
  return paymentCodes.map(payeeOf).find((payee) => payee?.paynow && payee.paynow.proxyValue === payload.proxyValue);
}

/**
 * Such a transfer has no merchant's code, so it must be told apart before anyone looks for a payee
 * among the merchants.
 */
const isOwnAccount = (payload: NetsPayload | PaynowPayload) =>
  'proxyType' in payload && payload.proxyType === TamvikPaymentProxyType.KTWX;

/**
 * Builds a payee from the person's own records, not from the request. The mobile number or other
 * value is masked from the second to the fifth character: "A12345678" becomes "A****5678".
 */
function ownAccount(person: Person): Payee {
  const { value: number } = personAttributes(person).jwdxqb;
  const proxyValue = `${number.slice(0, 1)}****${number.slice(5)}`;
  return { paynow: { merchantName: person.name, proxyType: TamvikPaymentProxyType.KTWX, proxyValue } };
}

/** Validates merchants' codes, makes payments, and lists the wallets' transactions. */
export function paymentsRouter(state: BackendState, wallets: Wallets) {
  /** Payments by person and request key. A repeated request gets the first one's response, and pays nothing. */
  const booked = new Map<string, PursavoTransactionApiDomain>();
  // Finds only activated wallets, so a suspended one can't pay, although its history can still be
  // listed.
  const walletOf = (person: Person, campaign: string) =>
    wallets(person.key).find((wallet) => wallet.campaign === campaign && wallet.activated);

  // Returns either the transaction or an error code. The wallet stays untouched until all checks
  // are over, so a refusal needs no undoing.
  function pay(person: Person, wallet: Wallet, payload: NetsPayload | PaynowPayload) {
    const cents = toCents(payload.amount);
    const payee = isOwnAccount(payload) ? ownAccount(person) : payeeNamed(payload);
    const refusal = refusalOf(state, wallet.campaign, payee);
    // A missing payee already leads to a refusal. The second condition tells the type checker that
    // the payee exists from here on.
    if (refusal || !payee) return refusal ?? PursavoErrorCode.INVALID_QR;
    if (isOwnAccount(payload) && person.key === UNLINKED) return PursavoErrorCode.PAYNOW_UNLINKED;
    // Compares whole cents, so the entire balance can be spent: with 80 cents left, 0.80 passes
    // and 0.81 is refused. An amount such as 0.004 rounds to 0 cents and is refused as well.
    if (cents <= 0 || cents > balanceOf(wallet)) return PursavoErrorCode.TRANSFER_INSUFFICIENT_BALANCE;
    const type = payee.nets ? PursavoTransactionType.NETS_COMPLETE : PursavoTransactionType.PAYNOW_COMPLETE;
    const { amount, refNumber, transactionDate, campaign, paynowDetails, netsDetails } = takeOut(wallet, cents, {
      type,
      ...detailsOf(payee),
    });
    // Exactly 200 dollars is still immediate, and 200.01 is pending. The credits have left the
    // wallet in both cases.
    const isPending = isOwnAccount(payload) && cents > IMMEDIATE_CENTS;
    const result = { amount, refNumber, transactionDate, campaign, paynowDetails, netsDetails, isPending };
    return new PursavoTransactionApiDomain(result);
  }

  return new Hono()
    .post(
      ValidateZkQzqr.route,
      forSignedIn(state, async (context) => {
        const { Transformers } = ValidateZkQzqr;
        const request = await validBody(context, Transformers.transformValidateZkQzqrRequestApiDtoToDomain);
        const payee = payeeOf(request.payload);
        const refusal = refusalOf(state, request.campaign, payee);
        if (refusal) return refuseWith(context, refusal);
        context.header('x-request-id', randomUUID());
        // The empty object only satisfies the type, since a missing payee was refused above.
        return answer(context, Transformers.transformValidateZkQzqrResponseDataApiDomainToDto(payee ?? {}));
      }),
    )
    .post(
      MakeZkPayment.route,
      forSignedIn(state, async (context, { person }) => {
        const { Domain, Transformers } = MakeZkPayment;
        const request = await validBody(context, Transformers.transformMakePursavoPaymentRequestApiDtoToDomain);
        // The person's key is part of the booking, so equal request keys from two people don't
        // collide.
        const booking = `${person.key} ${request.payload.key}`;
        const wallet = walletOf(person, request.campaign);
        // This comes before the lookup of earlier payments, so even a repeated request needs an
        // activated wallet.
        if (!wallet) return refuse(context, 403, 'SYS_INVALID_AUTHORIZATION', 'Not a wallet of this person');
        // An earlier payment is found by its key alone; the other fields of a repeated request
        // aren't compared.
        const paymentResponse = booked.get(booking) ?? pay(person, wallet, request.payload);
        if (!(paymentResponse instanceof PursavoTransactionApiDomain)) return refuseWith(context, paymentResponse);
        // Only successful payments are remembered, so a refused one can be tried again with the
        // same key. Nothing is awaited between the lookup and this line; otherwise two
        // simultaneous requests could both pay.
        booked.set(booking, paymentResponse);
        const data = new Domain.MakePursavoPaymentResponseDataApiDomain({ paymentResponse });
        return answer(context, Transformers.transformMakePursavoPaymentResponseDataApiDomainToDto(data));
      }),
    )
    .get(
      GetZkTransactionHistory.route,
      forSignedIn(state, async (context, { person }) => {
        const { Domain, Transformers } = GetZkTransactionHistory;
        const query = await validQuery(
          context,
          Transformers.transformGetPursavoTransactionHistoryRequestQueryApiDtoToDomain,
        );
        // A campaign for which the person has no wallet gives an empty list, not an error.
        const wallet = wallets(person.key).find(({ campaign }) => campaign === query.campaign);
        const data = new Domain.GetPursavoTransactionHistoryResponseDataApiDomain({
          pastTransactions: wallet?.history ?? [],
        });
        return answer(context, Transformers.transformGetPursavoTransactionHistoryResponseDataApiDomainToDto(data));
      }),
    );
}
