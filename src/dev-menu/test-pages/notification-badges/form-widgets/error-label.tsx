/*
 * Shows a field's error message as small text in the error colour.
 */
import { Text } from 'react-native';
import { Colors, LabelStyles } from '@/shared/widgets/app-theme';

export const ErrorLabel = ({ message }: { message: string }) => (
  <Text testID="formComponentErrorMessage" style={[LabelStyles.small, { color: Colors.ERROR }]}>
    {message}
  </Text>
);
