import { StyleSheet, View } from 'react-native';
import { BlockSelector, Text, type Theme } from '@/design-system';

interface QnaSectionProps<Answer extends string> {
  title: string;
  answers: readonly Answer[];
  selected: Answer | null;
  labelOf: (answer: Answer) => string;
  onSelect: (answer: Answer) => void;
  /** Prefix for the test id of each answer. */
  name: string;
  hasTwoColumns?: boolean;
  theme: Theme;
}

/** A question with a block for each answer. */
export function QnaSection<Answer extends string>(props: QnaSectionProps<Answer>) {
  const { title, answers, selected, labelOf, onSelect, name, hasTwoColumns = false, theme } = props;
  return (
    <View style={styles.section}>
      <Text.H4 theme={theme} style={styles.title}>
        {title}
      </Text.H4>
      <View style={[styles.answers, hasTwoColumns && styles.columns]}>
        {answers.map((answer) => {
          const isSelected = answer === selected;
          const label = labelOf(answer);
          return (
            <BlockSelector
              key={answer}
              theme={theme}
              title={label}
              showIcon={false}
              selected={isSelected}
              accessibilityLabel={isSelected ? `${label}, Selected` : label}
              testID={`${name}-${answer}${isSelected ? '_Selected' : ''}`}
              onPress={() => onSelect(answer)}
              style={hasTwoColumns && styles.column}
            />
          );
        })}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  section: { marginBottom: 32 },
  title: { marginBottom: 12 },
  answers: { gap: 12 },
  columns: { flexDirection: 'row', flexWrap: 'wrap' },
  column: { flexBasis: '40%' },
});
