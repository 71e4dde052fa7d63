import { StyleSheet, View } from 'react-native';
import { Text, type Theme } from '@/design-system';
import { LabeledText } from '@/shared/widgets/labeled-text';
import type { GridItem } from './grid-section';

interface EditLinkProps {
  /** Tells screen readers what the link edits, because the page has several such links. */
  subject: string;
  onPress: () => void;
  theme: Theme;
}

export const EditLink = ({ subject, onPress, theme }: EditLinkProps) => (
  <Text.Hyperlink
    theme={theme}
    weight="semi-bold"
    testID="editButton"
    accessibilityLabel={`Edit ${subject}`}
    onPress={onPress}
    style={styles.link}
  >
    Edit
  </Text.Hyperlink>
);

interface EditableSectionProps extends EditLinkProps {
  items: readonly (GridItem & { testID?: string })[];
}

/** A column of labelled values, with a link that edits them all. */
export const EditableSection = ({ items, ...linkProps }: EditableSectionProps) => (
  <View style={styles.section}>
    <View style={styles.items}>
      {items.map((item) => (
        <LabeledText key={item.label} theme={linkProps.theme} {...item} />
      ))}
    </View>
    <EditLink {...linkProps} />
  </View>
);

const styles = StyleSheet.create({
  // Makes the touch area larger than the word.
  link: { padding: 8, margin: -8 },
  section: { flexDirection: 'row', alignItems: 'flex-start', paddingTop: 24, paddingBottom: 40 },
  items: { flex: 1, gap: 24, marginRight: 16 },
});
