import { describe, expect, it } from 'vitest';
import {
  ApiRecord,
  ArrayNotEmpty,
  assertValidations,
  Exists,
  enumOf,
  extending,
  IncompatibleWith,
  Is,
  IsEnum,
  IsInt,
  IsISO8601,
  IsLatitude,
  IsNotEmpty,
  IsOptional,
  IsOptionalIf,
  IsString,
  MustBeNumber,
  MustBeString,
  NavigationAction,
  Type,
  ValidateIf,
  ValidateNested,
  validateRecord,
  when,
} from '.';

const Kind = enumOf({ CARD: 'card', CASH: 'cash' });

class Payee extends ApiRecord<Payee> {
  @IsNotEmpty() name!: string;
}

class Payment extends ApiRecord<Payment> {
  @IsEnum(Kind) kind!: string;
  @Exists({ if: when<Payment>((it) => it.kind === 'card') }) @IsString({ isOptional: true }) cardNumber?: string;
  @IsOptionalIf(when<Payment>((it) => it.kind === 'cash')) @MustBeString() bank?: string;
  @ValidateNested() @Type(() => Payee) payees?: Payee[];
  @IsString({ maxLength: 3 }, { each: true }) tags?: string[];
}

const failures = async (record: object, ...groups: string[]) =>
  (await validateRecord(record, { groups })).map(({ path, rule, message }) => `${path} ${rule}: ${message}`);

describe('validation', () => {
  it('reports every failed rule with its path, also in nested records', async () => {
    const payment = new Payment({
      kind: 'card',
      tags: ['ok', 'too long'],
      payees: [new Payee({ name: 'Ann' }), JSON.parse('{"name":""}'), JSON.parse('"Bob"')],
    });
    expect(await failures(payment)).toEqual([
      'cardNumber Exists: should not be missing',
      'bank MustBeString: should be a string',
      'payees.1.name IsNotEmpty: should not be empty',
      'payees.2 ValidateNested: should be a record',
      'tags IsString: should have length less than or equals to 3',
    ]);
  });

  it('skips fields by their conditions, but checks a present value', async () => {
    expect(await failures(new Payment({ kind: 'cash', tags: [] }))).toEqual([]);
    expect(await failures(Object.assign(new Payment({ kind: 'cash', tags: [] }), { bank: 5 }))).toHaveLength(1);
    expect(await failures(new Payment({ kind: 'coins', bank: 'x', tags: [] }))).toEqual([
      'kind IsEnum: should be one of: card,cash',
    ]);
  });

  it('chooses rules by group', async () => {
    class Grouped extends ApiRecord<Grouped> {
      @IsNotEmpty() always?: string;
      @IsNotEmpty({ groups: [] }) ungrouped?: string;
      @IsNotEmpty({ groups: ['draft', 'full'] }) named?: string;
      @IsOptional({ groups: ['draft'] }) @MustBeNumber() salary?: number;
    }
    const paths = async (...groups: string[]) =>
      (await validateRecord(new Grouped(), { groups })).map(({ path }) => path);
    expect(await paths()).toEqual(['always', 'ungrouped', 'salary']);
    expect(await paths('draft')).toEqual(['always', 'named']);
    expect(await paths('other')).toEqual(['always', 'salary']);
  });

  it('inherits rules, and lets a subclass override them', async () => {
    class Base extends ApiRecord<Base> {
      @IsString({ maxLength: 2 }) code!: string;
      @IsInt() count!: number;
    }
    class Derived extends extending(Base)<Derived> {
      @IsString({ maxLength: 5 }) override code!: string;
      @IsNotEmpty() label!: string;
    }
    expect(await failures(new Derived({ code: 'abcd', count: 1.5 }))).toEqual([
      'count IsInt: should be an integer',
      'label IsNotEmpty: should not be empty',
    ]);
    expect(await failures(new Base({ code: 'abcd', count: 1 }))).toHaveLength(1);
  });

  it('rejects with all failures', async () => {
    await expect(assertValidations(new NavigationAction({ route: '' }))).rejects.toEqual([
      { path: 'route', rule: 'IsNotEmpty', message: 'should not be empty' },
    ]);
    await expect(assertValidations(new NavigationAction({ route: 'home', viewType: 'web' }))).resolves.toBeUndefined();
  });

  it('runs the general rules', async () => {
    class General extends ApiRecord<General> {
      @Is({ condition: (value) => value !== 'no', message: 'should not be no' }) answer?: string;
      @IncompatibleWith({ siblings: ['url'], isOptional: true }) ids?: string[];
      @ValidateIf(when<General>((it) => it.url !== '')) @MustBeString() url?: string;
      @IsISO8601({ message: 'bad date' }) at?: string;
      @IsLatitude() latitude?: unknown;
      @ArrayNotEmpty() list?: unknown[];
    }
    const good = { answer: 'yes', ids: ['a'], url: '', at: '2024-02-29T10:00:00.5+08:00', latitude: '-1.5', list: [0] };
    expect(await failures(new General(good))).toEqual([]);
    const bad = { answer: 'no', ids: ['a'], url: 'x', at: '2023-02-29', latitude: 91, list: [] };
    expect(await failures(new General(bad))).toEqual([
      'answer Is: should not be no',
      'ids IncompatibleWith: should not be given together with url',
      'at IsISO8601: bad date',
      'latitude IsLatitude: should be a latitude',
      'list ArrayNotEmpty: should not be an empty array',
    ]);
  });
});
