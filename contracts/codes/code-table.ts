import type { EnumKey, EnumValue } from '../core';
import { EnumUtils } from './enum-utils';

type Members = Readonly<Record<string, string>>;

/** All lookups match codes only; only `toEnumValue` ignores letter case, so ask it first about a received code. */
export interface CodeTableFunctions<M> {
  keys(): readonly EnumKey<M>[];
  values(): readonly EnumValue<M>[];
  toEnumKey(code: unknown): EnumKey<M> | undefined;
  toEnumValue(code: unknown): EnumValue<M> | undefined;
  toEnumDesc(code: unknown): string | undefined;
}

export type CodeTable<M> = Readonly<M> & { readonly fn: CodeTableFunctions<M> };

/** Most tables are never asked, so their lists and lookups are built by the first call. */
function onFirstCall<A extends unknown[], R>(build: () => (...args: A) => R): (...args: A) => R {
  let lookup: ((...args: A) => R) | undefined;
  return (...args) => {
    lookup ??= build();
    return lookup(...args);
  };
}

/** Every caller gets the same list. */
function sharedList<T>(list: () => T[]): () => readonly T[] {
  return onFirstCall(() => {
    const shared = Object.freeze(list());
    return () => shared;
  });
}

/** A table from keys to codes. A description is its key with blanks, unless `descriptions` has another. */
export function codeTable<const M extends Members>(
  members: M,
  descriptions: { readonly [K in keyof M]?: string } = {},
): CodeTable<M> {
  const allDescriptions = () => ({
    ...Object.fromEntries(Object.keys(members).map((key) => [key, key.replaceAll('_', ' ')])),
    ...descriptions,
  });
  const fn: CodeTableFunctions<M> = {
    keys: sharedList(() => EnumUtils.keysFunc(members)()),
    values: sharedList(() => EnumUtils.valuesFunc(members)()),
    toEnumKey: onFirstCall(() => EnumUtils.toEnumKeyFunc(members)),
    toEnumValue: onFirstCall(() => EnumUtils.toEnumValueFunc(members)),
    toEnumDesc: onFirstCall(() => EnumUtils.toEnumDescFunc(members, allDescriptions())),
  };
  return Object.freeze({ ...members, fn: Object.freeze(fn) });
}

function readLines(text: string): CodeTable<Members> {
  const members: Record<string, string> = {};
  const descriptions: Record<string, string> = {};
  for (const line of text.trim().split('\n')) {
    const codeEnd = line.indexOf(' ');
    const description = line.slice(codeEnd + 1);
    const key = description
      .replaceAll("'", '')
      .replace(/[^A-Z]+/g, '_')
      .replace(/_$/, '');
    members[key] = line.slice(0, codeEnd);
    descriptions[key] = description;
  }
  return codeTable(members, descriptions);
}

/**
 * A long table, from lines of a code, a blank and a description. A key is its description without apostrophes, with one
 * underscore for all that stands between two words. The lines are read when the table is first used: at the start of the
 * app that would take longer than loading all other tables.
 */
export function codeTableOfLines(text: string): CodeTable<Members> {
  const table = onFirstCall(() => {
    const read = readLines(text);
    return () => read;
  });
  return new Proxy<CodeTable<Members>>(Object.create(null), {
    get: (_, key) => Reflect.get(table(), key),
    has: (_, key) => Reflect.has(table(), key),
    ownKeys: () => Reflect.ownKeys(table()),
    getOwnPropertyDescriptor: (_, key) => {
      const descriptor = Reflect.getOwnPropertyDescriptor(table(), key);
      // The empty target has none of the members, so they may not be reported as fixed.
      return descriptor && { ...descriptor, configurable: true };
    },
    defineProperty: () => false,
    deleteProperty: () => false,
  });
}
