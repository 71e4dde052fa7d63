/*
 * Assigns the colours of a theme to the parts of each component. Tokens flow through two small
 * groups, `base` and `status`, into one nested object, ordered by component, then by variant or
 * state where there are any, then by part, such as the background, the border, the text or the
 * icon. The function keeps no state: the result depends on the given tokens alone, and each call
 * builds a new object.
 */
import type { Colors } from '../tokens';

/**
 * For parts that should let the surface behind them show through, like the background of a text
 * input. As a border colour, as in `ProgressBar`, it hides the line without changing the border's
 * width, so states with and without a visible border keep the same size.
 */
const NONE = 'transparent';

/**
 * `N` and `C` are short names for the two groups of tokens, to keep the table below readable. The
 * return type is inferred from the object, so its keys are what components are checked against:
 * renaming or removing one shows up as a type error wherever it is used.
 */
export function ComponentColorSelector({ Neutrals: N, ColorGroup: C }: Colors) {
  // Colours that many components share. A change here reaches all entries that go through `base`:
  // another `Theme` recolours the primary button, the checked checkbox and the active tab
  // together. Entries that name a token directly don't follow, even if it is the same one today.
  // For example, `Button.Primary.Text` is `N.N8`, like `base.Background`, but stays as it is when
  // `base.Background` gets another token.
  const base = { Theme: C.Primary, Border: N.N5, Background: N.N8 };
  // One set of text, background and border for each outcome. `AlertBox` spreads a whole set and
  // uses its text colour for the icon as well, while others pick single members: `TextInput.Error`
  // takes just the border. `Button.Warning` uses the `Error` set. Its icon, like that of
  // `Selector.Warning`, has a token of its own, so a new text colour in `status` doesn't change
  // these two icons.
  const status = {
    Success: { Text: C.Green_Text, Background: C.Green_Background, Border: C.Green_Border },
    Warning: { Text: C.Orange_Text, Background: C.Orange_Background, Border: C.Orange_Border },
    Error: { Text: C.Red_Text, Background: C.Red_Background, Border: C.Red_Border },
  };

  // Many states list just the colours that differ, so they aren't complete on their own.
  // `Datepicker.Selector.Error` has nothing but a border, and the text, the icon and the
  // background have to come from `Primary`. Before reading a part from a state, check that the
  // state has it: `Dropdown.Selector.Primary`, for instance, has no background, although the one
  // of `Datepicker` does. Components without variants, like `Legend` and `Snackbar`, hold their
  // parts directly.
  return {
    Accordion: {
      Selector: {
        Primary: { Background: C.Light_5, Border: base.Border, Icon: base.Theme },
        Error: { Background: C.Light_5, Border: base.Border, Icon: status.Error.Text },
      },
    },
    AlertBox: {
      Error: { ...status.Error, Icon: status.Error.Text },
      Warning: { ...status.Warning, Icon: status.Warning.Text },
      Success: { ...status.Success, Icon: status.Success.Text },
      Primary: { Background: C.Light_6, Text: N.N3, Border: C.Dark_3, Icon: C.Dark_2 },
      Secondary: { Background: N.N6, Text: N.N2, Border: N.N4, Icon: N.N2 },
    },
    Button: {
      Primary: { Background: base.Theme, Border: base.Theme, Text: N.N8, Icon: N.N8 },
      Secondary: { Background: base.Background, Border: base.Theme, Text: base.Theme, Icon: base.Theme },
      Light: { Background: base.Background, Border: base.Border, Text: base.Theme, Icon: base.Theme },
      Tertiary: { Background: base.Background, Border: N.N3, Text: N.N3, Icon: N.N3 },
      Warning: { Background: base.Background, Border: status.Error.Border, Text: status.Error.Text, Icon: C.Red_Icon },
      Disabled: { Background: N.N6, Border: N.N6, Text: N.N4, Icon: N.N4 },
    },
    Card: {
      Primary: { Background: base.Background, ShadowColor: N.N3, Border: base.Border, Text: C.Dark_2 },
      Secondary: { Text: C.Dark_1 },
    },
    HomeCard: {
      Primary: { Text: N.N1 },
    },
    Checkbox: {
      Primary: { Background: NONE, Border: base.Border },
      Active: { Background: base.Theme, Border: base.Theme },
      Secondary: { Background: NONE, Border: C.Light_2 },
      Error: { Background: status.Error.Background, Border: status.Error.Border },
    },
    Datepicker: {
      Selector: {
        Primary: { Border: base.Border, Placeholder: N.N4, Icon: N.N4, Text: N.N1, Background: base.Background },
        Active: { Border: base.Theme, ShadowColor: N.N3, Icon: C.Dark_1 },
        Error: { Border: status.Error.Border },
        Disabled: { Background: N.N6, Border: base.Border, Text: N.N3 },
      },
    },
    Dropdown: {
      Selector: {
        Primary: { Border: base.Border, Placeholder: N.N4, Icon: N.N4, Text: N.N1 },
        Active: { Border: base.Theme, ShadowColor: N.N3, Icon: C.Dark_1 },
        Error: { Border: status.Error.Border },
        Disabled: { Background: N.N6, Border: base.Border, Text: N.N3 },
      },
      Options: { Border: base.Border, Text: C.Dark_1 },
    },
    Legend: { Background: N.N7 },
    ListItem: { Border: base.Border },
    ModalBox: { Background: base.Background, Icon: base.Theme, Icon_Close: N.N4 },
    Navbar: {
      Icon: C.Dark_1,
      Badge: { Background: C.Orange_Badge, Border: N.N8 },
    },
    Pill: {
      Background: base.Background,
      Border: base.Border,
      Indicator: { Success: status.Success.Text, Warning: status.Warning.Text, Error: status.Error.Text },
    },
    ProgressBar: {
      Active: { Background: C.Light_1, Border: C.Light_1, Text: C.Light_1 },
      Primary: { Background: N.N6, Border: NONE, Text: N.N4 },
      Success: { Background: C.Light_1, Border: NONE, Text: N.N4 },
    },
    RadioButton: { Background: base.Theme, Border: C.Light_2 },
    Selector: {
      Primary: {
        Background: base.Background,
        Border: base.Border,
        Text: C.Dark_1,
        Placeholder: N.N4,
        Icon: base.Theme,
      },
      Active: { Background: C.Light_1, Border: C.Light_1, Text: N.N8, Icon: N.N8 },
      Disabled: { Background: N.N6, Border: N.N6, Text: N.N4, Icon: N.N4 },
      Warning: { Text: status.Warning.Text, Icon: C.Orange_Icon },
    },
    Slider: {
      Selector: {
        Primary: { Background: base.Background, Border: C.Light_2, ShadowColor: N.N4 },
        Disabled: { Background: base.Background, Border: N.N4, ShadowColor: N.N4 },
      },
      Track: {
        Primary: { Background: N.N5 },
        Active: { Background: C.Light_1 },
        Disabled: { Background: N.N4 },
      },
    },
    Snackbar: { Background: N.N2, Text: N.N8, Link: C.Light_3, Icon: N.N8 },
    Tab: {
      Primary: { Border: N.N8, Text: N.N3 },
      Active: { Border: base.Theme, Text: base.Theme },
      Secondary: { Border: base.Border, Text: base.Theme },
    },
    TextInput: {
      Primary: { Background: NONE, Border: base.Border, Placeholder: N.N4, Text: N.N1 },
      Active: { Background: NONE, Border: C.Light_1, ShadowColor: N.N3 },
      Error: { Background: NONE, Border: status.Error.Border },
      Disabled: { Background: N.N6, Border: base.Border, Text: N.N3 },
    },
    Timeline: {
      Pointer: { Background: N.N5 },
      Trail: { Background: N.N5 },
    },
    Toolbar: { Background: base.Background, Border: base.Border },
    Badge: { Background: C.Orange_Badge, Text: C.Orange_Background },
  };
}
