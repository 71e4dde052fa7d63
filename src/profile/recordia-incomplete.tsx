import type { ReactNode } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import { useAppSelector } from '@/base/hooks';
import { getTheme } from '@/base/profile-state';
import { AlertBox, BarSelector, Text, ViewStyles } from '@/design-system';
import { openRecordiaFaq } from './recordia-faq';

interface RecordiaIncompleteProps {
  title: string;
  description: string;
  /** The missing data, one line for each item. */
  children: ReactNode;
  /** Tells the user when a correction takes effect. */
  information: string;
  linkLabel: string;
  onPressLink?: () => void;
}

/** The contents of a modal that asks the user to complete their person data before they can register. */
export function RecordiaIncomplete(props: RecordiaIncompleteProps) {
  const { title, description, children, information, linkLabel, onPressLink = () => openRecordiaFaq() } = props;
  const theme = useAppSelector(getTheme);
  return (
    <ScrollView contentContainerStyle={styles.page}>
      <Text.H2 theme={theme} weight="light" style={styles.title} accessibilityRole="header">
        {title}
      </Text.H2>
      <Text.Body theme={theme}>{description}</Text.Body>
      <AlertBox theme={theme} type="error" style={styles.missing}>
        {children}
      </AlertBox>
      <Text.Body theme={theme} style={styles.information}>
        {information}
      </Text.Body>
      <BarSelector
        theme={theme}
        type="slim"
        title={linkLabel}
        textStyle="hyperlink"
        accessibilityRole="link"
        onPress={onPressLink}
      />
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  page: { paddingVertical: 24, paddingHorizontal: ViewStyles.Page.paddingHorizontal },
  title: { marginBottom: 16 },
  missing: { marginVertical: 24 },
  information: { marginBottom: 40 },
});
