import { LocalDateTime } from '@js-joda/core';
import { expect, it } from 'vitest';
import { validateRecord } from '../core';
import { SignUp } from './campaign-participants';
import { GetSummary } from './campaign-texts';
import { CreateCampaign } from './create-campaign';

const inAllLanguages = (name: string, text: string) =>
  Object.fromEntries(['En', 'Zh', 'Ms', 'Ta'].map((language) => [name + language, text]));

const campaign = {
  ...inAllLanguages('summaryTitle', 't'.repeat(65)),
  ...inAllLanguages('summaryDescription', '<div style="margin:0"><p>Plant <b>a</b> <i>tree</i><br /></p></div>'),
  ...inAllLanguages('detailTitle', 'Plant a tree'),
  ...inAllLanguages('detailDescription', 'd'.repeat(350)),
  ...inAllLanguages('callToActionText', 'Join in'),
  heroImageUrl: 'https://kindora.example/tree.png',
  startDate: '2030-03-01T09:00',
  endDate: '2030-03-31T18:00',
};
const create = CreateCampaign.Transformers.transformCreateCampaignRequestApiDtoToDomain;
const signUp = SignUp.Transformers.transformSignUpRequestBodyApiDtoToDomain;
const somebody = { name: 'Maren', contactNumber: '81234567', email: 'maren@post.example' };

it.each<[(dto: unknown) => object, object, string[]]>([
  [create, campaign, []],
  [create, { ...campaign, id: 'i'.repeat(256) }, ['id']],
  [
    create,
    { ...campaign, summaryTitleZh: 't'.repeat(66), callToActionTextTa: '' },
    ['summaryTitleZh', 'callToActionTextTa'],
  ],
  [create, { ...campaign, detailDescriptionMs: 'd'.repeat(351) }, ['detailDescriptionMs']],
  [create, { ...campaign, summaryDescriptionEn: '<a href="https://a.example">More</a>' }, ['summaryDescriptionEn']],
  [create, { ...campaign, summaryDescriptionEn: '<p style="margin:0">More</p>' }, ['summaryDescriptionEn']],
  [create, { ...campaign, endDate: campaign.startDate }, ['startDate', 'endDate']],
  [signUp, somebody, []],
  [signUp, { ...somebody, name: '' }, ['name']],
  [signUp, { ...somebody, contactNumber: '123', email: 'maren@' }, ['contactNumber', 'email']],
  [SignUp.Transformers.transformSignUpRequestQueriesApiDtoToDomain, {}, ['campaignId']],
])('finds these invalid fields in request %#: $2', async (read, dto, wrong) => {
  const failures = await validateRecord(read(dto));
  expect(failures.map(({ path }) => path)).toEqual(wrong);
});

it('reads a summary from the whole response, with undeclared members', () => {
  const { transformGetSummaryResponseDataApiDtoToDomain: read, transformGetSummaryResponseDataApiDomainToDto: write } =
    GetSummary.Transformers;
  const answer = { data: { summaryTitle: 'Plant a tree', colour: 'green', startDate: '2030-03-01T09:00' } };
  const summary = read(answer);
  expect(summary.data).toMatchObject({ ...answer.data, startDate: LocalDateTime.of(2030, 3, 1, 9, 0) });
  expect(write(summary)).toEqual(answer);
});
