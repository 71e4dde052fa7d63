import { type ReactNode, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { CheckboxItem, Text, type Theme, ThemeSelector } from '@/design-system';
import { useTranslation } from '@/i18n/translate';
import { EventsKeys } from '@/i18n/translation-keys';
import type { FilterOption } from './filter-options';

interface FilterSectionProps {
  theme?: Theme;
  /** A translation key. */
  heading?: string;
  children: ReactNode;
}

export function FilterSection({ theme, heading, children }: FilterSectionProps) {
  const { Border } = ThemeSelector.getThemeStyle(theme).ViewColors.Page.Primary;
  const title = useTranslation(heading);
  return (
    <View style={[styles.section, { borderColor: Border }]}>
      {title !== undefined && (
        <Text.H4 theme={theme} weight="bold" accessibilityRole="header" style={styles.heading}>
          {title}
        </Text.H4>
      )}
      {children}
    </View>
  );
}

interface ChoiceProps<Key extends string> {
  theme?: Theme;
  currentState: readonly Key[];
  /** The option has been ticked or unticked. */
  onPress: (key: Key) => void;
}

function Choice<Key extends string>({ option, ...props }: ChoiceProps<Key> & { option: FilterOption<Key> }) {
  const { theme, currentState, onPress } = props;
  const label = useTranslation(option.label);
  return (
    <CheckboxItem
      theme={theme}
      identifier={option.key}
      label={option.text ?? label}
      subLabel={useTranslation(option.subLabel)}
      selected={currentState.includes(option.key)}
      onSelect={onPress}
      testID={option.key}
    />
  );
}

interface CheckboxSectionProps<Key extends string> extends ChoiceProps<Key> {
  heading: string;
  options: readonly FilterOption<Key>[];
  /** The others come into view with a link; all are there when it is missing. */
  numberOfAlwaysShownItem?: number;
  /** What that link says; a translation key. */
  viewMore?: string;
}

/** Options of which any number can be ticked. */
export function CheckboxSection<Key extends string>(props: CheckboxSectionProps<Key>) {
  const { heading, options, numberOfAlwaysShownItem, viewMore, ...choice } = props;
  const [isOpen, setOpen] = useState(false);
  const link = useTranslation(isOpen ? EventsKeys.labelViewLess : viewMore);
  return (
    <FilterSection theme={choice.theme} heading={heading}>
      {options.slice(0, isOpen ? undefined : numberOfAlwaysShownItem).map((option) => (
        <Choice key={option.key} option={option} {...choice} />
      ))}
      {link !== undefined && (
        <Text.Hyperlink
          theme={choice.theme}
          accessibilityRole="button"
          onPress={() => setOpen(!isOpen)}
          style={styles.link}
        >
          {link}
        </Text.Hyperlink>
      )}
    </FilterSection>
  );
}

const styles = StyleSheet.create({
  section: { paddingTop: 20, borderBottomWidth: 1 },
  heading: { marginBottom: 20 },
  link: { marginBottom: 24 },
});
