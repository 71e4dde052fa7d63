import { expect, it } from 'vitest';
import { Bank } from '../banks';
import { type Class, instanceToPlain, plainToInstance, requestPath, sampleJwdxqb, validateRecord } from '../core';
import * as BR from '.';

const jwdxqb = sampleJwdxqb();
const contact = { countryCode: '68', number: '91234567' };
const header = { applicationId: 'A1', lastSavedSection: 'REVIEW' };

const applicant = {
  contact,
  email: 'maren@example.com',
  qualification: '5A',
  occupationCategory: 'STUDENTS',
  monthlySalary: 0,
  name: 'Maren Solvik',
  identificationType: 'ESTAVIAN_PINK',
  nationality: 'QZ',
  birthCountry: 'QZ',
  dateOfBirth: '1994-05-17',
  race: 'EU',
  sex: 'F',
};
const passportHolder = { ...applicant, identificationType: 'FOREIGN_PASSPORT', foreignId: 'P123', dialect: 'AR' };
const returnedApplicant = { ...applicant, aliasName: 'Maren', jwdxqb, dialect: 'AR' };
const child = { enlb: 'E1', primaryRace: 'CN', name: 'Lin Solvik', ethnicName: { name: '林', language: 'CHINESE' } };
const trustee = {
  idType: 'SP',
  name: 'Tor Solvik',
  jwdxqb,
  nationality: 'KS',
  dateOfBirth: '1960-01-31',
  email: 'tor@example.com',
};
const nominee = {
  accountHolder: 'MYSELF',
  bank: Bank.ESTAVIA_HARBOUR_BANK,
  bankBranchNo: '001',
  bankAccountNo: '1234567890',
};
const marriage = { status: '2', marriageDate: '2019-06-01T10:00', certNo: 'M1', country: 'QZ' };
const foreigner = {
  spouseType: 'FOREIGNER_NO_SP',
  lastSavedSection: 'SPOUSE_DETAILS',
  dateOfBirth: '1993-02-03',
  contact,
  residentialStatus: 'FOREIGNER',
  email: 'ivo@example.com',
  name: 'Ivo Brandt',
  foreignIdentificationType: 'FOREIGN_ID',
  foreignId: 'X'.repeat(20),
  nationality: 'DG',
  birthCountry: 'DG',
  dialect: 'AR',
  address1: '1 Long Road',
  qualification: '6A',
  occupationCategory: 'MANAGERS',
};
const declaration = { name: '', dateOfBirth: '2015-04-05' };
const draft = { applicationId: 'A1', status: 'DRAFT', lastSavedSection: 'REVIEW' };

const { AV, GUEST } = BR.UserValidationGroups;
const { DRAFT, COMPLETE } = BR.DraftValidationGroups;

/** A valid record, and the rules that each change to it breaks. */
type Row = [type: Class, right: object, group: string | undefined, changes: [change: object, ...broken: string[]][]];

const rows: Row[] = [
  [
    BR.BRAddress,
    { type: 'LOCAL' },
    undefined,
    [
      [{ type: 'local' }, 'type IsEnum'],
      [{ type: 'OVERSEAS' }, 'addr1 IsSanitizedHtml'],
      [{ type: 'OVERSEAS', addr1: '1 Long Road' }],
      [{ block: '12345678901' }, 'block IsSanitizedHtml'],
      [{ building: '<b>Tower</b>' }, 'building IsSanitizedHtml'],
      [{ postal: '12345' }, 'postal IsString'],
      [{ postal: '12345a' }, 'postal IsString'],
    ],
  ],
  [
    BR.BRApplicantDetailsPayload,
    applicant,
    AV,
    [
      [{ monthlySalary: null }, 'monthlySalary IsNumber'],
      [{ monthlySalary: '4500' }],
      [{ monthlySalary: 'abc' }, 'monthlySalary IsNumber'],
      [{ name: 'Maren 2' }, 'name IsString'],
      [{ aliasName: '' }],
      [{ dateOfBirth: '1994-05-17T08:00' }, 'dateOfBirth IsDateOnly'],
      [{ contact: { ...contact, number: '61234567' } }, 'contact.number IsPhoneNumberWithPrefix'],
      [{ contact: null }, 'contact IsDefined'],
      [{ address: null }],
      [{ address: {} }, 'address.type IsEnum'],
    ],
  ],
  [BR.BRApplicantDetailsPayload, { ...applicant, monthlySalary: undefined }, GUEST, []],
  [
    BR.BRApplicantDetailsPayload,
    passportHolder,
    undefined,
    [
      [{ foreignId: null }, 'foreignId IsSanitizedHtml'],
      [{ dialect: null }, 'dialect IsEnum'],
    ],
  ],
  [
    BR.BRApplicantDetails,
    returnedApplicant,
    undefined,
    [
      [{ identificationType: 'FOREIGN_PASSPORT' }],
      [{ aliasName: '' }, 'aliasName IsString'],
      [{ foreignIdentificationType: 'FOREIGN_ID' }, 'foreignIdentificationType IsIn'],
    ],
  ],
  [
    BR.BREthnicName,
    { name: '一二三四五六', language: 'CHINESE' },
    undefined,
    [
      [{ name: '一二三四五六七' }, 'name Is'],
      // A character outside the Basic Multilingual Plane counts as two.
      [{ name: '一二三四五\u{20000}' }, 'name Is'],
      [{ name: '一 二' }, 'name Is'],
      [{ name: '' }, 'name Is'],
      [{ language: 'TAMIL' }, 'name Is'],
      [{ name: 'தமிழ்', language: 'TAMIL' }],
      [{ language: 'constructor' }, 'name Is', 'language IsEnum'],
    ],
  ],
  [
    BR.SaveChildrenDetailsRequestApiDomain,
    { ...header, children: [{ ...child, hanyuPinyinName: 'Lin' }] },
    undefined,
    [
      [{ applicationId: null }],
      [{ applicationId: '<i>A1</i>' }, 'applicationId IsSanitizedHtml'],
      [{ lastSavedSection: 'review' }, 'lastSavedSection IsIn'],
      [{ children: [] }, 'children ArrayNotEmpty'],
      [{ children: [{ ...child, hanyuPinyinName: 'Lin 1' }] }, 'children.0.hanyuPinyinName IsString'],
      [{ children: [{ ...child, ethnicName: null, hanyuPinyinName: 'Lin' }] }, 'children.0.hanyuPinyinName Is'],
      [{ children: [{ ...child, ethnicName: null, hanyuPinyinName: '' }] }, 'children.0.hanyuPinyinName IsString'],
      [
        { children: [{ ...child, ethnicName: { name: 'தமிழ்', language: 'TAMIL' }, hanyuPinyinName: 'Lin' }] },
        'children.0.hanyuPinyinName Is',
      ],
    ],
  ],
  [
    BR.GetRaceListsResponseDataApiDomain,
    { primaryRaceList: ['CN'], secondaryRaceList: [], validRacePermutations: [{}] },
    undefined,
    [[{ primaryRaceList: ['CN', 'CHINESE'] }, 'primaryRaceList IsEnum']],
  ],
  [
    BR.BRTrustee,
    trustee,
    undefined,
    [
      [{ jwdxqb: null }, 'jwdxqb Is'],
      [{ jwdxqb: 'S1234567X' }, 'jwdxqb Is'],
      [{ foreignId: 'P123' }, 'foreignId Is'],
      [{ idType: 'FP' }, 'jwdxqb Is', 'foreignId Is'],
      [{ idType: 'FP', jwdxqb: '', foreignId: 'P123' }],
      [{ idType: 'FI', jwdxqb: '', foreignId: '<b>P123</b>' }, 'foreignId Is'],
      // Only the person-data service knows this code.
      [{ nationality: 'XB' }, 'nationality IsEnum'],
    ],
  ],
  [
    BR.BRCashGiftNominee,
    nominee,
    undefined,
    [
      [{ bankBranchNo: null }, 'bankBranchNo IsString'],
      [{ bankBranchNo: '0001' }, 'bankBranchNo IsString'],
      [{ bankBranchNo: null, bank: Bank.LANTERN_SAVINGS_BANK }],
      [{ accountHolder: 'THIRD_PARTY' }, 'trustee Exists'],
      [{ accountHolder: 'THIRD_PARTY', trustee }],
    ],
  ],
  [BR.BRBwqNominee, nominee, undefined, [[{ bank: Bank.WHITE_LOOM_BANK }, 'bank IsIn']]],
  [
    BR.BRParentsRelationship,
    marriage,
    undefined,
    [
      [{ status: null, marriageDate: null, country: null, certNo: null }],
      [
        { status: null, marriageDate: null, country: null },
        'status IsEnum',
        'marriageDate IsDateTime',
        'country IsEnum',
      ],
      [{ certNo: null, status: 'MARRIED' }, 'status IsEnum'],
      [{ certNo: '', status: null }, 'certNo IsSanitizedHtml'],
      [{ certNo: 'M'.repeat(51) }, 'certNo IsSanitizedHtml'],
    ],
  ],
  [
    BR.MotherDeclarations,
    { NO_DECLARATION: false, DECEASED_CHILD: [{ ...declaration, dateOfDeath: '2016-01-01' }] },
    undefined,
    [
      [{ NO_DECLARATION: null }, 'NO_DECLARATION IsBoolean'],
      [{ HAS_ADOPTED: [declaration] }, 'HAS_ADOPTED.0.dateOfAdoption IsDateOnly'],
      [{ HAS_ADOPTED: ['Lin'] }, 'HAS_ADOPTED.0 ValidateNested'],
      [
        { ELDER_CHILD_OBTAINED_CITIZENSHIP: [{ ...declaration, qzCitizenCertNo: 'S1234567X' }] },
        'ELDER_CHILD_OBTAINED_CITIZENSHIP.0.qzCitizenCertNo IsQZJwdxqb',
      ],
      [{ ANOTHER_NON_QZ_CHILD: [{ name: 'Lin 2', countryOfBirth: 'MY' }] }, 'ANOTHER_NON_QZ_CHILD.0.name Matches'],
    ],
  ],
  [
    BR.SaveSpouseDetailsByMainApplicantRequestDataApiDomain,
    foreigner,
    GUEST,
    [
      [{ email: null }, 'email IsEmail'],
      [{ foreignId: 'X'.repeat(21) }, 'foreignId IsSanitizedHtml'],
      [{ address1: '1 | 2' }, 'address1 IsSanitizedHtml'],
      [{ address2: '' }],
      [{ jwdxqb: 'S1234567X' }, 'jwdxqb IsQZJwdxqb'],
      [{ spouseType: 'MOTHER_WITH_SP' }, 'jwdxqb IsQZJwdxqb'],
      [{ spouseType: 'FATHER_WITH_SP', jwdxqb, dateOfBirth: null, email: null, name: null, address1: null }],
      [{ spouseType: 'MOTHER_SINGLE', contact: null, residentialStatus: null }],
    ],
  ],
  [
    BR.SaveSpouseDetailsByMainApplicantRequestDataApiDomain,
    { ...foreigner, monthlySalary: 3000 },
    AV,
    [[{ monthlySalary: null }, 'monthlySalary IsNumber'], [{ monthlySalary: null, spouseType: 'MOTHER_SINGLE' }]],
  ],
  [
    BR.GetApplicationDraftResponseDataApiDomain,
    draft,
    DRAFT,
    [
      [{ lastSavedSection: null }, 'lastSavedSection IsIn'],
      [{ lastSavedSection: null, status: 'SUBMITTED' }],
      [{ lastSavedSection: 'FINISHED', status: 'SUBMITTED' }, 'lastSavedSection IsIn'],
      [{ mainApplicantDetails: { ...returnedApplicant, sex: 'X' } }, 'mainApplicantDetails.sex IsEnum'],
      [{ providedCsatReview: 'true' }, 'providedCsatReview MustBeBoolean'],
    ],
  ],
  [
    BR.GetApplicationDraftResponseDataApiDomain,
    { ...draft, cravelleEligibility: 'ELIGIBLE', applyForLibraryCard: false, paymentStatus: 'SUCCEEDED' },
    COMPLETE,
    [[{ paymentStatus: null }, 'paymentStatus IsEnum']],
  ],
  [
    BR.BRSubmissionStatus,
    { type: 'CRAVELLE', status: '', audit: {} },
    undefined,
    [[{ status: 'DONE' }, 'status IsEnum']],
  ],
  [
    BR.GetBase64ImageRequestBodyApiDomain,
    { textToConvert: '林', unicodeType: 'ANY', imageType: 'image/png' },
    undefined,
    [[{ dynamicWidth: 'true' }], [{ imageType: 'PNG' }, 'imageType IsEnum']],
  ],
];

const failures = async (type: Class, plain: object, group: string | undefined) => {
  const broken = await validateRecord(plainToInstance(type, plain), { groups: group ? [group] : [] });
  return broken.map(({ path, rule }) => `${path} ${rule}`);
};

it.each(rows.map((row) => [row[0].name, ...row] as const))(
  '%s reports only the rules that a change breaks',
  async (_, type, right, group, changes) => {
    expect(await failures(type, right, group)).toEqual([]);
    expect(instanceToPlain(plainToInstance(type, right))).toEqual(right);
    for (const [change, ...broken] of changes) {
      expect(await failures(type, { ...right, ...change }, group), JSON.stringify(change)).toEqual(broken);
    }
  },
);

it('masks the identity number when writing, but not when reading', () => {
  const answer = plainToInstance(BR.GetUserDetailsResponseApiDomain, { data: { jwdxqb } });
  expect(answer.data.jwdxqb).toBe(jwdxqb);
  expect(instanceToPlain(answer)).toEqual({ data: { jwdxqb: `S****${jwdxqb.slice(-4)}` } });
});

it('encodes ids in paths', () => {
  const service = '/birth-registration-v2/api';
  expect(requestPath(BR.GetDocument, 'A1', 'D/9')).toBe(`${service}/applications/A1/documents/D%2F9/v1`);
  expect(requestPath(BR.GetUserDetails, 'A&1')).toBe(`${service}/user-details/v1?appId=A%261`);
});
