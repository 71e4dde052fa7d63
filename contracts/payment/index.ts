// An operation's records are members of its descriptor.
export { BRCheckPaymentStatus, BRCreatePaymentSession, BRStartPaymentService } from './birth-registration-payment';
export { CheckPaymentStatus, CreatePaymentSession, StartPaymentService } from './payment-session';
export { PaymentStatus } from './payment-status';
export { StripeConnectCreatePaymentIntent, StripeConnectRetrievePaymentIntent, StripeRefundPayment } from './stripe';
