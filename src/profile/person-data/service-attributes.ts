import { isRecord, ownMember, type UnknownRecord } from '@/base/unknown-values';

/** The person-data service wraps every attribute in a small object: {value}, or {code, desc}. Any of them may be missing. */
export type ServiceRecord = UnknownRecord;

/** The records of a list; nothing else in it counts. */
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

/** The code as its table writes it: null without the attribute, undefined when the table lacks the code. */
export function codeOf<C>(record: unknown, name: string, table: { fn: { toEnumValue(code: unknown): C } }): C | null {
  const attribute = ownMember(record, name);
  return attribute ? table.fn.toEnumValue(ownMember(attribute, 'code')) : null;
}
