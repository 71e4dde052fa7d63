import { Text, type Theme } from '@/design-system';

export const RegisteredCentresCount = ({ count, theme }: { count: number; theme: Theme }) => (
  <Text.Body theme={theme}>
    You have previously indicated interest for this child in
    <Text.Body theme={theme} weight="semi-bold">{` ${count} preschool centre(s)`}</Text.Body>.
  </Text.Body>
);
