// @vitest-environment happy-dom
import { expect, it } from 'vitest';
import { isValidConfiguration, isValidKey } from '@/config/feature-toggles';
import { getUpgradeResult, UpgradePath } from '@/config/upgrade-prompt';
import { expo } from '../../app.json';
import { createBackend } from '../backend';

/**
 * Requests go straight to the app object, so no port is opened. Changes go through the scenario
 * route, the same way a journey makes them.
 */
const start = () => {
  const { app } = createBackend();
  const read = async (path: string) => (await app.request(path)).json();
  const wish = (change: object) => app.request('/dev/scenario', { method: 'POST', body: JSON.stringify(change) });
  return { app, read, wish };
};

it('serves toggles and versions that the app accepts', async () => {
  const { read } = start();
  const toggles: object = await read('/mobile/feature-toggle/prod.json');
  for (const [key, entry] of Object.entries(toggles)) {
    // The key is part of the compared value so that a failure names the toggle.
    expect([key, isValidKey(entry, key), isValidConfiguration(entry)]).toEqual([key, true, true]);
  }
  const upgrade = await read('/mobile/upgrade/prod.json');
  for (const platform of ['android', 'ios']) {
    // Ties the versions in the upgrade document to the one in app.json: raising the minimum above
    // the app's version should fail here.
    expect(getUpgradeResult(expo.version, platform, upgrade).upgradePath).toBe(UpgradePath.NONE);
  }
});

it('changes documents and flags on request, and restores them', async () => {
  const { app, read, wish } = start();
  const texts = '/remote-static/1.0.0/mine/en.json';
  const flagOf = async () => (await read('/configuration-files/configcat-proxy/MOBILE/config_v6.json')).f.NESTORA_MODAL;
  // Checks the starting point first, so that the later values can only come from the change.
  expect([(await app.request(texts)).status, await flagOf()]).toEqual([404, undefined]);
  await wish({ documents: { 'remote-static/1.0.0/mine/en.json': { data: {} } }, flags: { NESTORA_MODAL: true } });
  expect([await read(texts), (await flagOf()).v]).toEqual([{ data: {} }, { b: true }]);
  // Null removes the override instead of storing null, so the path is not found again and the flag
  // is absent again.
  await wish({ documents: { 'remote-static/1.0.0/mine/en.json': null }, flags: { NESTORA_MODAL: null } });
  expect([(await app.request(texts)).status, await flagOf()]).toEqual([404, undefined]);
});
