import { type EnumValue, enumOf } from './enumerations';

const CentsDisplay = enumOf({ ALWAYS: 'always', NEVER: 'never', IF_EXISTS: 'if_exists' });
type CentsDisplay = EnumValue<typeof CentsDisplay>;

interface CurrencyOptions {
  centsDisplay?: CentsDisplay;
  currencySymbolFormat?: string;
}

function digitsOf(amount: number, centsDisplay: CentsDisplay): string {
  if (centsDisplay === CentsDisplay.NEVER) return String(Math.trunc(amount) || 0);
  if (centsDisplay === CentsDisplay.IF_EXISTS && Number.isInteger(amount)) return String(amount);
  return amount.toFixed(2);
}

export const CurrencyUtils = {
  CentsDisplay,

  convertNumberToCurrencyFormat(amount: unknown, options: CurrencyOptions = {}): string {
    if (typeof amount !== 'number' || Number.isNaN(amount)) return '';
    const { centsDisplay = CentsDisplay.IF_EXISTS, currencySymbolFormat = '$' } = options;
    return currencySymbolFormat + digitsOf(amount, centsDisplay).replace(/\B(?=(\d{3})+(?!\d))/g, ',');
  },
};
