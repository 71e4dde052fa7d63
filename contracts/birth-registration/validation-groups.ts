import { enumOf } from '../core/enumerations';

function groupsOf<const M extends Readonly<Record<string, string>>>(members: M) {
  const { fn } = enumOf(members);
  return Object.freeze({ ...members, fn, groups: { ALL: fn.values() } });
}

/** Validation groups for incomplete and complete applications. */
export const DraftValidationGroups = groupsOf({ DRAFT: 'DRAFT', COMPLETE: 'COMPLETE' });

/** Validation groups for users of the national identity service (`AV`) and for guests. */
export const UserValidationGroups = groupsOf({ AV: 'AV_USER', GUEST: 'GUEST_USER' });
