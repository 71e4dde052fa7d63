import { fail, PASS, type RuleCheck, ruleOf } from '../core/value-rules';

/** An item to pay for. Other members are sent unchanged. */
export interface LineItem {
  quantity: number;
  /** In dollars: 0.5 is fifty cents. */
  unitPrice: number;
  [member: string]: unknown;
}

const MIN_CENTS = 50;
const MAX_CENTS = 99_999_999;

function priceOf(item: unknown): number {
  const { quantity, unitPrice }: Partial<Record<string, unknown>> = Object(item);
  return typeof quantity === 'number' && typeof unitPrice === 'number' ? quantity * unitPrice : Number.NaN;
}

/** Checks the total of the list. A single item without a price makes the list invalid. */
export const isValidLineItem: RuleCheck<object> = async (value) => {
  if (!Array.isArray(value) || value.length === 0) return fail('should be defined');
  const total = value.reduce<number>((sum, item) => sum + priceOf(item), 0);
  const cents = Math.round(total * 100);
  return cents >= MIN_CENTS && cents <= MAX_CENTS ? PASS : { pass: false };
};

export const IsValidLineItem = ruleOf(
  'IsValidLineItem',
  'total amount should between $0.50 and $999,999.99',
  isValidLineItem,
);
