/*
 * Requests the benefits for the given answers and converts the response to domain types. One
 * client, created when the module loads, serves each call, and the caller supplies the token.
 */
import { GetRqwBenefits } from '@contracts/rqw';
import type { GetRqwBenefitsRequestApiDomain, GetRqwBenefitsResponseDataApiDomain } from '@contracts/rqw/rqw-benefits';
import { _apiClientWithTimeout } from '@/shared/requests/api-client';
import { callOperation } from '@/shared/requests/call-operation';
import type { Token } from '@/shared/storage/token-storage';

/**
 * Kept outside the method, so that successive calculations share it.
 */
const client = _apiClientWithTimeout();

export const RqwApiClient = {
  /** A new calculation cancels one that is still in flight. */
  getResults: (body: GetRqwBenefitsRequestApiDomain, token: Token): Promise<GetRqwBenefitsResponseDataApiDomain> =>
    callOperation(GetRqwBenefits, {
      token,
      client,
      body,
      convert: GetRqwBenefits.Transformer.transformGetRqwBenefitsResponseDataApiDtoToDomain,
    }),
};
