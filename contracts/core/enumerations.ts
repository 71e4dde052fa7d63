import { ErrorCodeV2, QELErrorV2 } from './error-codes';

type EnumMember = string | number;

/** The values of an enumeration, without its lookup functions, lists and reverse mappings. */
export type EnumValue<E> = Extract<E[Exclude<keyof E, 'fn' | number>], EnumMember>;
export type EnumKey<E> = { [K in keyof E]: K extends string ? (E[K] extends EnumMember ? K : never) : never }[keyof E];

const isMember = (value: unknown): value is EnumMember => typeof value === 'string' || typeof value === 'number';

function membersOf<E extends object>(enumeration: E) {
  const entries = Object.entries(enumeration).filter((entry): entry is [EnumKey<E>, EnumValue<E>] =>
    isMember(entry[1]),
  );
  const numeric = entries.some(([, value]) => typeof value === 'number');
  // A numeric enumeration also contains reverse mappings, from each number to its name.
  return { numeric, entries: numeric ? entries.filter(([, value]) => typeof value === 'number') : entries };
}

const textOf = (input: unknown) => (input === null || input === undefined ? '' : String(input));
const lookupKey = (input: unknown, numeric: boolean) =>
  numeric ? (typeof input === 'symbol' ? Number.NaN : Number(input)) : textOf(input);

function found<T>(result: T | undefined, input: unknown, strict: boolean): T | undefined {
  if (result === undefined && strict) {
    throw new QELErrorV2(ErrorCodeV2.SYS_INVALID_PARAM).setContextData(`Invalid enum value: ${String(input)}`);
  }
  return result;
}

function namesByValue<E extends object>(enumeration: E) {
  const { numeric, entries } = membersOf(enumeration);
  const names = new Map<unknown, EnumKey<E>>(entries.map(([name, value]) => [value, name]));
  return (input: unknown) => names.get(lookupKey(input, numeric));
}

export const EnumUtils = {
  keysFunc<E extends object>(enumeration: E): () => EnumKey<E>[] {
    const keys = membersOf(enumeration).entries.map(([name]) => name);
    return () => keys;
  },

  valuesFunc<E extends object>(enumeration: E): () => EnumValue<E>[] {
    const values = membersOf(enumeration).entries.map(([, value]) => value);
    return () => values;
  },

  toEnumValueFunc<E extends object>(enumeration: E, strict = false): (input: unknown) => EnumValue<E> | undefined {
    const { numeric, entries } = membersOf(enumeration);
    const fold = (key: unknown) => (typeof key === 'string' ? key.toUpperCase() : key);
    const values = new Map<unknown, EnumValue<E>>(entries.map(([, value]) => [fold(value), value]));
    return (input) => found(values.get(fold(lookupKey(input, numeric))), input, strict);
  },

  toEnumKeyFunc<E extends object>(enumeration: E, strict = false): (input: unknown) => EnumKey<E> | undefined {
    const nameOf = namesByValue(enumeration);
    return (input) => found(nameOf(input), input, strict);
  },

  toEnumDescFunc<E extends object>(
    enumeration: E,
    descriptions: { readonly [name: string]: string | undefined },
    strict = false,
  ): (input: unknown) => string | undefined {
    const nameOf = namesByValue(enumeration);
    const texts = new Map(Object.entries(descriptions));
    return (input) => found(texts.get(nameOf(input) ?? ''), input, strict);
  },
};

export interface EnumFunctions<E> {
  keys(): EnumKey<E>[];
  values(): EnumValue<E>[];
  toEnumKey(input: unknown): EnumKey<E> | undefined;
  toEnumValue(input: unknown): EnumValue<E> | undefined;
}

type ReverseEntries<M> = { readonly [K in keyof M as M[K] extends number ? M[K] : never]: K };

/**
 * Creates an enumeration with lookup functions in `fn`. `more` adds functions or replaces the default ones. Numbers are
 * also mapped back to their names. `fn` and functions in `members` aren't enumerable, so they never count as members.
 */
export function enumOf<
  const M extends Readonly<Record<string, EnumMember | (() => unknown)>>,
  F extends object = Record<never, never>,
>(
  members: M,
  more?: (fn: EnumFunctions<M>) => F,
): Readonly<M> & ReverseEntries<M> & { readonly fn: Omit<EnumFunctions<M>, keyof F> & F } {
  const table: Record<string, EnumMember> = {};
  for (const [name, value] of Object.entries(members)) {
    Object.defineProperty(table, name, { value, enumerable: isMember(value) });
    if (typeof value === 'number') table[value] = name;
  }
  const usual: EnumFunctions<M> = {
    keys: EnumUtils.keysFunc(members),
    values: EnumUtils.valuesFunc(members),
    toEnumKey: EnumUtils.toEnumKeyFunc(members),
    toEnumValue: EnumUtils.toEnumValueFunc(members),
  };
  Object.defineProperty(table, 'fn', { value: { ...usual, ...more?.(usual) } });
  return Object.freeze(table) as ReturnType<typeof enumOf<M, F>>;
}

/** The values of an enumeration or constant table, in the order of its members. */
export const convertEnumIntoArray = <E extends object>(enumeration: E): EnumValue<E>[] =>
  membersOf(enumeration).entries.map(([, value]) => value);
