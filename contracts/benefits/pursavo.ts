/*
 * Gathers the wallet's campaigns, record classes and operations into one namespace, which the
 * benefits index exports as Pursavo. It defines no behaviour of its own: the groups hold
 * references to what the other modules export.
 */
import {
  AcceptPursavoCreditTransfer,
  CancelPursavoCreditTransfer,
  GeneratePursavoCreditTransfer,
  GetDynamicLink,
  GetPursavoCreditTransferByTid,
  GetPursavoCreditTransferByUid,
} from './credit-transfers';
import { GranivoCampaigns, MVZCampaigns, QjAgencyWithCampaign, RvzbCampaigns, XQWCampaigns } from './wallet-campaigns';
import { MakeZkPayment } from './wallet-payments';
import {
  PursavoGranivoApiDomain,
  PursavoMVZApiDomain,
  PursavoMVZExpiry,
  PursavoQjApiDomain,
  PursavoQjExpiry,
  PursavoRvzbApiDomain,
  PursavoXQWApiDomain,
  PursavoXQWExpiry,
} from './wallet-records';

// The government wallet. The app imports from the single files instead, because they also export the types.

export const Rvzb = { PursavoRvzbApiDomain, RvzbCampaigns };
/**
 * The groups are plain objects, so they offer the classes as values, for example for instanceof,
 * but not as type names.
 */
export const Qj = { PursavoQjExpiry, PursavoQjApiDomain, QjAgencyWithCampaign };
export const Granivo = { PursavoGranivoApiDomain, GranivoCampaigns };
export const MVZ = { PursavoMVZExpiry, PursavoMVZApiDomain, MVZCampaigns };
export const XQW = { PursavoXQWExpiry, PursavoXQWApiDomain, XQWCampaigns };
/**
 * The same object as MakeZkPayment.Domain, read while this module loads. An import from
 * wallet-payments back to here could therefore fail.
 */
export const Payment = MakeZkPayment.Domain;
/**
 * A group of operations, not the record class of the same name in credit-transfers.
 */
export const CreditTransfer = {
  GeneratePursavoCreditTransfer,
  CancelPursavoCreditTransfer,
  GetPursavoCreditTransferByTid,
  GetPursavoCreditTransferByUid,
  AcceptPursavoCreditTransfer,
  GetDynamicLink,
};

export { PursavoErrorCode, PursavoErrorCodeName } from './credit-transfers';
export { ValidateZkQzqr } from './qr-validation';
export { GetZkTransactionHistory, PursavoTransactionType } from './transaction-history';
export { TransferableCampaignValues } from './wallet-campaigns';
export { MakeZkPayment, ZkPaymentType } from './wallet-payments';
