/*
 * Checks that `IsOptionalIfType` lets a field be absent for the listed content types alone, by
 * comparing the paths of the validation failures.
 */
import { expect, it } from 'vitest';
import { ApiRecord, IsString, validateRecord } from '../core';
import { IsOptionalIfType } from './authoring-rules';
import type { ContentType } from './content-enumerations';

class Page extends ApiRecord<Page> {
  /**
   * Has no rule of its own, so the case without a type reports just the other two fields.
   */
  type!: ContentType;
  @IsOptionalIfType('EService') @IsString() summary?: string;
  @IsOptionalIfType(['EService', 'Guide']) @IsString() url?: string;
}

// Optional covers an absent field, not an empty one: an EService with summary '' still fails.
it.each([
  [{ type: 'EService' }, []],
  [{ type: 'EService', summary: '' }, ['summary']],
  [{ type: 'Guide' }, ['summary']],
  [{ type: 'Event' }, ['summary', 'url']],
  [{}, ['summary', 'url']],
] as const)('%j lacks %j', async (page, missing) => {
  expect((await validateRecord(new Page(page))).map(({ path }) => path)).toEqual(missing);
});
