import { IsOptionalIf, type RuleOptions, when } from '../core';
import type { ContentType } from './content-enumerations';

/** The value may be missing in content of these types. */
export const IsOptionalIfType = (types: ContentType | readonly ContentType[], options?: RuleOptions) =>
  IsOptionalIf(
    when<{ type: ContentType }>(({ type }) => type !== undefined && [types].flat().includes(type)),
    options,
  );
