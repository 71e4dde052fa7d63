import { MakePursavoPaymentRequestApiDomain } from '@contracts/benefits/wallet-payments';
import axios, { type AxiosAdapter, type AxiosResponse } from 'axios';
import { beforeEach, expect, it, vi } from 'vitest';
import { AsyncActionErrorType } from '@/base/async-errors';
import { ZonedDateTime } from '@/base/dates/dates';
import { Token } from '@/shared/storage/token-storage';
import { answerRequests } from '@/testing/answer-requests';
import { pass } from '@/testing/settled';
import { BenefitsApiClient } from './benefits-client';

const token = new Token('abc');
const payment = new MakePursavoPaymentRequestApiDomain({
  campaign: 'lqi',
  paymentType: 'paynow',
  payload: { proxyType: 'N', amount: 10.25, key: 'k' },
});
const paymentResponse = { amount: 10.25, transactionDate: '2024-03-05T14:00+08:00' };

beforeEach(() => void vi.useRealTimers());

it('pays with the correlation id of the code, if there is one', async () => {
  const requests = answerRequests(() => ({ data: { paymentResponse } }));
  const paid = await BenefitsApiClient.makeZkPayment(token, payment, 'c-1');
  await BenefitsApiClient.makeZkPayment(token, payment, '');
  expect(paid.paymentResponse?.transactionDate).toBeInstanceOf(ZonedDateTime);
  expect(requests.map(({ headers, body }) => [headers['x-request-id'], body])).toEqual([
    ['c-1', { campaign: 'lqi', paymentType: 'paynow', payload: { proxyType: 'N', amount: 10.25, key: 'k' } }],
    [undefined, expect.anything()],
  ]);
});

it('waits 21 seconds for a payment', async () => {
  vi.useFakeTimers();
  let answer = () => {};
  answerRequests(() => new Promise((resolve) => (answer = () => resolve({ data: { paymentResponse } }))));
  const inTime = BenefitsApiClient.makeZkPayment(token, payment);
  await pass(20_000);
  answer();
  expect((await inTime).paymentResponse?.amount).toBe(10.25);
  const late = BenefitsApiClient.makeZkPayment(token, payment).catch((error) => error.type);
  await pass(21_500);
  expect(await late).toBe(AsyncActionErrorType.NETWORK_ERROR);
});

it('returns a validated code with its correlation id, and rejects an HTML page', async () => {
  const answers = [{ data: { paynow: { proxyValue: '7' }, more: 1 } }, {}, { body: '<html>' }];
  answerRequests(() => answers.shift() ?? {});
  const adapter = axios.defaults.adapter as AxiosAdapter;
  axios.defaults.adapter = async (config): Promise<AxiosResponse> => ({
    ...(await adapter(config)),
    headers: { 'x-request-id': 'c-2' },
  });
  const validate = () => BenefitsApiClient.validateZkQzqr(token, 'lqi', 'QR');
  expect(await validate()).toEqual({ data: { paynow: { proxyValue: '7' }, more: 1 }, correlationId: 'c-2' });
  await expect(validate()).rejects.toMatchObject({ type: AsyncActionErrorType.HTTP_ERROR, httpCode: 200 });
  await expect(validate()).rejects.toMatchObject({ type: AsyncActionErrorType.HTTP_ERROR, httpCode: 200 });
});
