import type { GroupedScheme } from '@contracts/benefits/scheme-records';
import { lastUpdatedDateTimeFormatter } from '@/base/dates/date-formats';

/** The names of the schemes that decide whether the credit is shown in two parts. */
export const MVZ_TITLE = {
  MVZ_OPENING: 'Mentavo Credit',
  ONE_OFF_TOP_UP: 'One-off Mentavo Credit Top-Up',
  MID_CAREER_SUPPORT: 'Additional Mentavo Credit (Mid-career support)',
} as const;

/** Whether a line below this group separates the opening credit from later top-ups. */
export function hasLineBelow(groups: readonly GroupedScheme[], position: number): boolean {
  const names = groups.flatMap(({ schemes }) => schemes.map(({ name }) => name));
  return (
    position === 0 &&
    names.includes(MVZ_TITLE.MVZ_OPENING) &&
    (names.includes(MVZ_TITLE.ONE_OFF_TOP_UP) || names.includes(MVZ_TITLE.MID_CAREER_SUPPORT))
  );
}

export const expiryLine = ({ expiry }: Pick<GroupedScheme, 'expiry'>): string =>
  expiry
    ? `Additional credit expires on ${lastUpdatedDateTimeFormatter.format(expiry)}.`
    : 'Opening credit does not expire.';
