import type { EnumKey, EnumValue } from '../core';
import { EnumUtils } from './enum-utils';

type Members = Readonly<Record<string, string>>;

/** All lookups take a code. Only `toEnumValue` ignores letter case, so pass received codes through it first. */
export interface CodeTableFunctions<M> {
  keys(): readonly EnumKey<M>[];
  values(): readonly EnumValue<M>[];
  toEnumKey(code: unknown): EnumKey<M> | undefined;
  toEnumValue(code: unknown): EnumValue<M> | undefined;
  toEnumDesc(code: unknown): string | undefined;
}

export type CodeTable<M> = Readonly<M> & { readonly fn: CodeTableFunctions<M> };

/** Builds a lookup or list at the first call, because most tables are never used. */
function onFirstCall<A extends unknown[], R>(build: () => (...args: A) => R): (...args: A) => R {
  let lookup: ((...args: A) => R) | undefined;
  return (...args) => {
    lookup ??= build();
    return lookup(...args);
  };
}

/** Every caller gets the same frozen list. */
function sharedList<T>(list: () => T[]): () => readonly T[] {
  return onFirstCall(() => {
    const shared = Object.freeze(list());
    return () => shared;
  });
}

/** Creates a table of codes by key. A code's description is its key with spaces, unless `descriptions` has another. */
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
 * Creates a long table from lines that consist of a code, a space and a description. The key is the description without
 * apostrophes, with one underscore in place of all other characters between two words. The lines are parsed at first
 * use: at app start, this would take longer than loading all other tables.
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
      // A proxy may only report a non-configurable property if its target has it, and this target is empty.
      return descriptor && { ...descriptor, configurable: true };
    },
    defineProperty: () => false,
    deleteProperty: () => false,
  });
}
