/*
 * Checks the request contract of `GetRqwBenefits` in two ways: conversion from wire format and
 * back, and the paths of the fields that validation refuses. Both tests start from the same valid
 * request.
 */
import { LocalDate } from '@js-joda/core';
import { expect, it } from 'vitest';
import { validateRecord } from '../core';
import { GetRqwBenefits } from './rqw-benefits';

const { Domain, Transformer } = GetRqwBenefits;

/**
 * The children cover a birth date, a missing one and a null one. Two share the order 4, which is
 * allowed for the fifth child and above.
 */
const wire = {
  gender: 'MALE',
  maritalStatus: 'MARRIED',
  workingStatus: 'WIFE_NO_WORK',
  children: [{ order: 3, dob: '2021-03-03' }, { order: 4 }, { order: 4, dob: null }],
  householdSize: 1,
  householdIncome: 1,
};

it('reads a request with its dates, and writes it back unchanged', () => {
  const request = Transformer.transformGetRqwBenefitsRequestApiDtoToDomain(wire);
  expect(request.children[0]).toBeInstanceOf(Domain.ChildInfo);
  expect(request.children[0]?.dob?.equals(LocalDate.of(2021, 3, 3))).toBe(true);
  expect(Transformer.transformGetRqwBenefitsRequestApiDomainToDto(request)).toEqual(wire);
});

// Each row replaces whole members of `wire`. Names of enum members, such as 'FIRST_CHILD' or the
// helper function's name, must not pass as values.
it.each([
  [{}, []],
  [{ children: [] }, ['children']],
  [{ children: [{ order: 5 }, { order: 'FIRST_CHILD' }] }, ['children.0.order', 'children.1.order']],
  [{ householdSize: 0, householdIncome: 0 }, ['householdSize', 'householdIncome']],
  [{ gender: 'male', workingStatus: 'getMarriedMaleWorkingStatus' }, ['gender', 'workingStatus']],
])('a request with %o has the invalid fields %o', async (members, broken) => {
  const request = Transformer.transformGetRqwBenefitsRequestApiDtoToDomain({ ...wire, ...members });
  expect((await validateRecord(request)).map(({ path }) => path)).toEqual(broken);
});
