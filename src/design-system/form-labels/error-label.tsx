import { useEffect } from 'react';
import { announceOnPhones } from '@/platform/accessibility';
import { Text } from '../text';
import type { ValidationTextProps } from '../text/plain-text';

type ErrorLabelProps = Omit<ValidationTextProps, 'children' | 'weight'> & {
  message: string;
  /** The label of the input. */
  label?: string;
};

/** The error message below an input. Screen readers announce it when it appears, because they may be elsewhere on the page. */
export function ErrorLabel({ message, label, ...textProps }: ErrorLabelProps) {
  useEffect(() => announceOnPhones(label ? `${label}: ${message}` : message), [message, label]);
  return (
    <Text.Validation.Failure testID="formComponentErrorMessage" {...textProps}>
      {message}
    </Text.Validation.Failure>
  );
}
