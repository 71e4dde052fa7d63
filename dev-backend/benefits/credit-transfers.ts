/*
 * Lets a person offer credits from a wallet through a link, look at the open offer or cancel it,
 * and lets somebody else accept it. Transfers are kept in memory by id and move from unclaimed to
 * claimed or cancelled, while expiry follows from the clock alone. Generating a link moves no
 * credits; accepting checks the balance again, then takes them from the sender's wallet and adds
 * them to the receiver's. One function decides whether a transfer can still be used, and looking
 * up an open offer, cancelling and accepting all rely on it.
 */
import { randomUUID } from 'node:crypto';
import { Hono } from 'hono';
import { BenefitTransferStatus } from '../../contracts/benefits/benefit-enumerations';
import {
  AcceptPursavoCreditTransfer,
  CancelPursavoCreditTransfer,
  CreditTransferDetailsWithName,
  GeneratePursavoCreditTransfer,
  GetPursavoCreditTransferByTid,
  GetPursavoCreditTransferByUid,
  PursavoErrorCode,
} from '../../contracts/benefits/credit-transfers';
import { PursavoTransactionType } from '../../contracts/benefits/transaction-history';
import { answer, forSignedIn, validBody, validQuery } from '../answers';
import type { Person } from '../data/people';
import type { BackendState } from '../state';
import type { Wallets } from './benefits';
import { refuseWith } from './payments';
import { balanceOf, now, putIn, takeOut, toCents } from './wallets';

/**
 * How long a link can be accepted.
 */
const MINUTES = 10;
const { UNCLAIMED, CLAIMED, CANCEL } = BenefitTransferStatus;

/**
 * Keeps the whole sender, because the details hold only a name, while finding the wallet and
 * comparing people need the key.
 */
interface Transfer {
  sender: Person;
  details: CreditTransferDetailsWithName;
}

/** Transfers credits by link. The first person who accepts in time receives them. */
export function creditTransfersRouter(state: BackendState, wallets: Wallets) {
  // Finished transfers stay in here, so that a late attempt learns whether the link was claimed,
  // cancelled or expired.
  const transfers = new Map<string, Transfer>();

  const walletOf = ({ key }: Person, campaign: string) => wallets(key).find((it) => it.campaign === campaign);
  // There is at most one open transfer per sender and campaign, because generating refuses while
  // one exists.
  const openOf = ({ key }: Person, campaign: string) =>
    [...transfers.values()].find(
      ({ sender, details }) => sender.key === key && details.campaign === campaign && !refusalOf(details),
    )?.details;
  // Returns the reason why a transfer can no longer be used, or undefined while it is open. The
  // status is checked before the time, so a claimed transfer is still reported as claimed after it
  // would have expired.
  const refusalOf = ({ status, expiredAt }: CreditTransferDetailsWithName) => {
    if (status === CLAIMED) return PursavoErrorCode.TRANSFER_CLAIMED;
    if (status === CANCEL) return PursavoErrorCode.TRANSFER_CANCELLED;
    return expiredAt.isBefore(now()) ? PursavoErrorCode.TRANSFER_EXPIRED : undefined;
  };
  const toLink = ({ amount, dynamicLink, expiredAt }: CreditTransferDetailsWithName) => ({
    amount,
    url: dynamicLink,
    expiredAt,
  });

  return new Hono()
    .post(
      GeneratePursavoCreditTransfer.route,
      forSignedIn(state, async (context, { person }) => {
        const { Domain, Transformers } = GeneratePursavoCreditTransfer;
        const read = Transformers.transformGeneratePursavoCreditTransferRequestApiDtoToDomain;
        const { campaign, amount } = await validBody(context, read);
        const wallet = walletOf(person, campaign);
        // Checked before the balance, so while a link is open even an amount that is too high gets
        // this answer.
        if (openOf(person, campaign)) return refuseWith(context, PursavoErrorCode.TRANSFER_PROCESSING);
        // Compares in cents: 25.5 becomes 2550, against 10000 for a balance of 100. A missing
        // wallet and amounts of zero or less get the same refusal.
        if (!wallet || amount <= 0 || toCents(amount) > balanceOf(wallet)) {
          return refuseWith(context, PursavoErrorCode.TRANSFER_INSUFFICIENT_BALANCE);
        }
        const id = randomUUID().slice(0, 8);
        const details = new CreditTransferDetailsWithName({
          id,
          amount,
          campaign,
          status: UNCLAIMED,
          expiredAt: now().plusMinutes(MINUTES),
          dynamicLink: `${new URL(context.req.url).origin}/benefit-pages/credit-transfer?id=${id}`,
          senderName: person.name,
        });
        // The credits stay in the sender's wallet and can still be spent until somebody accepts.
        transfers.set(id, { sender: person, details });
        const data = new Domain.GeneratePursavoCreditTransferResponseDataApiDomain(toLink(details));
        return answer(context, Transformers.transformGeneratePursavoCreditTransferResponseDataApiDomainToDto(data));
      }),
    )
    .get(
      GetPursavoCreditTransferByUid.route,
      forSignedIn(state, async (context, { person }) => {
        const { Domain, Transformers } = GetPursavoCreditTransferByUid;
        const read = Transformers.transformGetPursavoCreditTransferByUidRequestQueryApiDtoToDomain;
        const open = openOf(person, (await validQuery(context, read)).campaign);
        // Having no open transfer is a normal result, answered with null instead of an error.
        if (!open) return answer(context, null);
        const data = new Domain.GetPursavoCreditTransferByUidResponseDataApiDomain(toLink(open));
        return answer(context, Transformers.transformGetPursavoCreditTransferByUidResponseDataApiDomainToDto(data));
      }),
    )
    .get(`${GetPursavoCreditTransferByTid.route('')}:id`, (context) => {
      // Works without a signed-in person, and also returns transfers that are claimed, cancelled
      // or expired.
      const transfer = transfers.get(context.req.param('id') ?? '');
      if (!transfer) return refuseWith(context, PursavoErrorCode.TRANSFER_INVALID_ID);
      const { transformGetPursavoCreditTransferByTidResponseDataApiDomainToDto: toDto } =
        GetPursavoCreditTransferByTid.Transformers;
      return answer(context, toDto(transfer.details));
    })
    .post(
      CancelPursavoCreditTransfer.route,
      forSignedIn(state, async (context, { person }) => {
        const { id } = await context.req.json();
        const transfer = transfers.get(id);
        // An unknown id leaves the key undefined, which differs from the person's, so it is
        // refused just like a transfer that somebody else sent.
        if (transfer?.sender.key !== person.key) return refuseWith(context, PursavoErrorCode.TRANSFER_INVALID_ID);
        const refusal = refusalOf(transfer.details);
        if (refusal) return refuseWith(context, refusal);
        transfer.details.status = CANCEL;
        return answer(context, {});
      }),
    )
    .post(
      `${AcceptPursavoCreditTransfer.route('')}:id`,
      forSignedIn(state, (context, { person }) => {
        const transfer = transfers.get(context.req.param('id') ?? '');
        // Senders cannot accept their own transfer.
        if (!transfer || transfer.sender.key === person.key) {
          return refuseWith(context, PursavoErrorCode.TRANSFER_INVALID_ID);
        }
        const { sender, details } = transfer;
        const refusal = refusalOf(details);
        if (refusal) return refuseWith(context, refusal);
        const wallet = walletOf(sender, details.campaign);
        const cents = toCents(details.amount);
        // The sender may have spent credits since the link was made: after an offer of 80 out of
        // 100 and a payment of 30, only 70 are left. The refusal leaves the status unclaimed.
        if (!wallet || cents > balanceOf(wallet)) {
          return refuseWith(context, PursavoErrorCode.TRANSFER_INSUFFICIENT_BALANCE);
        }
        // Nothing in this handler waits, so no other request can come between the checks and this
        // line. Of two people who accept, the second finds the transfer claimed.
        details.status = CLAIMED;
        // Both wallets get the same entry, which therefore names the sender as well as the
        // receiver.
        const transaction = {
          type: PursavoTransactionType.TRANSFER,
          transferDetails: { senderName: sender.name, receiverName: person.name },
        };
        takeOut(wallet, cents, transaction);
        // Passes all the receiver's wallets and the sender's one, since no wallet of the receiver
        // has been looked up for this campaign.
        putIn(wallets(person.key), wallet, cents, transaction);
        return answer(context, {});
      }),
    );
}
