import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Accordion, type Theme } from '@/design-system';

interface ResultAccordionProps {
  title: string;
  children: ReactNode;
  theme: Theme;
}

/** A section of the result. It is closed at first. */
export const ResultAccordion = ({ title, children, theme }: ResultAccordionProps) => (
  <Accordion theme={theme} title={title} accessibilityLabel={title} testID="accordion" readOutRegion>
    <View style={styles.content}>{children}</View>
  </Accordion>
);

const styles = StyleSheet.create({ content: { paddingHorizontal: 20, paddingVertical: 24 } });
