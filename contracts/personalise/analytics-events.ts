import { ApiRecord, IsArray, IsIn, IsString, MustBeNumber, Type, ValidateNested } from '../core';

/** A user's interaction with a service. */
export class AnalyticsEventData extends ApiRecord<AnalyticsEventData> {
  @IsString() itemId?: string;
  @IsIn(['service_bundles', 'eservices']) contentType!: 'service_bundles' | 'eservices';
  /** Milliseconds since the epoch. */
  @MustBeNumber() timestamp!: number;
}

/** The user's recent interactions, which influence the recommendations. */
export class AnalyticsEvents extends ApiRecord<AnalyticsEvents> {
  @IsArray() @ValidateNested() @Type(() => AnalyticsEventData) clicks!: readonly AnalyticsEventData[];
  @IsArray() @ValidateNested() @Type(() => AnalyticsEventData) impressions!: readonly AnalyticsEventData[];
}
