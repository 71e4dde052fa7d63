/*
 * Shows one sample text whose accessibility props can be changed while a screen reader is running.
 * Each control writes one piece of state, and the result at the top is rendered from all of them,
 * so any combination can be tried. The lists of choices share one generic component, which turns
 * labelled values into rows of checkboxes. `undefined` is offered as a value of its own, because
 * an unset prop is not the same as `false` or an empty string.
 */
import { useState } from 'react';
import { type AccessibilityRole, StyleSheet } from 'react-native';
import { Button, CheckboxItem, getDisableAccessibilityProps, Scrollview, Text, Theme } from '@/design-system';
import { FramedInput } from '../framed-input';
import { SectionBox } from '../section-box';

const DEFAULT_TEXT = 'default test text';

/**
 * `as const` keeps the literal names, and `satisfies` checks each against React Native's own type,
 * so a misspelt role fails to compile. The rows appear in this order.
 */
const roles = [
  'none',
  'button',
  'togglebutton',
  'link',
  'search',
  'image',
  'keyboardkey',
  'text',
  'adjustable',
  'imagebutton',
  'header',
  'summary',
  'alert',
  'checkbox',
  'combobox',
  'menu',
  'menubar',
  'menuitem',
  'progressbar',
  'radio',
  'radiogroup',
  'scrollbar',
  'spinbutton',
  'switch',
  'tab',
  'tabbar',
  'tablist',
  'timer',
  'list',
  'toolbar',
] as const satisfies readonly AccessibilityRole[];

/** Lets testers find out how a screen reader reads a text with different accessibility props. */
export function AccessibilityPage() {
  const [text, setText] = useState(DEFAULT_TEXT);
  // Has three states: undefined leaves the decision to the platform's default for a text.
  const [accessible, setAccessible] = useState<boolean>();
  // Written by the choices and by the input. A typed 'abc' equals neither choice, so no row is
  // ticked; deleting it again gives '' and ticks the row for the empty string. The input gets no
  // `value`, so choosing a row leaves the typed text standing.
  const [accessibilityLabel, setAccessibilityLabel] = useState<string>();
  // The result spreads the hiding props first and the explicit ones after them. For a key that is
  // in both, the explicit value wins, even if it is undefined.
  const [isHidden, setHidden] = useState(false);
  // Its choices start with `undefined`, which removes the role again, followed by one row per role
  // with the name as both label and value.
  const [accessibilityRole, setAccessibilityRole] = useState<AccessibilityRole>();
  return (
    <Scrollview theme={Theme.THEME_1} keyboardShouldPersistTaps="handled" contentContainerStyle={styles.page}>
      <Text.H1 theme={Theme.THEME_1} accessibilityRole="header">
        Accessibility Page
      </Text.H1>
      <SectionBox title="Result">
        <Text.Body
          theme={Theme.THEME_1}
          testID="result"
          {...(isHidden && getDisableAccessibilityProps())}
          {...{ accessible, accessibilityLabel, accessibilityRole }}
        >
          {text}
        </Text.Body>
      </SectionBox>
      <SectionBox title="text in component (if empty, it's empty string, not undefined)">
        <FramedInput accessibilityLabel="text in component" value={text} onChangeText={setText} />
        <Button
          theme={Theme.THEME_1}
          size="small"
          title="reset to default"
          debounceInterval={0}
          onPress={() => setText(DEFAULT_TEXT)}
        />
      </SectionBox>
      <SectionBox title="accessible">
        <Choices options={{ true: true, false: false, undefined }} chosen={accessible} onChoose={setAccessible} />
      </SectionBox>
      <SectionBox title="label">
        <Choices
          options={{ 'empty string ("")': '', undefined }}
          chosen={accessibilityLabel}
          onChoose={setAccessibilityLabel}
        />
        <FramedInput accessibilityLabel="label" onChangeText={setAccessibilityLabel} />
      </SectionBox>
      <SectionBox title="with getDisableAccessibilityProps (to see implemented behaviour, label should be empty string)">
        <Choices options={{ true: true, false: false }} chosen={isHidden} onChoose={setHidden} />
      </SectionBox>
      <SectionBox title="accessibility role">
        <Choices
          options={{ undefined, ...Object.fromEntries(roles.map((role) => [role, role])) }}
          chosen={accessibilityRole}
          onChoose={setAccessibilityRole}
        />
      </SectionBox>
    </Scrollview>
  );
}

interface ChoicesProps<T> {
  /** The values by their labels. */
  options: Readonly<Record<string, T>>;
  /**
   * Compared with `===`, so the values should be primitives or keep their identity between
   * renders.
   */
  chosen: T;
  onChoose: (value: T) => void;
}

/**
 * The comma in `<T,>` tells the parser of a .tsx file that this is a type parameter and not a tag.
 * The shorthand `undefined` in `options` becomes a row labelled 'undefined' with that value.
 * Labels are object keys and therefore unique, so they can serve as React keys. Pressing the
 * ticked row chooses the same value again and doesn't clear it.
 */
const Choices = <T,>({ options, chosen, onChoose }: ChoicesProps<T>) =>
  Object.entries(options).map(([label, value]) => (
    <CheckboxItem
      key={label}
      theme={Theme.THEME_1}
      identifier={label}
      label={label}
      tapArea="whole"
      selected={chosen === value}
      onSelect={() => onChoose(value)}
      style={styles.choice}
    />
  ));

const styles = StyleSheet.create({ page: { gap: 24 }, choice: { marginBottom: 0 } });
