/*
 * Lays out a header, a bulleted list, an optional footer and a disclaimer in one column, all drawn
 * in the theme that is passed in.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Text, type Theme } from '@/design-system';

interface UsageBulletsProps {
  header: string;
  /**
   * Each text doubles as its React key, so no two may be equal. Positions count from one: the
   * first of three gets index 1.
   */
  bulletItems: readonly string[];
  footer?: ReactNode;
  disclaimer: string;
  theme: Theme;
}

/** Explains what an estimate is based on. */
export const UsageBullets = ({ header, bulletItems, footer, disclaimer, theme }: UsageBulletsProps) => (
  <View style={styles.notes}>
    <Text.H5 theme={theme}>{header}</Text.H5>
    <View>
      {bulletItems.map((item, index) => (
        <Text.H5
          key={item}
          theme={theme}
          weight="regular"
          bulleted
          readOrder
          index={index + 1}
          totalNumber={bulletItems.length}
        >
          {item}
        </Text.H5>
      ))}
    </View>
    {footer}
    <Text.XSmall theme={theme}>{disclaimer}</Text.XSmall>
  </View>
);

const styles = StyleSheet.create({ notes: { gap: 12 } });
