import { IsIn, IsPlainText, ServiceRequestBodyApiDomain } from '../core';
import { type MainFlowSection, mainFlowSections } from './application-flow';

export class CommonRequestApiDomain<Self> extends ServiceRequestBodyApiDomain<Self> {}

/** What the save of every section begins with. */
export class SectionSave<Self> extends CommonRequestApiDomain<Self> {
  @IsPlainText({ isOptional: true }) applicationId?: string;
  /** The section that this save leaves as the last one saved. */
  @IsIn(mainFlowSections) lastSavedSection!: MainFlowSection;
}
