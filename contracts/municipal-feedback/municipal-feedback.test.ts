/*
 * Checks the contract records through the index, from plain input to the list of failures. The
 * main table turns each input into an instance of its class, validates it and compares paths and
 * messages. Many inputs are variations of the valid samples at the top, so a row shows just what
 * it changes. Separate tests cover validation groups, dates, route encoding and provider lookup.
 */
import { expect, it } from 'vitest';
import { plainToInstance, validateRecord } from '../core';
import {
  CaseApiDomain,
  ExtractCaseInfo,
  GetCarParkDetails,
  GetCase,
  GetCases,
  GetMissingPeople,
  GetPurviewLocation,
  ProviderCodeInfo,
  RenovationDetailsApiDomain,
  SubmitCase,
  SubmitSurvey,
  UploadAttachments,
} from './index';

const { SubmitCaseRequestApiDomain: Submission } = SubmitCase.Domain;
const { GetCasesRequestQueryApiDomain: List } = GetCases.Domain;
const { SubmitSurveyRequestApiDomain: Survey } = SubmitSurvey.Domain;
const { UploadAttachmentsRequestApiDomain: Upload } = UploadAttachments.Domain;
const { ExtractCaseInfoRequestApiDomain: Words, ExtractCaseInfoResponseApiDomain: Extracted } = ExtractCaseInfo.Domain;
const { GetPurviewLocationRequestApiDomain: Purview } = GetPurviewLocation.Domain;
const { GetCarParkDetailsRequestApiDomain: CarParks } = GetCarParkDetails.Domain;
const { GetMissingPeopleResponseApiDomain: MissingPeople } = GetMissingPeople.Domain;

/**
 * The status is the display text In progress. A row below shows that IN_PROGRESS is refused.
 */
const update = { caseDisplayStatus: 'In progress', updateDateTime: '2030-03-02T09:00+08:00', attachments: [] };
/**
 * Valid, though some values look odd or lie on a limit: a subject of exactly 300 characters, a
 * floor of 2.5, and a rating of -1, which is allowed while 0 isn't.
 */
const storedCase = {
  civlaneCaseId: 'c-1',
  caseStatus: 'WORKING_ON_IT',
  receivedDateTime: '2030-03-01T09:00+08:00',
  incidentDateTime: '2030-03-01T08:00+08:00',
  attachments: ['bin.png'],
  category: 'Pests',
  subCategory: 'Bees and hornets',
  subject: 's'.repeat(300),
  description: 'A nest under the stairs',
  address: '12 Tarn Road',
  incidentLocationDescription: 'Behind the lift',
  surveyRating: -1,
  suspectedFloorFrom: 2.5,
  updates: [update],
  isFromZVQZ: false,
};
/**
 * Builds exactly count attachments, to try both sides of the range from 1 to 3. Spread after a
 * sample, the result replaces the sample's own attachments.
 */
const files = (count: number) => ({ attachments: Array.from({ length: count }, () => ({ path: 'bin.png' })) });
const submission = { category: 'Pests', subCategory: 'Mosquitoes', x: 1, y: 2, lat: 1.3, lng: 103.8, ...files(3) };
/**
 * Makes an illegal-parking case that still lacks caseOwner and submitTo. Motorcycle at void deck
 * passes that way, but Road fails for both members.
 */
const parked = (subCategory: string) => ({ ...submission, category: 'Illegal parking', subCategory });
const list = { page: 1, pageSize: 5000, status: 'CLOSED' };
/**
 * Slot 2 is the highest that passes; a row below fails with slot 3.
 */
const file = { dataURL: 'data:image/png;base64,iVBORw0KGgo=', sessionId: 's', slot: 2 };
const person = { imageUrl: 'https://kindora.example/ivo.png', createdDateTime: '2030-03-01T09:00', status: 'OPEN' };

// A row holds a class, an input and the expected failures; an empty list means that the input is
// valid. Some rows go one step over a limit: a subject of 300 characters passes, one of 301 fails.
it.each<[new () => object, object, string[]]>([
  [CaseApiDomain, storedCase, []],
  [
    CaseApiDomain,
    { ...storedCase, surveyRating: 0 },
    ['surveyRating: should be one of the following values: -1,1,2,3,4,5'],
  ],
  [
    CaseApiDomain,
    { ...storedCase, subject: 's'.repeat(301) },
    ['subject: should have length less than or equals to 300'],
  ],
  [CaseApiDomain, { ...storedCase, suspectedFloorTo: 100 }, ['suspectedFloorTo: should be between 1 and 99']],
  [
    CaseApiDomain,
    { ...storedCase, updates: [{ ...update, caseDisplayStatus: 'IN_PROGRESS' }] },
    ['updates.0.caseDisplayStatus: should be one of: Submitted,In progress,Resolved,Reply from'],
  ],
  [CaseApiDomain, { ...storedCase, updates: undefined, isFromZVQZ: undefined }, ['isFromZVQZ: should be a boolean']],
  [List, list, []],
  [List, { ...list, page: 0 }, ['page: should be more than or equals to 1']],
  [List, { ...list, page: 1.5 }, ['page: should be an integer']],
  [Submission, submission, []],
  [Submission, { ...submission, ...files(4) }, ['attachments: should have length between 1 and 3']],
  [Submission, { ...submission, ...files(0) }, ['attachments: should not be empty']],
  [
    Submission,
    { ...submission, description: 'A <b>nest</b>' },
    ['description: should not contain non-whitelisted HTML tags'],
  ],
  [Submission, { ...submission, customerEmail: `${'m'.repeat(280)}@post.example` }, []],
  [
    Submission,
    { ...submission, incidentPostalCode: '12345' },
    ['incidentPostalCode: should be a valid Estavia postal code'],
  ],
  [Submission, { ...submission, caseOwner: 'CERTIS' }, ['caseOwner: should be one of: ZVQZ,WKZ,JQX,ZQV']],
  [Submission, { ...submission, subCategory: 'WKZ or ZQV car park' }, ['carParkDetails: should not be empty']],
  [Submission, parked('Motorcycle at void deck'), []],
  [
    Submission,
    parked('Road'),
    ['caseOwner: should be one of: ZVQZ,WKZ,JQX,ZQV', 'submitTo: should be one of: ZVQZ,WKZ,Certis'],
  ],
  [
    Submission,
    {
      ...parked('WKZ or ZQV car park'),
      caseOwner: 'WKZ',
      submitTo: 'Certis',
      carParkDetails: { carParkNumber: 'n'.repeat(11), carParkName: 'Tarn Road' },
    },
    ['carParkDetails.carParkNumber: should have length less than or equals to 10'],
  ],
  [Survey, { civlaneCaseId: 'c-1', rating: 3.5 }, []],
  [
    Survey,
    { civlaneCaseId: 'c-1', rating: 6, option1: 'yes' },
    ['rating: should be between 1 and 5', 'option1: should be a boolean'],
  ],
  [Upload, file, []],
  [
    Upload,
    { ...file, dataURL: 'bin.png', slot: 3 },
    ['dataURL: should be a data URI', 'slot: should not be greater than 2'],
  ],
  [
    Words,
    { utterance: 'A <i>nest</i>', subCategory: 'Nests' },
    ['utterance: should not contain non-whitelisted HTML tags'],
  ],
  [Extracted, { data: { extracted_information: [], case_id: 'c-1' } }, ['case_id: should not be missing']],
  [CarParks, { latitude: 1.3, longitude: 103.8, carParkType: ['SURFACE CAR PARK'] }, []],
  [
    CarParks,
    { latitude: 91, longitude: 181, carParkType: [] },
    ['latitude: should be a latitude', 'longitude: should be a longitude', 'carParkType: should not be an empty array'],
  ],
  [MissingPeople, { data: { locationSummary: 'Tarn Road', missingPeople: [person] } }, []],
  [
    MissingPeople,
    { data: { locationSummary: 'Tarn Road', missingPeople: 'none' } },
    ['data.missingPeople: should be a record'],
  ],
  [
    MissingPeople,
    {
      data: { locationSummary: 'Tarn Road', missingPeople: [{ ...person, createdDateTime: 'today', status: 'FOUND' }] },
    },
    [
      'data.missingPeople.0.createdDateTime: should be a valid date time',
      'data.missingPeople.0.status: should be one of: CLOSED,OPEN',
    ],
  ],
])('%o finds these invalid fields: $2', async (type, dto, wrong) => {
  // The conversion has to come first, because the rules belong to the class and a plain object has
  // none. Failures are returned, not thrown, so they can be compared.
  const failures = await validateRecord(plainToInstance(type, dto));
  // The whole list must match in order, so an extra failure breaks a row just as a missing one
  // does.
  expect(failures.map(({ path, message }) => `${path}: ${message}`)).toEqual(wrong);
});

// For Road, a car park's name and number don't replace the coordinates. For a car park,
// coordinates may be missing, but a tag in the name is refused.
it.each([
  [{ subCategory: 'Road', lat: 1.3, lng: 103.8 }, []],
  [{ subCategory: 'Road', carParkName: 'Tarn Road', carParkNumber: 'T1' }, ['lat', 'lng']],
  [{ subCategory: 'WKZ or ZQV car park', carParkName: 'Tarn Road', carParkNumber: 'T1' }, []],
  [{ subCategory: 'WKZ or ZQV car park', carParkName: '<b>Tarn</b>', carParkNumber: 'T1' }, ['carParkName']],
  [{ subCategory: 'Motorcycle at void deck' }, ['subCategory']],
])('requires coordinates for a road, and a name for a car park: %o', async (query, wrong) => {
  // Passing the sub-category as the group switches on the matching rules. Motorcycle at void deck
  // matches neither group, so the rule on subCategory itself is the one that reports.
  const failures = await validateRecord(plainToInstance(Purview, query), { groups: [query.subCategory] });
  expect(failures.map(({ path }) => path)).toEqual(wrong);
});

it('rejects a demolition date with a time', async () => {
  const notice = new RenovationDetailsApiDomain({ demolitionDates: ['2030-03-01', '2030-03-02T09:00'] });
  const failures = await validateRecord(notice);
  // Looks for one matching failure among all, since this notice sets a single member and may fail
  // for others too.
  expect(failures).toContainEqual(expect.objectContaining({ message: 'should not have a time component' }));
});

it('encodes the id in both paths', () => {
  // A slash in an id must become %2F, or it would add a path segment. The public route also
  // accepts a number and puts /civlane before the internal path.
  expect([GetCase.internalRoute('a/1'), GetCase.route(12)]).toEqual([
    '/api/v1/cases/a%2F1',
    '/civlane/api/v1/cases/12',
  ]);
});

it('finds providers by their codes only', () => {
  expect(ProviderCodeInfo.WKZ).toMatchObject({ providerType: 'agency', hasK540: true });
  // Ordinary objects inherit the first two names, so a table with a prototype would return
  // something for them. The third shows that case matters.
  expect(['toString', '__proto__', 'wkz'].map((text) => ProviderCodeInfo[text])).toEqual([
    undefined,
    undefined,
    undefined,
  ]);
});
