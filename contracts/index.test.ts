import { expect, it } from 'vitest';
import * as contracts from './index';

// The app only loads single folders, so no other test would find conflicts between them.
it('loads all contracts together, without conflicts between their error codes', () => {
  for (const record of Object.values(contracts.Recordia.RecordiaErrorCode))
    expect(contracts.ErrorCodeV2.fromCode(record.code)).toBe(record);
});
