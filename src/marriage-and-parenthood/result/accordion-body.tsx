import { StyleSheet, View } from 'react-native';
import { Text, type Theme } from '@/design-system';

export interface Amount {
  /** Shown before the value. */
  label?: string;
  value?: string;
  subLabel?: string;
}

interface AccordionBodyProps {
  title?: string;
  amount?: Amount;
  content?: string;
  theme: Theme;
}

/** Shows the name, the amount and the description of a scheme. */
export function AccordionBody({ title, amount, content, theme }: AccordionBodyProps) {
  const { label = '', value = '', subLabel } = amount ?? {};
  const hasAmount = Boolean(label || value || subLabel);
  return (
    <View>
      {Boolean(title || hasAmount) && (
        <View style={styles.line}>
          <Text.Body theme={theme} weight="semi-bold" style={styles.title}>
            {title}
          </Text.Body>
          {hasAmount && (
            <View style={styles.amount}>
              <Text.Body theme={theme} style={styles.figure}>
                {label} <Text.H4 theme={theme}>{value}</Text.H4>
              </Text.Body>
              {subLabel ? (
                <Text.XSmall theme={theme} style={styles.figure}>
                  {subLabel}
                </Text.XSmall>
              ) : null}
            </View>
          )}
        </View>
      )}
      {content ? <Text.Body theme={theme}>{content}</Text.Body> : null}
    </View>
  );
}

const styles = StyleSheet.create({
  line: { flexDirection: 'row', justifyContent: 'space-between', alignItems: 'baseline', marginBottom: 8 },
  title: { flex: 1 },
  amount: { maxWidth: '45%', marginLeft: 16 },
  figure: { textAlign: 'right' },
});
