import { TextField, type Theme } from '@/design-system';
import { os } from '@/platform/device';
import { maskAmount, onCurrencyInputChange } from './currency-amount';

interface AmountFieldProps {
  theme: Theme;
  /** For screen readers only: the page shows the label itself. */
  label: string;
  errorMsg: string | null;
  onChange: (amount: number | null) => void;
}

/** A text field for dollars and cents. It has the focus as soon as its page opens. */
export const AmountField = ({ theme, label, errorMsg, onChange }: AmountFieldProps) => (
  <TextField
    theme={theme}
    testID="input"
    prefix="$"
    mask={maskAmount}
    autoFocus
    contextMenuHidden
    inputMode="decimal"
    keyboardType={os === 'ios' ? 'numeric' : 'decimal-pad'}
    textInputAccessibility={{ accessibilityLabel: label }}
    errorMsg={errorMsg}
    updateValue={(text) => onChange(onCurrencyInputChange(text))}
  />
);
