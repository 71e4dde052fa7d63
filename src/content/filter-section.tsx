import { type ReactNode, useMemo, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Button, CheckboxItem, Scrollview, Text, type Theme, ThemeSelector, ViewStyles } from '@/design-system';
import { useTranslation } from '@/i18n/translate';

export interface FilterOption<Key extends string> {
  readonly key: Key;
  /** A translation key, like the one below. */
  readonly label?: string;
  readonly subLabel?: string;
  /** The same in every language. */
  readonly text?: string;
}

interface FilterFormProps {
  theme?: Theme;
  /** A translation key. */
  applyLabel: string;
  apply: () => void;
  /** The sections. */
  children: ReactNode;
}

/** Nothing of what is chosen in it counts before the press on its button. */
export function FilterForm({ theme, applyLabel, apply, children }: FilterFormProps) {
  const { Background, Border } = ThemeSelector.getThemeStyle(theme).ViewColors.Page.Primary;
  return (
    <View style={styles.form}>
      <Scrollview theme={theme} keyboardShouldPersistTaps="handled" contentContainerStyle={styles.sections}>
        {children}
      </Scrollview>
      <View style={[styles.footer, { backgroundColor: Background, borderColor: Border }]}>
        <Button theme={theme} title={useTranslation(applyLabel)} testID="apply-button" onPress={apply} />
      </View>
    </View>
  );
}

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
  const { key, text } = option;
  const label = useTranslation(option.label);
  const subLabel = useTranslation(option.subLabel);
  const isSelected = currentState.includes(key);
  const latestOnPress = useRef(onPress);
  latestOnPress.current = onPress;
  // Every tick brings all boxes another function to call. Only the one that was ticked is drawn for it.
  return useMemo(
    () => (
      <CheckboxItem
        theme={theme}
        identifier={key}
        label={text ?? label}
        subLabel={subLabel}
        selected={isSelected}
        onSelect={() => latestOnPress.current(key)}
        testID={key}
      />
    ),
    [theme, key, text, label, subLabel, isSelected],
  );
}

interface CheckboxSectionProps<Key extends string> extends ChoiceProps<Key> {
  heading: string;
  options: readonly FilterOption<Key>[];
  /** The others come into view with a link; all are there when it is missing. */
  numberOfAlwaysShownItem?: number;
  /** What that link says, and what it says once they are there; translation keys. */
  viewMore?: string;
  viewLess?: string;
}

/** Options of which any number can be ticked. */
export function CheckboxSection<Key extends string>(props: CheckboxSectionProps<Key>) {
  const { heading, options, numberOfAlwaysShownItem, viewMore, viewLess, ...choice } = props;
  const [isOpen, setOpen] = useState(false);
  const link = useTranslation(isOpen ? viewLess : viewMore);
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
  form: { flex: 1, overflow: 'hidden' },
  sections: { paddingTop: 0 },
  footer: { paddingHorizontal: ViewStyles.Page.paddingHorizontal, paddingVertical: 16, borderTopWidth: 1 },
  section: { paddingTop: 20, borderBottomWidth: 1 },
  heading: { marginBottom: 20 },
  link: { marginBottom: 24 },
});
