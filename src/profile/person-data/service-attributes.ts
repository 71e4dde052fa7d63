import { isRecord, ownMember, type UnknownRecord } from '@/base/unknown-values';

/** The person-data service wraps each attribute: `{ value }`, or `{ code, desc }`. Any of these can be missing. */
export type ServiceRecord = UnknownRecord;

/** Returns the records in a list, and leaves out everything else. */
export const attributesOf = (list: unknown): ServiceRecord[] => (Array.isArray(list) ? list.filter(isRecord) : []);

/** Null without a value. */
export function textOf(record: unknown, name: string): string | null {
  const value = ownMember(ownMember(record, name), 'value');
  return typeof value === 'string' || typeof value === 'number' ? String(value) : null;
}

export function numberOf(record: unknown, name: string): number | undefined {
  const text = textOf(record, name);
  return text?.trim() && Number.isFinite(Number(text)) ? Number(text) : undefined;
}

/** Converts a code with its table. Null without the attribute, undefined if the table doesn't contain the code. */
export function codeOf<C>(record: unknown, name: string, table: { fn: { toEnumValue(code: unknown): C } }): C | null {
  const attribute = ownMember(record, name);
  return attribute ? table.fn.toEnumValue(ownMember(attribute, 'code')) : null;
}
