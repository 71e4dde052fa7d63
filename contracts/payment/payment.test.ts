/*
 * Tests the payment records through the descriptors that the index exports. The table takes one
 * valid session, overrides some members, validates it in the group of the calling service and
 * compares the failures as "path: message" text. Two further tests cover the birth registration
 * request and the encoding of ids in a route.
 */
import { expect, it } from 'vitest';
import { validateRecord } from '../core';
import { BRCreatePaymentSession, CreatePaymentSession, StripeConnectRetrievePaymentIntent } from './index';

const { AdditionalData, CreatePaymentSessionRequestBodyApiDomain } = CreatePaymentSession.Domain;
const { BRCreatePaymentSessionRequestBodyApiDomain } = BRCreatePaymentSession.Domain;
/**
 * The group names are repeated here because `payment-session` keeps them private. They must match
 * exactly, or the rules of the group are silently left out.
 */
const BIRTH = 'qel-birth-registration-v2';
const FACILITIES = 'qel-book-facilities';
const OUT_OF_RANGE = 'lineItems: total amount should between $0.50 and $999,999.99';

/**
 * Valid for a facility booking only, as it has a booking reference and no `enlbs`. Its total of 1
 * × 0.5 is 50 cents, the lowest amount accepted.
 */
const session = {
  paymentRefId: 'p-1',
  lineItems: [{ quantity: 1, unitPrice: 0.5 }],
  customerEmail: 'maren@post.example',
  additionalData: new AdditionalData({ bookingReference: 'b-1' }),
  successRedirectUrl: 'https://kindora.example/paid',
  cancelRedirectUrl: 'https://kindora.example/cancelled',
};
/**
 * Makes one item of quantity 1 per price, so the prices add up directly: `costing(5, -4.6)` totals
 * about 0.40, which is 40 cents and too low.
 */
const costing = (...prices: unknown[]) => ({ lineItems: prices.map((unitPrice) => ({ quantity: 1, unitPrice })) });

it.each<[object, string | undefined, string[]]>([
  [{}, FACILITIES, []],
  [{}, BIRTH, ['additionalData.enlbs: should not be missing']],
  [{ additionalData: new AdditionalData({ enlbs: 'n-1' }) }, BIRTH, []],
  [
    { additionalData: new AdditionalData({ enlbs: 'n-1' }) },
    FACILITIES,
    ['additionalData.bookingReference: should not be missing'],
  ],
  [{ additionalData: undefined }, FACILITIES, ['additionalData: should not be missing']],
  [{ additionalData: undefined }, undefined, []],
  [
    { customerEmail: undefined },
    BIRTH,
    ['customerEmail: should not be missing', 'additionalData.enlbs: should not be missing'],
  ],
  [{ updateStatusWebhookUrl: 'paid' }, FACILITIES, ['updateStatusWebhookUrl: should be a valid url']],
  [{ lineItems: undefined }, FACILITIES, ['lineItems: should be defined', 'lineItems: should not be missing']],
  [{ lineItems: [] }, FACILITIES, ['lineItems: should be defined']],
  [costing(0.4951), FACILITIES, []],
  [costing(0.4949), FACILITIES, [OUT_OF_RANGE]],
  [costing(999_999, 0.994), FACILITIES, []],
  [costing(999_999, 0.996), FACILITIES, [OUT_OF_RANGE]],
  [costing(5, -4.6), FACILITIES, [OUT_OF_RANGE]],
  [costing(5, undefined), FACILITIES, [OUT_OF_RANGE]],
  [{ lineItems: [null] }, FACILITIES, [OUT_OF_RANGE]],
])('a session with %o from the service %s has the invalid fields %o', async (change, service, wrong) => {
  // The change is spread last, so an explicit `undefined` in it removes a member of the valid
  // session.
  const request = new CreatePaymentSessionRequestBodyApiDomain({ ...session, ...change });
  const failures = await validateRecord(request, { groups: service ? [service] : [] });
  expect(failures.map(({ path, message }) => `${path}: ${message}`)).toEqual(wrong);
});

it('requires the notifications outside the additional data only without a validation group', async () => {
  const request = new BRCreatePaymentSessionRequestBodyApiDomain(session);
  // `toMatchObject` also compares the length of an array, so `enlbs` has to be the only failure.
  expect(await validateRecord(request)).toMatchObject([{ path: 'enlbs' }]);
  expect(await validateRecord(request, { groups: [FACILITIES] })).toEqual([]);
});

it('encodes ids in paths', () => {
  expect(StripeConnectRetrievePaymentIntent.internalRoute('a/1', 'pi?2')).toBe(
    'api/stripe-connect/retrieve-payment-intent/accountId/a%2F1/intentId/pi%3F2/v1',
  );
});
