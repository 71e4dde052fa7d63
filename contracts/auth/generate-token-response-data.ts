import { ApiRecord } from '../core';

/** In a module of its own because the login service's answers derive from it. */
export class GenerateTokenResponseDataApiDomain extends ApiRecord<GenerateTokenResponseDataApiDomain> {}
