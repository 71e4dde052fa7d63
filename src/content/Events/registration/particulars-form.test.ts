import { expect, it } from 'vitest';
import { validateParticulars } from './particulars-form';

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
