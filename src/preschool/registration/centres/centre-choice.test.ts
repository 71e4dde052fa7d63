import { expect, it } from 'vitest';
import { type CentreChoice, toCentreChoice, withTick } from './centre-choice';

const centre = (centreName: string, eligibility = 'ELIGIBLE', serviceModel = 'CC') => ({
  ...{ centreCode: centreName.toUpperCase(), centreName, centreAddress: '' },
  ...{ eligibility, serviceModel },
});
type Centres = Parameters<typeof toCentreChoice>[0];

it('lists the centres that accept the child first, and keeps only their ticks', () => {
  const centres = [
    centre('birch'),
    centre('Maple', 'LEVEL_NOT_OFFERED'),
    centre('Done', 'REGISTERED'),
    centre('Acorn'),
    centre('Elm', 'ELIGIBLE', 'KN'),
  ] as Centres;
  const choice = toCentreChoice(centres, ['ELM', 'BIRCH', 'MAPLE', 'GONE']);
  expect(choice.centres.map(({ centreName, eligibility }) => `${centreName} ${eligibility}`)).toEqual([
    ...['Acorn ELIGIBLE', 'birch ELIGIBLE'],
    ...['Elm KN_NOT_OFFERED', 'Maple LEVEL_NOT_OFFERED'],
  ]);
  expect([choice.ticked, choice.alert]).toEqual([['BIRCH'], undefined]);
  expect(toCentreChoice(centres.slice(2, 3), []).alert).toBe('return to bookmarks');
});

it.each([
  [7, ['A', 'B'], 'C', true, ['A', 'B', 'C'], undefined],
  [7, ['A', 'B', 'C'], 'D', true, ['A', 'B', 'C'], 'maximum reached'],
  [7, ['A', 'B', 'C'], 'A', false, ['B', 'C'], undefined],
  [11, [], 'A', true, [], 'maximum reached'],
])(
  'with %d centres registered and %j ticked, %s set to %s gives %j',
  (registered, ticked, code, isTicked, after, alert) => {
    const choice: CentreChoice = { centres: [], ticked };
    expect(withTick(choice, code, isTicked, registered)).toEqual({ centres: [], ticked: after, alert });
  },
);
