import { expect, it } from 'vitest';
import * as contracts from './index';

// The app loads single families only, so nothing else would notice families that don't go together.
it('loads all families together, each with its error codes', () => {
  for (const record of Object.values(contracts.Recordia.RecordiaErrorCode))
    expect(contracts.ErrorCodeV2.fromCode(record.code)).toBe(record);
});
