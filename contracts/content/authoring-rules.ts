import { IsOptionalIf, isMissing, type RuleOptions, when } from '../core';
import type { ContentType } from './content-enumerations';

/** Makes a field optional in content of the given types. */
export const IsOptionalIfType = (types: ContentType | readonly ContentType[], options?: RuleOptions) =>
  IsOptionalIf(
    when<{ type: ContentType }>(({ type }) => type !== undefined && [types].flat().includes(type)),
    options,
  );

/** True for missing values, empty strings and empty lists. All numbers and booleans count as values. */
export const isNilOrEmpty = (value: unknown): boolean =>
  isMissing(value) || value === '' || (Array.isArray(value) && value.length === 0);
