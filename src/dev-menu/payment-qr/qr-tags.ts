/** Describes an element of merchant-presented payment codes. */
interface QrTag {
  readonly name: string;
  /** Mandatory, optional or conditional. */
  readonly presence?: 'M' | 'O' | 'C';
  /** The elements that can be nested in this one. */
  readonly scheme?: QrTags;
}

/** Tags by id, or by a range of ids such as "02-51". */
type QrTags = Readonly<Record<string, QrTag>>;

const tags: QrTags = {
  '00': { name: 'Payload Format Indicator', presence: 'M' },
  '01': { name: 'Point of Initiation Method', presence: 'O' },
  '02-51': {
    name: 'Merchant Account Information',
    scheme: {
      '00': { name: 'Globally Unique Identifier', presence: 'M' },
      '01-63': { name: 'Context Specific Data' },
    },
  },
  '52': { name: 'Merchant Category Code', presence: 'M' },
  '53': { name: 'Transaction Currency', presence: 'M' },
  '54': { name: 'Transaction Amount', presence: 'C' },
  '55': { name: 'Tip or Convenience Indicator', presence: 'O' },
  '56': { name: 'Value of Convenience Fee Fixed', presence: 'C' },
  '57': { name: 'Value of Convenience Fee Percentage', presence: 'C' },
  '58': { name: 'Country Code', presence: 'M' },
  '59': { name: 'Merchant Name', presence: 'M' },
  '60': { name: 'Merchant City', presence: 'M' },
  '61': { name: 'Postal Code', presence: 'O' },
  '62': {
    name: 'Additional Data Field Template',
    presence: 'O',
    scheme: { '07': { name: 'Additional Data Field' } },
  },
  '63': { name: 'CRC', presence: 'M' },
  '64': { name: 'Merchant Information— Language Template', presence: 'O' },
  '65-79': { name: 'RFU for EMVCo', presence: 'O' },
  '80-99': { name: 'Unreserved Templates', presence: 'O' },
};

/** The whole number at the beginning of the text, or 0. */
export const leadingNumber = (text: string): number => Number.parseInt(text, 10) || 0;

/** Finds a tag by its id, or by the range that contains the id. */
function find(table: QrTags, id: string, ranges: readonly string[]): QrTag | undefined {
  if (Object.hasOwn(table, id)) return table[id];
  const number = leadingNumber(id);
  const range = ranges.find((it) => leadingNumber(it) <= number && number <= leadingNumber(it.slice(3)));
  return range && Object.hasOwn(table, range) ? table[range] : undefined;
}

export const getTag = (id: string): QrTag | undefined => find(tags, id, ['02-51', '65-79', '80-99']);

/** The tag of an element that is nested in the element `parentId`. */
export function getSubTag(parentId: string, id: string): QrTag | undefined {
  const scheme = getTag(parentId)?.scheme;
  return scheme && find(scheme, id, ['01-63', '65-79', '80-99']);
}

export const getTagName = (id: string): string | undefined => getTag(id)?.name;
