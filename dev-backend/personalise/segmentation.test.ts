import { expect, it } from 'vitest';
import { assertValidations } from '../../contracts/core';
import { GetSegmentations } from '../../contracts/personalise/segmentation';
import { createBackend } from '../backend';

it('opens the developer menu to staff only, in the form of the contract', async () => {
  const { app, state } = createBackend();
  const read = async (key: string) => {
    const person = state.sessions.person(key);
    const headers = { authorization: `QELToken ${person && state.sessions.start(person).token}` };
    const body = await (await app.request(`/${GetSegmentations.route}`, { headers })).json();
    const { data } = GetSegmentations.Transformers.transformGetSegmentationResponseApiDtoToDomain(body);
    if (data) await assertValidations(data);
    return data?.DEV_MENU?.show;
  };
  expect([await read('parent'), await read('senior')]).toEqual([true, false]);
});
