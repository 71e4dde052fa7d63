import { ApiRecord, Exists, extending, IsString, IsTranslation, IsUrl, Type, ValidateNested } from '../../../core';
import { ContentType } from '../../content-enumerations';
import { EServiceStatus } from '../../content-records';
import type { QELTranslation } from '../../translation';
import { IsNavigationAction } from '../navigation-action-rule';
import { inBoth } from '../validation-groups';
import { Content } from './content';

export class EServiceGroup extends ApiRecord<EServiceGroup> {
  @IsTranslation({ maxLength: 60 }, inBoth) name!: QELTranslation;
  @IsTranslation({ maxLength: 200 }, inBoth) description!: QELTranslation;
  @IsUrl({ maxLength: 500 }, inBoth) iconImageUrl!: string;
  @IsUrl({ maxLength: 500 }, inBoth) backgroundImageUrl!: string;
}

export class EServiceSubGroup extends ApiRecord<EServiceSubGroup> {
  /** Can be an empty string. */
  @IsTranslation({ minLength: 0, maxLength: 60 }, inBoth) name!: QELTranslation;
  @ValidateNested(inBoth) @Type(() => EServiceGroup) eServiceGroup?: EServiceGroup;
}

/** A digital service in the services directory. */
export class EService extends extending(Content)<EService> {
  /**
   * The list has a single value, so an e-service with another type fails even as a draft.
   */
  @IsString({ isIn: [ContentType.ESERVICE] }, inBoth) override type!: typeof ContentType.ESERVICE;
  @IsString({ isIn: EServiceStatus.fn.values() }, inBoth) currentStatus!: EServiceStatus;
  /** JSON string of the `NavigationAction` that opens the service. */
  @Exists({}, inBoth) @IsNavigationAction(inBoth) navigationAction!: string;
  @ValidateNested(inBoth) @Type(() => EServiceSubGroup) eServiceSubGroup?: EServiceSubGroup;
  /**
   * Banner and subtitle can be missing or lack English, even once the service is complete.
   */
  @IsTranslation({ isOptional: true, hasEnglish: false, maxLength: 500 }, inBoth) banner?: QELTranslation;
  @IsTranslation({ isOptional: true, hasEnglish: false, maxLength: 200 }, inBoth) subtitle?: QELTranslation;
}
