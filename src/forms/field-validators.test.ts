import { sampleJwdxqb } from '@contracts/core';
import { describe, expect, it } from 'vitest';
import * as is from './field-validators';
import { type ValidationResult, ValidationStatus } from './validation-result';

const citizen = sampleJwdxqb('S');
const foreigner = sampleJwdxqb('G');
const wrongLetter = citizen.slice(0, -1) + (citizen.endsWith('A') ? 'B' : 'A');
const birthday = new Date(1984, 1, 3);
const deadline = new Date(2024, 0, 1);

type Checker = { check(value: never): ValidationResult };
const passes = (validator: { check(value: never): ValidationResult }, value: unknown) =>
  validator.check(value as never).status === ValidationStatus.PASS;

const cases: [name: string, validator: () => Checker, passing: unknown[], failing: unknown[]][] = [
  ['mandatory', is.mandatory, [0, false, 'a'], [undefined, null, '', ' \n ']],
  ['inRange', () => is.inRange(1, 5), [1, 5], [0, 6]],
  ['inRange, exclusive', () => is.inRange(1, 5, false), [2], [1, 5]],
  ['phone', is.phone, [undefined, '', '81234567', '91234567'], ['71234567', '8123456', '812345678']],
  ['personName', is.personName, ['', "Ann-Marie O'Hara (Lee) @ Li, s/o A. d’Or"], ['Ann2', 'Ana_']],
  [
    'email',
    is.email,
    ['ann.lee+1@mail.example.org'],
    ['', 'ann', 'ann@mail', 'a b@mail.org', 'ann@mail.org.', 'ann..lee@mail.org', `${'a'.repeat(65)}@mail.org`],
  ],
  ['currency', () => is.currency(5), ['12345', '12345.', '12345.67'], ['123456', '.5', '1.234', '']],
  ['eqwz', is.eqwz, ['see QWZ-1234-ab-1234567'], ['QWZ-1234-ab-1234567 ']],
  ['numeric', is.numeric, ['', '012'], ['1.2']],
  ['postalCode', is.postalCode, ['012345'], ['', undefined, '12345', '1234567']],
  ['malaysiamaleic', is.malaysiamaleic, ['840203123451'], ['840203123452', '84020312345']],
  ['malaysiamaleicWithDob', () => is.malaysiamaleicWithDob(birthday), ['840203123451'], ['840204123451']],
  ['malaysiafemaleicWithDob', () => is.malaysiafemaleicWithDob('1984-02-03'), ['840203123450'], ['840203123451']],
  ['...WithDob without a date', () => is.malaysiamaleicWithDob('unknown'), [], ['840203123451']],
  ['matchesValue', () => is.matchesValue('1'), ['1'], [1]],
  ['citizen spouse of a foreigner', () => is.nonCitizenHasCitizenSpouse(false), ['S1', ''], ['m1', 'F1']],
  ['any spouse of a citizen', () => is.nonCitizenHasCitizenSpouse(true), ['M1'], []],
  [
    'beforeThisDate',
    () => is.beforeThisDate(deadline),
    ['2023-12-31'],
    [deadline, '2023-02-30', 'soon', undefined, null],
  ],
  ['ktwxxqb', is.ktwxxqb, ['', undefined, citizen, foreigner], [wrongLetter, 'S123']],
  ['ktwx', is.ktwx, [citizen], [foreigner]],
  ['xqb', is.xqb, [foreigner], [citizen]],
  ['hasLength', () => is.hasLength(3), ['abc'], ['ab', 'abcd', 'a c']],
  ['minLength', () => is.minLength(3), ['abcd'], ['ab', 'ab cd']],
  ['maxLength', () => is.maxLength(3), ['', 'abc'], ['abcd', 'a b']],
];

describe('field validators', () => {
  it.each(cases)('%s', (_, validator, passing, failing) => {
    expect(passing.filter((value) => !passes(validator(), value))).toEqual([]);
    expect(failing.filter((value) => passes(validator(), value))).toEqual([]);
  });

  it.each([
    [is.mandatory().check(''), 'This is a required field.'],
    [is.mandatory().atField('name').check(''), 'Name is required.'],
    [is.inRange(1, 5).check(9), 'Must be between 1 and 5'],
    [is.inRange(1, 5).atField('Age').check(9), 'Age must be between 1 and 5'],
    [is.phone().check('1'), 'This is not the correct format.'],
    [is.phone().atField('mobile number').check('1'), 'Enter a valid mobile number.'],
    [is.phone().atField('mobile number').withMessage('Oops').check('1'), 'Oops'],
    [is.matchesValue(1).atField('code').check(2), 'The code is invalid.'],
    [is.nonCitizenHasCitizenSpouse(false).atField('spouse').check('F1'), 'SPOUSE IS FOREIGNER'],
    [is.ktwxxqb().check('x'), 'Enter a valid value.'],
    [is.maxLength(10).check('a b'), 'This field has exceeded the maximum length of 10.'],
  ])('fails with %o', (result, message) => {
    expect(result).toEqual({ status: ValidationStatus.FAIL, message });
  });
});
