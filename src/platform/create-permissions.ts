import type { PermissionDetail, PermissionResult, PermissionType } from './permissions-types';

type Obtain = (type: PermissionType) => Promise<PermissionDetail>;

async function obtain(obtainOne: Obtain, types: PermissionType[]): Promise<PermissionResult> {
  const details: [PermissionType, PermissionDetail][] = [];
  // One after the other: the system shows one question at a time.
  for (const type of types) details.push([type, await obtainOne(type)]);
  return {
    permissionGranted: details.every(([, detail]) => detail === 'granted' || detail === 'limited'),
    permissionDetails: Object.fromEntries(details),
  };
}

/** What the app calls, made of a device's way to read a permission and its way to put the question. */
export function createPermissions(read: Obtain, request: Obtain) {
  /** Asks only where an answer can still change something: the rough position is often there already. */
  const ask: Obtain = async (type) => {
    const current = await read(type);
    return current === 'denied' ? request(type) : current;
  };
  return {
    /** Reads without asking the user. */
    obtainCurrentPermission: (type: PermissionType | PermissionType[]) => obtain(read, [type].flat()),
    obtainPermission: (type: PermissionType) => obtain(ask, [type]),
    obtainPermissions: (types: PermissionType[]) => obtain(ask, types),
  };
}
