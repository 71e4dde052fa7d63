import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { Logger } from '@/base/logger';
import { appConfigItem } from '@/base/preference-item';
import { answerRequests, type TestAnswer } from '@/testing/answer-requests';
import { settled } from '@/testing/settled';
import { appConfig } from './app-config';

beforeEach(async () => {
  await appConfigItem.clear();
  vi.spyOn(Logger, 'info').mockImplementation(() => {});
});
afterEach(() => vi.restoreAllMocks());

async function load(answer: TestAnswer) {
  answerRequests(() => answer);
  await appConfig.loadAppConfig();
  // `loadAppConfig` doesn't wait until the document is saved.
  await settled();
  return (await appConfig.getAppConfig()).settings;
}

const good = {
  settings: { internalUrlPaths: ['kindora.example'], pushNotifications: { homePagePromptFrequencyInDays: 3 } },
};

it.each([
  ['a failure', { status: 500 }],
  ['an error page answered as a success', { body: '<html>Service unavailable</html>' }],
  ['an empty body', { body: '' }],
  ['a document without settings', { body: { hospitalCollectionInfo: {} } }],
  ['settings of the wrong type', { body: { settings: ['a'] } }],
])('after %s, the last valid document or the built-in one still applies', async (_, answer) => {
  expect(await load(answer)).toMatchObject({
    internalUrlPaths: [],
    pushNotifications: { homePagePromptFrequencyInDays: 10 },
  });
  await load({ body: good });
  expect(await load(answer)).toMatchObject(good.settings);
  expect(Logger.info).toHaveBeenCalledTimes(2);
});

it('replaces invalid fields by their default values', async () => {
  const settings = await load({
    body: {
      settings: {
        pushNotifications: null,
        internalUrlPaths: 'kindora.example',
        externalUrlPathExclusionList: ['', null, 'partner.example'],
        customWebviewUrlPathSettings: [null, { hideNavBar: true }, { urlPath: 'a.example', hideNavBar: 'yes' }],
        webviewTitleOverride: [{ url: 'https://a.example/a.pdf' }, { url: 'https://a.example/b.pdf', title: 'B' }],
      },
    },
  });
  expect(settings).toEqual({
    pushNotifications: { homePagePromptFrequencyInDays: 10 },
    openInSpecialWebviewModalIfUrlPathIncludes: [],
    internalUrlPaths: [],
    internalUrlPathExclusionList: [],
    externalUrlPathExclusionList: ['partner.example'],
    doNotRequireAppLoginUrlPaths: [],
    customWebviewUrlPathSettings: [{ urlPath: 'a.example' }],
    webviewTitleOverride: [{ url: 'https://a.example/b.pdf', title: 'B' }],
    shortLinkUrls: [],
  });
});
