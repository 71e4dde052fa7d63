import { Image, type ImageSourcePropType, StyleSheet, TouchableOpacity, View } from 'react-native';
import { Icons } from '../icons';
import { Text } from '../text';
import type { Theme } from '../theme';
import { chosen } from './block-selector-state';

type YesNoAnswer = 'yes' | 'no';

type YesNoSelectorProps = {
  /** Any value other than "yes" and "no" means that there is no answer yet. */
  value?: string | null;
  onPress: (answer: YesNoAnswer, id?: string) => void;
  /** Passed to `onPress` together with the answer. */
  id?: string;
  testID: string;
  accessibilityLabel?: string;
  theme?: Theme;
};

const { YesLineIcon, YesReverseIcon, NoLineIcon, NoReverseIcon } = Icons.Selector;

export function YesNoSelector({ value, onPress, id, testID, accessibilityLabel, theme }: YesNoSelectorProps) {
  const renderButton = (
    answer: YesNoAnswer,
    label: string,
    line: ImageSourcePropType,
    reverse: ImageSourcePropType,
  ) => {
    const selected = value === answer;
    const name = `${testID}${label}${selected ? 'Selected' : ''}`;
    return (
      <TouchableOpacity
        accessibilityRole="button"
        {...chosen(selected)}
        testID={name}
        onPress={() => (id === undefined ? onPress(answer) : onPress(answer, id))}
        style={styles.button}
      >
        <Image source={selected ? reverse : line} resizeMode="contain" style={styles.picture} />
        <Text.Body theme={theme} weight={selected ? 'bold' : 'default'} style={styles.label}>
          {label}
        </Text.Body>
      </TouchableOpacity>
    );
  };
  return (
    <View testID={testID} accessibilityLabel={accessibilityLabel} style={styles.row}>
      {renderButton('yes', 'Yes', YesLineIcon, YesReverseIcon)}
      <View style={styles.spacer} />
      {renderButton('no', 'No', NoLineIcon, NoReverseIcon)}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', justifyContent: 'center', alignItems: 'center' },
  spacer: { width: 68 },
  button: { paddingHorizontal: 12 },
  picture: { width: 56, height: 56, marginBottom: 4 },
  label: { textAlign: 'center' },
});
