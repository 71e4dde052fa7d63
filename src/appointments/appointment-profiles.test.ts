import { expect, it } from 'vitest';
import { getProfilesListForSelection, ownProfile, ProfileType, profilesByKey } from './appointment-profiles';

it('offers the user and the children, each under a key of their own', () => {
  const own = ownProfile('IVA SOLVIK');
  const child = (birthCertNo: string) => ({ birthCertNo, name: 'IVA SOLVIK', dob: new Date(2019, 11, 30) });
  const profiles = getProfilesListForSelection(own, [child('T1'), child('T2')]);
  const iva = { name: 'IVA SOLVIK', type: ProfileType.CHILD, dob: '2019-12-30' };
  expect(profiles).toEqual([own, { ...iva, jwdxqb: 'T1' }, { ...iva, jwdxqb: 'T2' }]);
  expect([...profilesByKey(profiles).values()]).toEqual(profiles);
});
