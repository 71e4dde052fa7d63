import { GroupedScheme } from '@contracts/benefits/scheme-records';
import { expect, it } from 'vitest';
import { hasLineBelow, MVZ_TITLE } from './mentavo-groups';

const { MVZ_OPENING, ONE_OFF_TOP_UP, MID_CAREER_SUPPORT } = MVZ_TITLE;

it.each([
  [
    [[MVZ_OPENING], [ONE_OFF_TOP_UP]],
    [true, false],
  ],
  [[[MVZ_OPENING, MID_CAREER_SUPPORT]], [true]],
  [[[MVZ_OPENING]], [false]],
  [
    [[MID_CAREER_SUPPORT], [ONE_OFF_TOP_UP]],
    [false, false],
  ],
])('separates the opening credit of %o by a line: %o', (names, expected) => {
  const groups = names.map(
    (group) => new GroupedScheme({ schemes: group.map((name) => ({ name, availableCredits: 1 })) }),
  );
  expect(groups.map((_, position) => hasLineBelow(groups, position))).toEqual(expected);
});
