import { StyleSheet, View } from 'react-native';
import { Scrollview, Text, type Theme, ThemeSelector, ViewStyles } from '@/design-system';
import { LabeledText } from '@/shared/widgets/labeled-text';
import { openRecordiaFaq } from './recordia-faq';

export interface RecordiaField {
  /** The label of the value. */
  field: string;
  message?: string | null;
}

/** Texts that are missing default to English ones. */
export interface RecordiaDetailsProps {
  theme?: Theme;
  title?: string;
  instructionMessage?: string;
  linkText?: string;
  arrFieldMessage: readonly RecordiaField[];
}

/** The body of a page with read-only person data. */
export function RecordiaDetails(props: RecordiaDetailsProps) {
  const { theme, title, instructionMessage, linkText, arrFieldMessage } = props;
  const { Background, Border } = ThemeSelector.getThemeStyle(theme).ViewColors.Section.Secondary;
  return (
    <Scrollview theme={theme} contentContainerStyle={styles.page}>
      <View style={styles.description}>
        <Text.H2 theme={theme} accessibilityRole="header">
          {title || 'Your Particulars'}
        </Text.H2>
        <Text.Body theme={theme}>
          {instructionMessage || 'The following fields are government-verified and not editable through this service.'}
        </Text.Body>
        <Text.Hyperlink theme={theme} weight="semi-bold" onPress={() => openRecordiaFaq()} style={styles.link}>
          {linkText || 'View Auvent Recordia FAQs'}
        </Text.Hyperlink>
      </View>
      <View style={[styles.details, { backgroundColor: Background, borderColor: Border }]}>
        {arrFieldMessage.map(({ field, message }) => (
          <LabeledText key={field} theme={theme} label={field} text={message} />
        ))}
      </View>
    </Scrollview>
  );
}

const styles = StyleSheet.create({
  page: { paddingBottom: 0 },
  description: { gap: 8, paddingBottom: 24 },
  link: { alignSelf: 'flex-start' },
  details: { ...ViewStyles.FullWidth, flexGrow: 1, gap: 16, paddingVertical: 24, borderTopWidth: 1 },
});
