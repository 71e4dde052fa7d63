/*
 * Sorts service types and levels into groups by comparing them with fixed enum values.
 */
import { PreschoolLevel, PreschoolServiceType } from '@contracts/preschool/preschool-enumerations';

export const isFullDay = (serviceType: PreschoolServiceType): boolean => serviceType === PreschoolServiceType.FULL_DAY;

export const isHalfDay = (serviceType: PreschoolServiceType): boolean =>
  serviceType === PreschoolServiceType.HALF_DAY_AM || serviceType === PreschoolServiceType.HALF_DAY_PM;

const { N1, N2, K1, K2 } = PreschoolLevel;

/**
 * Gives false for infants and playgroup, and for any other level outside these four.
 */
export const isN1N2K1K2Selected = (level: PreschoolLevel): boolean => [N1, N2, K1, K2].some((it) => it === level);
