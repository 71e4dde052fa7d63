import { IsString, type IsStringOptions, Regex, ValidateIf } from '../core';
import { BRConstants } from './br-constants';

/** A person's name in Latin letters. */
export const PersonName = (constraints: IsStringOptions = {}) =>
  IsString({ ...constraints, regExp: Regex.NAME_CHARS, maxLength: BRConstants.NAME_MAX_LENGTH });

/** Applies the field's rules only if there is a value. An empty string counts as no value. */
export const IfGiven = () => ValidateIf(Boolean);
