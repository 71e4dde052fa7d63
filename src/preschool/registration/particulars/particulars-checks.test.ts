import { expect, it } from 'vitest';
import { type ContactField, contactChecks } from './particulars-checks';

it.each<[ContactField, string | undefined, string]>([
  ['email', undefined, 'Email is required.'],
  ['email', ' ', 'Email is required.'],
  ['email', 'MAREN@', 'Enter a valid Email.'],
  ['email', 'MAREN@POST.EXAMPLE', ''],
  ['mobileNo', '', 'Mobile number is required.'],
  ['mobileNo', '71234567', 'Enter a valid mobile number.'],
  ['mobileNo', '8123456', 'Enter a valid mobile number.'],
  ['mobileNo', '91234567', ''],
  ['postalCode', '', 'Postal Code is required.'],
  ['postalCode', '12345', 'Enter a valid postal code'],
  ['postalCode', '012345', ''],
])('says of %s %j: %j', (field, value, message) => {
  expect(contactChecks[field](value, {}).message).toBe(message);
});
