/*
 * Checks against a freshly started backend that segmentation answers a known person even without a
 * live session, and that the developer menu depends on who asks.
 */
import { expect, it } from 'vitest';
import { assertValidations } from '../../contracts/core';
import { GetSegmentations } from '../../contracts/personalise/segmentation';
import { startBackend } from '../testing/start-backend';

it('responds to a known user whose session has ended', async () => {
  const { as, state } = startBackend();
  const parent = as('parent');
  state.sessions.endAll();
  expect(await parent.get(GetSegmentations.route)).toMatchObject({ status: 200, data: { DEV_MENU: { show: true } } });
  // The same client is refused here, which proves that its session is really over and that the 200
  // above didn't depend on one.
  expect((await parent.get('recordia/api/v1/me')).status).toBe(401);
});

it('shows the developer menu to staff only', async () => {
  const { as } = startBackend();
  const read = async (key: string) => {
    const body = await as(key).get(GetSegmentations.route);
    const { data } = GetSegmentations.Transformers.transformGetSegmentationResponseApiDtoToDomain(body);
    if (data) await assertValidations(data);
    return data?.DEV_MENU?.show;
  };
  expect([await read('parent'), await read('senior')]).toEqual([true, false]);
});
