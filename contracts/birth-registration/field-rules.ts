import { IsSanitizedHtml, IsString, type IsStringOptions, Regex, type RuleOptions, ValidateIf } from '../core';
import { BRConstants } from './br-constants';

/** For `IsSanitizedHtml`: no tag is allowed. */
export const withoutTags = { sanitizeHtmlOptions: { allowedTags: [], allowedAttributes: {} } };

/** A text without HTML tags. */
export const PlainText = (constraints: IsStringOptions = {}, options?: RuleOptions) =>
  IsSanitizedHtml({ ...constraints, ...withoutTags }, options);

/** The name of a person, in Latin letters. */
export const PersonName = (constraints: IsStringOptions = {}) =>
  IsString({ ...constraints, regExp: Regex.NAME_CHARS, maxLength: BRConstants.NAME_MAX_LENGTH });

/** The field's rules hold only for a value; an empty text is none. */
export const IfGiven = () => ValidateIf(Boolean);
