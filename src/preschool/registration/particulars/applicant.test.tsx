import { PreschoolServiceType } from '@contracts/preschool/preschool-enumerations';
import { render, screen } from '@testing-library/react';
import { beforeEach, expect, it, vi } from 'vitest';
import { LocalDate } from '@/base/dates/dates';
import * as webViews from '@/navigation/helpers/navigate-to-web-view';
import { RecordiaPerson } from '@/profile/person-data/recordia-client';
import { RECORDIA_FAQ_URL } from '@/profile/web-addresses';
import { LoadingModal } from '@/shared/widgets/loading-modal';
import { press, TestFrame } from '@/testing';
import {
  constructPreschoolInterestRequest,
  transformRecordiaPersonToUserParticulars,
} from '../registration-transforms';
import { nationalityDisplayMapper } from './nationality-display';
import { RecordiaIncompleteModal } from './recordia-incomplete-modal';
import { isForeigner, validateRecordia } from './validate-recordia';

const logError = vi.spyOn(console, 'error').mockReturnValue();
beforeEach(() => logError.mockClear());

const complete = {
  name: 'MAREN SOLVIK',
  jwdxqb: 'S1',
  sex: 'FEMALE',
  dob: new Date('1991-12-31T00:00'),
  residentialStatus: 'CITIZEN',
  address: { postal: '310012' },
  mobileNo: { nbr: '81234567' },
  email: 'maren@post.example',
  nationality: 'ESTAVIA_CITIZEN',
};
const personWith = (change: object) => new RecordiaPerson({ ...complete, ...change } as object);

it.each([
  [{}, []],
  [{ residentialStatus: 'ALIEN', address: null }, []],
  [{ residentialStatus: 'PR', address: { postal: '' } }, ['Postal Code']],
  [{ dob: new Date('soon'), name: '' }, ['Name', 'Date of Birth']],
  [{ jwdxqb: undefined, sex: null, address: undefined }, ['KTWX/XQB', 'Gender', 'Postal Code']],
])('reports as missing in person data with %o: %j', async (change, fields) => {
  expect(await validateRecordia(personWith(change))).toEqual(fields.map((field) => ({ field, message: 'not found' })));
});

it('recognises foreigners by residential status or by citizenship', () => {
  expect(['CITIZEN', 'PR', 'SC', 'FR', 'XQB_HOLDER', undefined].map(isForeigner)).toEqual([
    ...[false, false, false],
    ...[true, true, true],
  ]);
});

it.each([
  [{}, { relationshipToChild: 'Mother', citizenshipType: 'SC', postalCode: '310012', email: 'MAREN@POST.EXAMPLE' }],
  [
    { sex: 'UNKNOWN', residentialStatus: 'XQB_HOLDER' },
    { relationshipToChild: 'Father', citizenshipType: 'FR' },
  ],
  [
    { residentialStatus: 'TOURIST', address: null, email: null, mobileNo: null },
    { citizenshipType: undefined, postalCode: '', email: '', mobileNo: '' },
  ],
])('converts a person with %o to an applicant with %o', (change, particulars) => {
  expect(transformRecordiaPersonToUserParticulars(personWith(change))).toMatchObject(particulars);
});

it('sends dates of birth as calendar dates of the device', () => {
  const request = constructPreschoolInterestRequest(
    { birthCertNo: 'T1', name: 'IVA', dob: new Date('2020-01-01T00:00') },
    {
      childCitizenship: 'SC',
      preschoolServiceType: PreschoolServiceType.HALF_DAY_PM,
      preschoolLevel: 'K2',
      enrolmentDate: LocalDate.of(2026, 1, 1),
    },
    transformRecordiaPersonToUserParticulars(personWith({})),
    [{ centreCode: 'B', centreName: 'Birch', centreAddress: '', eligibility: 'ELIGIBLE' }],
  );
  expect(request.applicant).toMatchObject({ dob: '1991-12-31', mobileNo: '81234567' });
  expect(request.children).toEqual([
    {
      enrolPeriod: 'Jan 2026',
      dob: '2020-01-01',
      jwdxqb: 'T1',
      name: 'IVA',
      citizenshipType: 'SC',
      serviceType: 'Half Day PM',
      centreCodes: ['B'],
    },
  ]);
});

it('lists what is missing, links to the FAQs, and hides the loading overlay when it closes', async () => {
  const openWeb = vi.spyOn(webViews, 'navigateToWebView').mockResolvedValue();
  const hide = vi.spyOn(LoadingModal, 'hide');
  const errors = await validateRecordia(personWith({ name: '' }));
  const { unmount } = render(<RecordiaIncompleteModal errors={errors} />, { wrapper: TestFrame });
  expect(screen.getByText('Name').parentElement?.textContent).toBe('Name not found');
  await press(/View Auvent Recordia FAQs/, 'link');
  expect(openWeb).toHaveBeenCalledWith(undefined, RECORDIA_FAQ_URL, { screenName: 'external@.edit_recordia_faq' });
  unmount();
  expect(hide).toHaveBeenCalledOnce();
});

it.each([
  ['REFUGEE_OTHER_THAN_XXB', 'REFUGEE OTHER THAN XXB', 0],
  ['', '', 0],
  ['ni_vanuatu', '', 1],
  ['toString', '', 1],
])('shows the nationality %j as %j', (key, text, logged) => {
  expect(nationalityDisplayMapper(key)).toBe(text);
  expect(logError).toHaveBeenCalledTimes(logged);
});
