/*
 * Supplies the pieces that showcase pages share: a section frame with heading and description, a
 * divider, handlers for samples, an image source and a text. The section chooses its heading by
 * key and leaves the samples themselves to its children.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { QELS3DomainUrl } from '@/base/environment';
import { Text, Theme, ThemeSelector } from '@/design-system';

export const samplePhotograph = { uri: `${QELS3DomainUrl}/design-system/sample-photograph.png` };

/** For samples that only need to be looked at. */
export const NOOP = () => {};

/**
 * Ignores its arguments, so it fits wherever a sample must supply a check that passes for every
 * input.
 */
export const acceptAll = () => true;

export const Divider = () => <View style={styles.divider} />;

interface SectionProps {
  title: string;
  titleKind?: 'H1' | 'H3';
  description: string;
  /** The weight of the description. */
  weight?: 'regular';
  children?: ReactNode;
}

/** Shows one component with its variants and states. */
export function Section({ title, titleKind = 'H3', description, weight, children }: SectionProps) {
  // The capital letter matters: JSX would take a lower-case name for a built-in element. Without
  // `titleKind` this is `Text.H3`.
  const Title = Text[titleKind];
  return (
    <View>
      <Title accessibilityRole="header" style={styles.title}>
        {title}
      </Title>
      <Text.H5 weight={weight} style={styles.description}>
        {description}
      </Text.H5>
      {children}
    </View>
  );
}

/**
 * The border colour is read once, when the module loads, and always from `THEME_1`.
 */
const styles = StyleSheet.create({
  divider: {
    height: 1,
    marginVertical: 16,
    backgroundColor: ThemeSelector.getThemeStyle(Theme.THEME_1).ViewColors.Page.Primary.Border,
  },
  title: { marginBottom: 8 },
  description: { marginBottom: 16 },
});

export const dropdownDescription =
  'The generic dropdown takes the look of its closed field as a parameter. Here it is given the look of a dropdown field.';
