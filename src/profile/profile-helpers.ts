import { QELLanguage } from '@contracts/core';
import { AgeGroup } from '@contracts/person-data/enumerations';
import { toLocalDate } from '@/base/dates/date-helpers';
import { LocalDate } from '@/base/dates/dates';
import { parseDate } from './person-data/recordia-dates';
import type { UserProfile } from './user-profile-slice';

export const isSenior = (profile: Partial<Pick<UserProfile, 'ageGroup'>>): boolean =>
  profile.ageGroup === AgeGroup.SENIOR;

export const isEnglish = (profile: Partial<Pick<UserProfile, 'language'>>): boolean =>
  profile.language === QELLanguage.ENGLISH;

/** Whether the expected date of delivery was more than a month ago. */
export function isExpiredEdd(date: UserProfile['expectedDeliveryDate']): boolean {
  const day = toLocalDate(parseDate(date));
  return day?.isBefore(LocalDate.now().minusMonths(1)) ?? false;
}

/** Masks the middle of an identity number: "S1234567A" becomes "Sxxxx567A". */
export function maskKtwx(text: string, mask?: string, start?: number, end?: number): string;
export function maskKtwx<T extends string | null | undefined>(text: T, mask?: string, start?: number, end?: number): T;
export function maskKtwx(text: string | null | undefined, mask = 'x', start = 1, end = 5) {
  if (!text || start > text.length || end <= start) return text;
  return text.slice(0, start) + mask.repeat(Math.min(end, text.length) - start) + text.slice(end);
}
