import { type EnumValue, enumOf, type RuleOptions } from '../../core';

const ContentGroup = enumOf({ COMPLETE: 'COMPLETE', DRAFT: 'DRAFT' });

/** Content is validated for one of these groups: a draft may be filled in partly. */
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

// The last argument of a rule: where it holds.
export const inDraft: RuleOptions = { groups: [ContentCmsValidationGroup.DRAFT] };
export const whenComplete: RuleOptions = { groups: [ContentCmsValidationGroup.COMPLETE] };
export const inBoth: RuleOptions = { groups: ContentCmsValidationGroup.groups.ALL };
