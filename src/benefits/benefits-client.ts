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
import { isHttpError } from '@/base/async-errors';
import { getLocalDateNow } from '@/base/dates/date-helpers';
import { Logger } from '@/base/logger';
import { _apiClientWithTimeout } from '@/shared/requests/api-client';
import { RetryCondition } from '@/shared/requests/async-action';
import { callOperation } from '@/shared/requests/call-operation';
import type { Token } from '@/shared/storage/token-storage';
import { numbered } from './overview-order';

/** Answers "x-request-id", by which the backend follows a payment from its code on. */
const CORRELATION_HEADER = 'x-request-id';

/** Payments take their time, and no other request may cancel one. */
const paymentClient = _apiClientWithTimeout(21_000);

/** A newer request with the same `requestIdentifier` cancels the one under way. No schemes: all of them. */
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

/** `correlationId` is the one that came with the validation of the code. */
const makeZkPayment = (token: Token, payment: MakePursavoPaymentRequestApiDomain, correlationId?: string) =>
  callOperation(MakeZkPayment, {
    token,
    body: MakeZkPayment.Transformers.transformMakePursavoPaymentRequestApiDomainToDto(payment),
    headers: correlationId ? { [CORRELATION_HEADER]: correlationId } : {},
    client: paymentClient,
    convert: MakeZkPayment.Transformers.transformMakePursavoPaymentResponseApiDtoToDomain,
  });

/** With the identifier by which the backend follows the payment from here on. */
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

/** The user's open transfer of that campaign, or null. */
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

/** Without any member for a year that has none yet, as the new one on 1 January. */
async function getStatementOfBenefits(
  token: Token,
  year: string | number,
): Promise<Partial<StatementOfBenefitsApiDomain>> {
  const { transformGetStatementOfBenefitsResponseApiDtoToDomain: convert } = GetStatementOfBenefits.Transformer;
  try {
    return (await callOperation(GetStatementOfBenefits, { token, args: [year], convert, orNull: true })) ?? {};
  } catch (error) {
    if (isHttpError(error) && error.httpCode === 404) return {};
    throw error;
  }
}

/** The benefits service, a function an operation. Failures go to the caller as they are. */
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

/** What screens load for the signed-in user. */
export const BenefitsServices = {
  /**
   * A newer call for the same schemes cancels the one under way, which then fails with `REQUEST_CANCELLED`: that tells
   * nothing about the benefits.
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

  /** Of this year, unless another one is given. */
  getStatementOfBenefits(year?: string | number | null, retry = true) {
    const wanted = year ?? getLocalDateNow().year();
    Logger.info(`Getting statement of benefits for year ${wanted}`);
    return AsyncAuth.create((token) => getStatementOfBenefits(token, wanted))
      .options({ showLoadingModal: false, retry: retryIf(retry) })
      .executeOrFail();
  },
};
