/*
 * Wraps service bundles in a list for creation. Nested validation is limited to complete content,
 * so this request doesn't apply the bundles' draft rules.
 */
import { ApiRecord, Type, ValidateNested } from '../../../core';
import { ServiceBundle } from '../model/service-bundle';
import { whenComplete } from '../validation-groups';

export class CreateServiceBundleApiRequest extends ApiRecord<CreateServiceBundleApiRequest> {
  @ValidateNested(whenComplete) @Type(() => ServiceBundle) serviceBundles!: ServiceBundle[];
}

export class CreateServiceBundleApiResponse extends ApiRecord<CreateServiceBundleApiResponse> {}
