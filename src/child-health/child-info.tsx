import { View } from 'react-native';
import { testPropsWithTestIdByOS } from '@/base/test-props';
import { Text, type Theme } from '@/design-system';
import { generateAgeString } from '@/profile/person-data/recordia-dates';
import type { UserChild } from '@/profile/person-data/recordia-person';

interface Props {
  child: UserChild;
  /** Among several children. */
  index?: number;
  theme?: Theme;
}

/** Name and age. */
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
