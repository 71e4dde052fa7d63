import { Text } from '../text';
import type { ValidationTextProps } from '../text/plain-text';

type ErrorLabelProps = Omit<ValidationTextProps, 'children' | 'weight'> & { message: string };

/** The error message below an input. */
export function ErrorLabel({ message, ...textProps }: ErrorLabelProps) {
  return (
    <Text.Validation.Failure testID="formComponentErrorMessage" {...textProps}>
      {message}
    </Text.Validation.Failure>
  );
}
