import type { PermissionDetail, PermissionResult, PermissionType } from './permissions-types';

type Obtain = (type: PermissionType) => Promise<PermissionDetail>;

async function obtain(obtainOne: Obtain, types: PermissionType[]): Promise<PermissionResult> {
  const details: [PermissionType, PermissionDetail][] = [];
  // One after the other: the system shows only one prompt at a time.
  for (const type of types) details.push([type, await obtainOne(type)]);
  return {
    permissionGranted: details.every(([, detail]) => detail === 'granted' || detail === 'limited'),
    permissionDetails: Object.fromEntries(details),
  };
}

/**
 * Creates the app's permission functions from the platform's own way to read and to request a permission.
 * `isBlockedCertain` is false where a permission that reads as blocked may be granted after all.
 */
export function createPermissions(read: Obtain, request: Obtain, isBlockedCertain = true) {
  /** Shows a prompt only while the user can still grant the permission. The rough position is often granted already. */
  const ask =
    (isUserWaiting: boolean): Obtain =>
    async (type) => {
      const current = await read(type);
      const mayPrompt = current === 'denied' || (current === 'blocked' && !isBlockedCertain && isUserWaiting);
      return mayPrompt ? request(type) : current;
    };
  return {
    /** Reads the permission without a prompt. */
    obtainCurrentPermission: (type: PermissionType | PermissionType[]) => obtain(read, [type].flat()),
    /** Pass false for `isUserWaiting` if the user hasn't pressed anything that needs the permission. */
    obtainPermission: (type: PermissionType, isUserWaiting = true) => obtain(ask(isUserWaiting), [type]),
    obtainPermissions: (types: PermissionType[]) => obtain(ask(true), types),
  };
}
