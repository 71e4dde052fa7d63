/*
 * Describes a maintenance period under two sets of rules, one for creating and one for updating.
 * Creation needs `contentId`, `isActive` and `start`, while an update can leave them out. The
 * transformers on `start` and `end` turn the received values into date-time objects, which the
 * rules and later code work with.
 */
import type { ZonedDateTime } from '@js-joda/core';
import {
  ApiRecord,
  DateTimeIs,
  IsBoolean,
  IsDateTime,
  IsString,
  IsTranslation,
  type RuleOptions,
  Transform,
  ZonedDateTimeClassTransformer,
} from '../../../core';
import type { QELTranslation } from '../../translation';
import { EServiceMaintenanceValidationGroup } from '../validation-groups';

const onCreate: RuleOptions = { groups: [EServiceMaintenanceValidationGroup.CREATE] };
const onUpdate: RuleOptions = { groups: [EServiceMaintenanceValidationGroup.UPDATE] };
const onBoth: RuleOptions = { groups: EServiceMaintenanceValidationGroup.groups.ALL };

/** A period in which an e-service is unavailable. An update contains only the fields that change. */
export class EServiceMaintenance extends ApiRecord<EServiceMaintenance> {
  @IsString({ maxLength: 255 }, onCreate)
  @IsString({ isOptional: true, maxLength: 255 }, onUpdate)
  contentId!: string;
  @IsBoolean({}, onCreate) @IsBoolean({ isOptional: true }, onUpdate) isActive!: boolean;
  @IsDateTime({}, onCreate)
  @IsDateTime({ isOptional: true }, onUpdate)
  @Transform(ZonedDateTimeClassTransformer)
  start!: ZonedDateTime;
  /**
   * The order of the two is checked on creation alone, because an update may contain `end` without
   * the `start` to compare it with. A missing end passes in both cases.
   */
  @DateTimeIs({ isOptional: true, comparator: DateTimeIs.Comparator.AFTER, compareProperty: 'start' }, onCreate)
  @IsDateTime({ isOptional: true }, onUpdate)
  @Transform(ZonedDateTimeClassTransformer)
  end?: ZonedDateTime;
  /** Shown in place of the service's own banner. */
  @IsTranslation({ isOptional: true, maxLength: 100 }, onBoth) bannerOverride?: QELTranslation;
  @IsBoolean({ isOptional: true }, onBoth) showBannerImmediately?: boolean;
}
