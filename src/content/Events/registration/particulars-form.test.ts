import { act, renderHook } from '@testing-library/react';
import { expect, it, vi } from 'vitest';
import { isScreenReaderEnabled } from '@/platform/accessibility';
import type { EventUserParticulars } from '../events-slice';
import { useParticularsForm, validateParticulars } from './particulars-form';

vi.mock('@/platform/accessibility', { spy: true });

const complete = { postal: '310012', mobileNo: '91234567', email: '' };
const [required, format] = ['This is a required field.', 'This is not the correct format.'];

it.each([
  [{}, {}],
  [{ email: ' ' }, {}],
  [{ email: 'maren.post.example' }, { email: format }],
  [{ postal: undefined }, { postal: required }],
  [
    { postal: ' ', mobileNo: '' },
    { postal: required, mobileNo: required },
  ],
  [
    { postal: '31001', mobileNo: '71234567' },
    { postal: format, mobileNo: format },
  ],
  [{ mobileNo: '9123456' }, { mobileNo: format }],
])('finds in the form with %o the errors %o', (change, errors) => {
  expect(validateParticulars({ ...complete, ...change })).toEqual(errors);
});

it.each([
  ['until the user leaves the field', false, format],
  ['until the text is valid, with a screen reader', true, undefined],
])('shows an error %s', async (_when, hasScreenReader, shown) => {
  vi.mocked(isScreenReaderEnabled).mockResolvedValue(hasScreenReader);
  const { result } = renderHook(() => useParticularsForm({ ...complete, mobileNo: '12' } as EventUserParticulars));
  await act(async () => result.current.change('mobileNo', '123'));
  expect(result.current.errors.mobileNo).toBe(format);
  await act(async () => result.current.change('mobileNo', '91234567'));
  expect(result.current.errors.mobileNo).toBe(shown);
});
