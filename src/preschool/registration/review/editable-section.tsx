import { StyleSheet, View } from 'react-native';
import { Text, type Theme } from '@/design-system';
import { LabeledText } from '@/shared/widgets/labeled-text';
import type { GridItem } from './grid-section';

interface EditLinkProps {
  /** What is edited, for screen readers: the page has several such links. */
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

/** Labelled values below each other, the first one beside the link that changes them all. */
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
  // The room around the word takes the touch as well.
  link: { padding: 8, margin: -8 },
  section: { flexDirection: 'row', alignItems: 'flex-start', paddingTop: 24, paddingBottom: 40 },
  items: { flex: 1, gap: 24, marginRight: 16 },
});
