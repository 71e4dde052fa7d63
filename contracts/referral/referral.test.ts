/*
 * Checks the validation rules of the two referral requests with a table of cases. Each case
 * converts a plain object to its record class, validates it and compares the paths of the failures
 * with the expected ones. Most cases change one thing in a valid base object, so a failure points
 * to one rule.
 */
import { expect, it } from 'vitest';
import { plainToInstance, validateRecord } from '../core';
import { SubmitReferral, UploadAttachment } from './index';

const { SubmitReferralRequestApiDomain: Referral } = SubmitReferral.Domain;
const { UploadAttachmentRequestApiDomain: Upload } = UploadAttachment.Domain;

/**
 * The cases with 0, 1, 3 and 4 files show that one to three are accepted.
 */
const files = (count: number) => ({ attachments: Array.from({ length: count }, () => ({ path: 'coat.png' })) });
/**
 * Valid, but close to the limits: 1000 characters of description pass and 1001 fail. The email
 * address has 80 + 13 = 93 characters; the case with 103 fails.
 */
const referral = {
  category: 'LOST_OR_CONFUSED',
  ableToCommunicate: true,
  ...files(1),
  age: 'FROM_75',
  sex: 'MALE',
  race: 'UNSURE',
  descriptionOfAppearance: 'd'.repeat(1000),
  locationSighted: { address: '12 Tarn Road', postalCode: '310012' },
  additionalDetails: 'Asks for the ferry',
  dateTimeOfSighting: '2030-03-01T09:00+08:00',
  requireUpdate: false,
  referrerName: 'Maren Solvik',
  referrerEmail: `${'m'.repeat(80)}@post.example`,
};
const file = { dataURL: 'data:image/png;base64,iVBORw0KGgo=', sessionId: 's', slot: 0 };

// An empty list of paths means that the object is valid. `referrerContact` may be missing while
// `requireUpdate` is false, but a malformed one is refused even then.
it.each<[new () => object, object, string[]]>([
  [Referral, referral, []],
  [Referral, { ...referral, ...files(3) }, []],
  [Referral, { ...referral, ...files(4) }, ['attachments']],
  [Referral, { ...referral, attachments: [] }, ['attachments']],
  [Referral, { ...referral, attachments: [{}] }, ['attachments.0.path']],
  [Referral, { ...referral, floorUnit: 'B1-02A' }, []],
  [Referral, { ...referral, floorUnit: '1234-1' }, ['floorUnit']],
  [Referral, { ...referral, floorUnit: '12-123456' }, ['floorUnit']],
  [Referral, { ...referral, floorUnit: 'b1-02' }, ['floorUnit']],
  [Referral, { ...referral, descriptionOfAppearance: 'd'.repeat(1001) }, ['descriptionOfAppearance']],
  [Referral, { ...referral, additionalDetails: '<b>Lost</b>' }, ['additionalDetails']],
  [Referral, { ...referral, referrerEmail: `${'m'.repeat(90)}@post.example` }, ['referrerEmail']],
  [Referral, { ...referral, requireUpdate: true }, ['referrerContact']],
  [Referral, { ...referral, referrerContact: '123' }, ['referrerContact']],
  [Referral, { ...referral, homeAddress: { postalCode: 'T12' } }, ['homeAddress.address', 'homeAddress.postalCode']],
  [Upload, file, []],
  [Upload, { ...file, dataURL: 'coat.png' }, ['dataURL']],
  // Large files without the header are refused at once, not after a minute of backtracking.
  [Upload, { ...file, dataURL: `data:${'A'.repeat(300_000)}` }, ['dataURL']],
  [Upload, { ...file, slot: -1 }, ['slot']],
  [Upload, { ...file, slot: 1.5 }, ['slot']],
])('%o finds these invalid fields: $2', async (type, dto, wrong) => {
  // The rules belong to the class, so the plain object must become an instance before validation.
  const failures = await validateRecord(plainToInstance(type, dto));
  // `toEqual` also compares the order and length, so an additional failure or a different order
  // breaks the case.
  expect(failures.map(({ path }) => path)).toEqual(wrong);
});
