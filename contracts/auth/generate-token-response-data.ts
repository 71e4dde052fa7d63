import { ApiRecord } from '../core';

/** This class has its own module, because the records of the login service extend it. */
export class GenerateTokenResponseDataApiDomain extends ApiRecord<GenerateTokenResponseDataApiDomain> {}
