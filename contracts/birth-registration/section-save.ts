import { IsIn, IsPlainText, ServiceRequestBodyApiDomain } from '../core';
import { type MainFlowSection, mainFlowSections } from './application-flow';

export class CommonRequestApiDomain<Self> extends ServiceRequestBodyApiDomain<Self> {}

/** Common fields of all requests that save a section. */
export class SectionSave<Self> extends CommonRequestApiDomain<Self> {
  @IsPlainText({ isOptional: true }) applicationId?: string;
  /** Stored as the last section that was saved. */
  @IsIn(mainFlowSections) lastSavedSection!: MainFlowSection;
}
