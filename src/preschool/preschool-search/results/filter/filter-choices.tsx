import { View } from 'react-native';
import { CheckboxItem, RadioButtonGroup, type Theme } from '@/design-system';

interface Choice<Key extends string> {
  key: Key;
  label: string;
  subLabel?: string;
}

/** Options in the order of the keys. Keys without a label are left out. */
export const choicesOf = <Key extends string>(
  keys: readonly Key[],
  labels: Readonly<Partial<Record<Key, string>>>,
): Choice<Key>[] =>
  keys.flatMap((key) => {
    const label = labels[key];
    return label === undefined ? [] : [{ key, label }];
  });

export interface CheckboxesProps<Key extends string> {
  theme?: Theme;
  currentState: readonly Key[];
  onPress: (key: Key, checked: boolean) => void;
}

export function Checkboxes<Key extends string>(props: CheckboxesProps<Key> & { choices: readonly Choice<Key>[] }) {
  const { theme, choices, currentState, onPress } = props;
  return choices.map(({ key, label }) => (
    <View key={key} testID="checkBoxItem">
      <CheckboxItem
        theme={theme}
        identifier={key}
        label={label}
        selected={currentState.includes(key)}
        onSelect={onPress}
      />
    </View>
  ));
}

export interface RadioButtonsProps<Key extends string> {
  theme?: Theme;
  currentState: Key | null | undefined;
  onPress: (key: Key) => void;
}

export function RadioButtons<Key extends string>(props: RadioButtonsProps<Key> & { choices: readonly Choice<Key>[] }) {
  const { theme, choices, currentState, onPress } = props;
  return (
    <RadioButtonGroup
      theme={theme}
      testID="radioButtonGroup"
      options={choices}
      selectedKey={currentState ?? undefined}
      onSelect={(chosen) => {
        const choice = choices.find(({ key }) => key === chosen);
        if (choice) onPress(choice.key);
      }}
    />
  );
}
