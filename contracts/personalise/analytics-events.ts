import { ApiRecord, IsArray, IsIn, IsString, MustBeNumber, Type, ValidateNested } from '../core';

/** One interaction of the user with a service. */
export class AnalyticsEventData extends ApiRecord<AnalyticsEventData> {
  @IsString() itemId?: string;
  @IsIn(['service_bundles', 'eservices']) contentType!: 'service_bundles' | 'eservices';
  /** In milliseconds since the epoch. */
  @MustBeNumber() timestamp!: number;
}

/** The user's recent interactions, which the recommendations take into account. */
export class AnalyticsEvents extends ApiRecord<AnalyticsEvents> {
  @IsArray() @ValidateNested() @Type(() => AnalyticsEventData) clicks!: readonly AnalyticsEventData[];
  @IsArray() @ValidateNested() @Type(() => AnalyticsEventData) impressions!: readonly AnalyticsEventData[];
}
