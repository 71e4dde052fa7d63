import { IsOptionalIf, isMissing, type RuleOptions, when } from '../core';
import type { ContentType } from './content-enumerations';

/** The value may be missing in content of these types. */
export const IsOptionalIfType = (types: ContentType | readonly ContentType[], options?: RuleOptions) =>
  IsOptionalIf(
    when<{ type: ContentType }>(({ type }) => type !== undefined && [types].flat().includes(type)),
    options,
  );

/** What the authoring rules take for "not given". Numbers and truth values are always given. */
export const isNilOrEmpty = (value: unknown): boolean =>
  isMissing(value) || value === '' || (Array.isArray(value) && value.length === 0);
