import { type EnumValue, enumOf, type RuleOptions } from '../../core';

const ContentGroup = enumOf({ COMPLETE: 'COMPLETE', DRAFT: 'DRAFT' });

/** Groups for the validation of content. A draft can be incomplete. */
export const ContentCmsValidationGroup = Object.freeze({
  ...ContentGroup,
  groups: { ALL: ContentGroup.fn.values() },
  fn: ContentGroup.fn,
});
export type ContentCmsValidationGroup = EnumValue<typeof ContentGroup>;

const MaintenanceGroup = enumOf({ CREATE: 'CREATE', UPDATE: 'UPDATE' });

export const EServiceMaintenanceValidationGroup = Object.freeze({
  ...MaintenanceGroup,
  groups: { ALL: MaintenanceGroup.fn.values() },
  fn: MaintenanceGroup.fn,
});
export type EServiceMaintenanceValidationGroup = EnumValue<typeof MaintenanceGroup>;

// Pass one of these as the last argument of a rule, to select the groups in which the rule applies.
export const inDraft: RuleOptions = { groups: [ContentCmsValidationGroup.DRAFT] };
export const whenComplete: RuleOptions = { groups: [ContentCmsValidationGroup.COMPLETE] };
export const inBoth: RuleOptions = { groups: ContentCmsValidationGroup.groups.ALL };
