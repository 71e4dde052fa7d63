import { enumOf } from '../core/enumerations';

function groupsOf<const M extends Readonly<Record<string, string>>>(members: M) {
  const { fn } = enumOf(members);
  return Object.freeze({ ...members, fn, groups: { ALL: fn.values() } });
}

/** Whether an application may still be incomplete. */
export const DraftValidationGroups = groupsOf({ DRAFT: 'DRAFT', COMPLETE: 'COMPLETE' });

/** Who sends particulars: somebody signed in with the national identity service, or a guest. */
export const UserValidationGroups = groupsOf({ AV: 'AV_USER', GUEST: 'GUEST_USER' });
