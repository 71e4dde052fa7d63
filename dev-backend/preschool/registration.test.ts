import { expect, it } from 'vitest';
import { PreschoolServiceType } from '../../contracts/preschool/preschool-enumerations';
import { PreschoolInterestServiceType } from '../../contracts/preschool/registration-enumerations';
import { startBackend } from '../testing/start-backend';
import { centres } from './centres';

const root = 'preschool-crai/api/v1/interest_registration';
const applicant = {
  ...{ dob: '1992-01-31', emailAddress: 'M@POST.EXAMPLE', jwdxqb: 'S1', mobileNo: '81234567', name: 'MAREN' },
  ...{ postalCode: '310012', relationshipToChild: 'Mother', citizenshipType: 'SC' },
};

it('registers interest in two more centres, and refuses a third and an unsuitable one', async () => {
  const { as } = startBackend();
  const parent = as('parent');
  const { birthCertificateNumber: childId, dateOfBirth: dob, name } = parent.person.children[0]!;
  const child = {
    ...{ jwdxqb: childId, dob, name, citizenshipType: 'SC' },
    enrolPeriod: `Sep ${Number(dob.slice(0, 4)) + 5}`,
  };
  const registered = async (): Promise<{ centreCode: string }[]> =>
    (await parent.post(`${root}/registered_preschools`, { childId })).data;
  const before = (await registered()).map(({ centreCode }) => centreCode);

  const centreCodes = [before[0], 'PS9', ...centres.slice(0, 20).map(({ centreCode }) => centreCode)];
  const { data } = await parent.post(`${root}/eligibility_v2`, {
    child: { ...child, centreCodes, serviceType: PreschoolServiceType.HALF_DAY_AM },
  });
  const answered: { centreCode: string; eligibility: string }[] = data.centres;
  expect(answered.slice(0, 2).map(({ eligibility }) => eligibility)).toEqual(['REGISTERED', 'CENTRE_NOT_FOUND']);

  const codesThatAre = (status: string) =>
    answered.filter(({ eligibility }) => eligibility === status).map(({ centreCode }) => centreCode);
  const serviceType = PreschoolInterestServiceType.HALF_DAY_AM;
  const register = async (codes: string[]) =>
    (await parent.post(root, { applicant, children: [{ ...child, serviceType, centreCodes: codes }] })).status;
  const fit = codesThatAre('ELIGIBLE');
  expect(await register(codesThatAre('LEVEL_NOT_OFFERED').slice(0, 1))).toBe(400);
  expect(await register(fit.slice(0, 3))).toBe(400);
  expect(await register(fit.slice(0, 2))).toBe(200);
  expect(await register(fit.slice(0, 1))).toBe(400);
  expect((await registered()).map(({ centreCode }) => centreCode)).toEqual([...before, ...fit.slice(0, 2)]);
  expect((await as('senior').post(`${root}/registered_preschools`, { childId })).status).toBe(403);
});
