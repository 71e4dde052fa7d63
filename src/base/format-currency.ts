import { CurrencyUtils } from '@contracts/core/currency-utils';

/** "$ 1,234.50", whole amounts without cents; "" without an amount. */
export const formatCurrency = (amount?: number | null): string =>
  CurrencyUtils.convertNumberToCurrencyFormat(amount, { currencySymbolFormat: '$ ' });

/** Like `formatCurrency`, but without the space: "$1,234.50". */
export const inDollars = (amount?: number | null): string => CurrencyUtils.convertNumberToCurrencyFormat(amount);
