import { View } from 'react-native';
import { testPropsWithTestIdByOS } from '@/base/test-props';
import { Text, type Theme } from '@/design-system';
import { generateAgeString } from '@/profile/person-data/recordia-dates';
import type { UserChild } from '@/profile/person-data/recordia-person';

interface Props {
  child: UserChild;
  /** Only set in a list of children. */
  index?: number;
  theme?: Theme;
}

/** Shows a child's name and age. */
export function ChildInfo({ child, index, theme }: Props) {
  const prefix = index ? `child-${index}` : 'child';
  return (
    <View>
      <Text.Body {...testPropsWithTestIdByOS(`${prefix}-name`)} theme={theme}>
        {child.name}
      </Text.Body>
      <Text.Body {...testPropsWithTestIdByOS(`${prefix}-dob`)} theme={theme}>
        {generateAgeString(child.dob)}
      </Text.Body>
    </View>
  );
}
