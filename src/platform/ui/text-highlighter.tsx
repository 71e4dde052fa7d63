import { type StyleProp, Text, type TextProps, type TextStyle } from 'react-native';

interface HighlightRun {
  text: string;
  marked: boolean;
}

interface TextHighlighterProps extends Omit<TextProps, 'children'> {
  textToHighlight: string;
  /** Every occurrence in the text is highlighted, in any letter case. Empty words are ignored. */
  searchWords: readonly string[];
  highlightStyle?: StyleProp<TextStyle>;
}

/** Splits a text into marked and unmarked parts. Words are taken literally. If several match, the longest one wins. */
export function highlightRuns(text: string, words: readonly string[]): HighlightRun[] {
  const patterns = words
    .filter((word) => word.trim() !== '')
    .sort((a, b) => b.length - a.length)
    .map((word) => word.replace(/[.*+?^${}()|[\]\\]/g, '\\$&'));
  if (patterns.length === 0) return text === '' ? [] : [{ text, marked: false }];
  // With one capturing group, `split` puts the matches at the odd positions.
  return text
    .split(new RegExp(`(${patterns.join('|')})`, 'iu'))
    .map((run, index) => ({ text: run, marked: index % 2 === 1 }))
    .filter((run) => run.text !== '');
}

export function TextHighlighter({ textToHighlight, searchWords, highlightStyle, ...textProps }: TextHighlighterProps) {
  return (
    <Text {...textProps}>
      {highlightRuns(textToHighlight, searchWords).map((run, index) =>
        run.marked ? (
          <Text key={index} style={highlightStyle}>
            {run.text}
          </Text>
        ) : (
          run.text
        ),
      )}
    </Text>
  );
}
