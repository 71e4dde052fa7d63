/*
 * Sends requests to a started backend to check that each campaign can be shown completely and that
 * eligibility depends on the person. Both tests share that one backend.
 */
import { expect, it } from 'vitest';
import { startBackend } from '../testing/start-backend';
import { activeCampaign, campaigns } from './campaigns';

const { app, as } = startBackend();
const summary = async (id: string, language: string) =>
  (await (await app.request(`/campaign/api/v1/summary?campaignId=${id}&language=${language}`)).json()).data;

it('serves texts, a picture and a web page for every campaign', async () => {
  for (const id of Object.keys(campaigns)) {
    const { heroImageUrl, summaryTitle } = await summary(id, 'TA');
    // Equal titles would mean that the language was ignored or fell back to English.
    expect(summaryTitle).not.toBe((await summary(id, 'EN')).summaryTitle);
    // Takes the link from the campaign's document, so the test also fails if that link and the
    // page's route drift apart.
    const page = `${activeCampaign(id)[0]?.campaignWebLink}?campaignId=${id}&lng=TA`;
    const answers = await Promise.all([heroImageUrl, page].map((address) => app.request(address)));
    expect(answers.map(({ status }) => status)).toEqual([200, 200]);
    expect(await answers[1]?.text()).toContain(summaryTitle);
  }
});

it('tells whether a person is eligible for a campaign', async () => {
  const mayJoin = async (person: string) =>
    (await as(person).get('campaign/api/v1/eligibility?campaignId=a-tree-for-every-street')).data.eligible;
  // The two people differ in the residential status that this campaign checks.
  expect([await mayJoin('parent'), await mayJoin('foreigner')]).toEqual([true, false]);
});
