import { IsString, type IsStringOptions, Regex, ValidateIf } from '../core';
import { BRConstants } from './br-constants';

/** The name of a person, in Latin letters. */
export const PersonName = (constraints: IsStringOptions = {}) =>
  IsString({ ...constraints, regExp: Regex.NAME_CHARS, maxLength: BRConstants.NAME_MAX_LENGTH });

/** The field's rules hold only for a value; an empty text is none. */
export const IfGiven = () => ValidateIf(Boolean);
