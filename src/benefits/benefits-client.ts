import type { Schemes } from '@contracts/benefits/benefit-enumerations';
import { type BenefitsApiDomain, GetBenefits } from '@contracts/benefits/benefits-overview';
import { GeneratePursavoCreditTransfer, GetPursavoCreditTransferByUid } from '@contracts/benefits/credit-transfers';
import { ValidateZkQzqr } from '@contracts/benefits/qr-validation';
import {
  GetStatementOfBenefits,
  type StatementOfBenefitsApiDomain,
} from '@contracts/benefits/statement/statement-of-benefits';
import { GetZkTransactionHistory } from '@contracts/benefits/transaction-history';
import { type MakePursavoPaymentRequestApiDomain, MakeZkPayment } from '@contracts/benefits/wallet-payments';
import { QELLanguage } from '@contracts/core/language';
import { AsyncAuth } from '@/auth/async-auth';
import { getLocalDateNow } from '@/base/dates/date-helpers';
import { Logger } from '@/base/logger';
import { _apiClientWithTimeout } from '@/shared/requests/api-client';
import { RetryCondition } from '@/shared/requests/async-action';
import { callOperation } from '@/shared/requests/call-operation';
import type { Token } from '@/shared/storage/token-storage';
import { numbered } from './overview-order';

/** The backend uses this id to trace a payment, from the validation of the QR code on. */
const CORRELATION_HEADER = 'x-request-id';

/** Payments take long, so they get a longer timeout. With a client of their own, no other request can cancel them. */
const paymentClient = _apiClientWithTimeout(21_000);

/**
 * Requests all benefits if `schemes` is empty. A newer request with the same `requestIdentifier` cancels the older one.
 */
const getBenefits = (
  token: Token,
  languageCode?: string,
  schemes: readonly Schemes[] = [],
  requestIdentifier?: string,
): Promise<BenefitsApiDomain> =>
  numbered(() =>
    callOperation(GetBenefits, {
      token,
      segments: [QELLanguage.fn.toEnumValue(languageCode) ?? QELLanguage.ENGLISH],
      query: { schemes: schemes.join(',') },
      requestIdentifier,
      convert: GetBenefits.Transformers.transformGetBenefitsResponseApiDtoToDomain,
    }),
  );

/** `correlationId` comes from `validateZkQzqr`, for the same QR code. */
const makeZkPayment = (token: Token, payment: MakePursavoPaymentRequestApiDomain, correlationId?: string) =>
  callOperation(MakeZkPayment, {
    token,
    body: MakeZkPayment.Transformers.transformMakePursavoPaymentRequestApiDomainToDto(payment),
    headers: correlationId ? { [CORRELATION_HEADER]: correlationId } : {},
    client: paymentClient,
    convert: MakeZkPayment.Transformers.transformMakePursavoPaymentResponseApiDtoToDomain,
  });

/** Validates a scanned QR code. The returned `correlationId` belongs to the payment that follows. */
async function validateZkQzqr(token: Token, campaign: string, payload: string) {
  const { Domain, Transformers } = ValidateZkQzqr;
  let correlationId = '';
  const data = await callOperation(ValidateZkQzqr, {
    token,
    body: new Domain.ValidateZkQzqrRequestApiDomain({ campaign, payload }),
    onHeaders: (headers) => {
      correlationId = headers[CORRELATION_HEADER] ?? '';
    },
    convert: Transformers.transformValidateZkQzqrResponseApiDtoToDomain,
  });
  return { data, correlationId };
}

const getZkTransactionHistory = (token: Token, campaign: string) =>
  callOperation(GetZkTransactionHistory, {
    token,
    query: { campaign },
    convert: GetZkTransactionHistory.Transformers.transformGetPursavoTransactionHistoryResponseApiDtoToDomain,
  });

/** Returns the user's open credit transfer for the campaign, or null. */
const getZkCreditTransferByUserId = (token: Token, query: { campaign: string }) =>
  callOperation(GetPursavoCreditTransferByUid, {
    token,
    query,
    convert: GetPursavoCreditTransferByUid.Transformers.transformGetPursavoCreditTransferByUidResponseApiDtoToDomain,
    orNull: true,
  });

const generateZkCreditTransfer = (token: Token, body: { campaign: string; amount: number }) =>
  callOperation(GeneratePursavoCreditTransfer, {
    token,
    body,
    convert: GeneratePursavoCreditTransfer.Transformers.transformGeneratePursavoCreditTransferResponseApiDtoToDomain,
  });

/** Returns the statement as received, without conversion. It is empty if the answer has no data. */
const getStatementOfBenefits = async (
  token: Token,
  year: string | number,
): Promise<Partial<StatementOfBenefitsApiDomain>> => {
  const convertData = (data: unknown) => data as Partial<StatementOfBenefitsApiDomain>;
  return (await callOperation(GetStatementOfBenefits, { token, args: [year], convertData, orNull: true })) ?? {};
};

/** Requests to the benefits service, one function per operation. Errors are passed on unchanged. */
export const BenefitsApiClient = {
  getBenefits,
  makeZkPayment,
  validateZkQzqr,
  getZkTransactionHistory,
  getZkCreditTransferByUserId,
  generateZkCreditTransfer,
  getStatementOfBenefits,
};

const retryIf = (retry: boolean) => (retry ? RetryCondition.ON_CONNECTIVITY_ERRORS : RetryCondition.NONE);

/** The requests that screens use. They run with the user's session, and offer a login if that has ended. */
export const BenefitsServices = {
  /**
   * A newer call for the same schemes cancels the older one, which then rejects with `REQUEST_CANCELLED`. That error
   * says nothing about the benefits, so don't show it to the user.
   */
  getBenefits(languageCode: string, showLoadingModal = true, schemes: readonly Schemes[] = [], retry = true) {
    Logger.info(`BenefitsService getBenefits languageCode: ${languageCode}`);
    const identifier = ['getBenefits', ...schemes].join('-');
    return AsyncAuth.create((token) => getBenefits(token, languageCode, schemes, identifier))
      .options({ showLoadingModal, retry: retryIf(retry) })
      .executeOrFail();
  },

  getZkTransactionHistory(campaign: string) {
    Logger.info('BenefitsService getZkTransactionHistory');
    return AsyncAuth.create((token) => getZkTransactionHistory(token, campaign))
      .options({ showLoadingModal: true })
      .useCommonErrorHandler()
      .executeOrFail();
  },

  /** Loads the statement of this year by default. */
  getStatementOfBenefits(year?: string | number | null, retry = true) {
    const wanted = year ?? getLocalDateNow().year();
    Logger.info(`Getting statement of benefits for year ${wanted}`);
    return AsyncAuth.create((token) => getStatementOfBenefits(token, wanted))
      .options({ showLoadingModal: false, retry: retryIf(retry) })
      .executeOrFail();
  },
};
