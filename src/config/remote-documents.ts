import { isRecord, type UnknownRecord } from '@/base/unknown-values';

/**
 * Reads a value of unknown type, or returns undefined. Operators write the remote documents by hand, and a public
 * network may answer with a page of its own, so no document can be trusted. Lists leave out the elements that can't be
 * read, and records the optional members. If a needed member can't be read, the whole record is undefined.
 *
 *     const readQuestions = listOf(recordOf({ title: text }, { answers: listOf(text) }));
 */
export type Reader<T> = (value: unknown) => T | undefined;

/** Rejects an empty text: as an address pattern, it would match every address. */
export const text: Reader<string> = (value) => (typeof value === 'string' && value ? value : undefined);
export const number: Reader<number> = (value) => (Number.isFinite(value) ? Number(value) : undefined);
export const yesOrNo: Reader<boolean> = (value) => (typeof value === 'boolean' ? value : undefined);

export const anyRecord: Reader<UnknownRecord> = (value) => (isRecord(value) ? value : undefined);

/** For records with a converter in the contracts. */
export const convertedBy =
  <T extends object>(convert: (dto: unknown) => T): Reader<T> =>
  (value) =>
    isRecord(value) ? convert(value) : undefined;

export const listOf =
  <T extends {}>(read: Reader<T>) =>
  (value: unknown): T[] =>
    Array.isArray(value) ? value.map(read).filter((element) => element !== undefined) : [];

type Readers<T> = { readonly [K in keyof T]-?: Reader<T[K]> };

function readMembers<T extends object>(readers: Readers<T>, record: Record<string, unknown>): Partial<T> {
  const members: Partial<T> = {};
  for (const name in readers) {
    const member = readers[name](record[name]);
    if (member !== undefined) members[name] = member;
  }
  return members;
}

const hasAll = <T extends object>(members: Partial<T>, readers: Readers<T>): members is T =>
  Object.keys(members).length === Object.keys(readers).length;

/** Undefined if one of the `needed` members can't be read. Leaves out members without a reader. */
export const recordOf =
  <Needed extends object, More extends object = object>(needed: Readers<Needed>, more?: Readers<More>) =>
  (value: unknown): (Needed & Partial<More>) | undefined => {
    if (!isRecord(value)) return undefined;
    const members = readMembers(needed, value);
    const others: Partial<More> = more ? readMembers(more, value) : {};
    return hasAll(members, needed) ? { ...members, ...others } : undefined;
  };

export const inEachLanguage = <T extends {}>(read: Reader<T>) =>
  recordOf({}, { EN: read, ZH: read, MS: read, TA: read });
