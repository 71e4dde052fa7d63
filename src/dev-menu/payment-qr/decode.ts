import { computeCRC } from './compute-crc';
import { getSubTag, getTag, leadingNumber } from './qr-tags';

interface QrElement {
  readonly id: string;
  readonly name: string;
  readonly len: number;
  /** A text, or the nested elements. */
  readonly data: string | QrElements;
}

/** Elements by id. If an id is repeated, the last element counts. */
export type QrElements = { readonly [id: string]: QrElement };

/** Only the data of the elements, by id. */
type PlainQrElements = { readonly [id: string]: string | PlainQrElements };

const CRC_LENGTH = 4;

/** Only logs a wrong checksum, because the elements may still be readable. */
function validate(text: string): void {
  const input = text.slice(0, -CRC_LENGTH);
  if (computeCRC(input) === text.slice(-CRC_LENGTH)) return;
  console.log('CRC - Checksum validation failed.');
}

/** Reads elements up to the first invalid one. */
function read(text: string, parentId?: string): QrElements {
  const elements: Record<string, QrElement> = {};
  let rest = text;
  while (rest) {
    const id = rest.slice(0, 2);
    const len = leadingNumber(rest.slice(2, 4));
    const value = rest.slice(4, 4 + len);
    const tag = parentId === undefined ? getTag(id) : getSubTag(parentId, id);
    if (len <= 0 || value.length < len || !tag) break;
    const inner = read(value, id);
    elements[id] = { id, name: tag.name, len, data: Object.keys(inner).length > 0 ? inner : value };
    rest = rest.slice(4 + len);
  }
  return elements;
}

const toPlain = (elements: QrElements): PlainQrElements =>
  Object.fromEntries(
    Object.values(elements).map(({ id, data }) => [id, typeof data === 'string' ? data : toPlain(data)]),
  );

/** Reads the elements of a merchant-presented payment code. Never throws: elements that can't be read are left out. */
export function decode(text: string, plain?: false): QrElements;
export function decode(text: string, plain: boolean): QrElements | PlainQrElements;
export function decode(text: string, plain = false): QrElements | PlainQrElements {
  validate(text);
  const elements = read(text);
  return plain ? toPlain(elements) : elements;
}
