/*
 * Turns the notices into one flat array of ready-made elements, which `ItemList` draws in that
 * order. `groupNotices` splits the input, the two render functions turn each part into keyed
 * elements, and a memo keeps the array until the list, the swipe rows or the theme change. As the
 * elements themselves are the list's data, their keys serve as item keys and must be unique across
 * the whole page.
 */
import type { InboxItem } from '@contracts/notification/inbox-items';
import { type ReactElement, useMemo } from 'react';
import { StyleSheet, View } from 'react-native';
import { navigateToRoute } from '@/base/root-routes';
import { Text, type Theme, ThemeSelector } from '@/design-system';
import { InboxTypeFilter } from '../inbox-rules';
import { type SwipeRows, useSwipeRows } from '../swipe-rows';
import { AddressHeader } from './address-header';
import { type Floor, groupNotices } from './estate-notices';
import { InboxRow } from './inbox-row';
import { ItemList, type ListFrame } from './item-list';

interface Props extends ListFrame {
  list: readonly InboxItem[];
}

/** Shows the user's address, the lift faults there, and the neighbours' renovations by floor. */
export function EstateNoticesView({ list, ...frame }: Props) {
  // `theme` is read but not removed, so `ItemList` still receives it with the rest of the frame.
  const { theme } = frame;
  // The same `rows` object goes to each `InboxRow` and to `ItemList`, so both work on one set of
  // swipe rows.
  const { rows, isSwiping } = useSwipeRows();
  // The whole page is one list, so that only the elements near the visible part are rendered.
  const parts = useMemo(() => {
    const { liftFaults, floors } = groupNotices(list);
    // This is the order on the screen. Both section headings stay when a section is empty, because
    // its render function then returns a placeholder instead of rows.
    return [
      <AddressHeader key="address" theme={theme} />,
      <Band key="lifts" theme={theme} text="LIFT FAULTS" />,
      ...renderLiftFaults(liftFaults, rows, theme),
      <Band key="renovations" theme={theme} text="RENOVATIONS" />,
      <MinorWorks key="minor works" theme={theme} />,
      ...renderRenovation(floors, rows, theme),
    ];
  }, [list, rows, theme]);
  return (
    <ItemList
      {...frame}
      rows={rows}
      isSwiping={isSwiping}
      data={parts}
      keyExtractor={({ key }) => String(key)}
      renderItem={({ item }) => item}
    />
  );
}

/**
 * The prefix keeps a notice's key apart from fixed ones such as "end" or "floor 3", whatever its
 * id is.
 */
const rowOf = (notice: InboxItem, index: number, rows: SwipeRows, theme: Theme) => (
  <InboxRow
    key={`inbox-${notice.id}`}
    item={notice}
    isComplete
    index={index}
    category={InboxTypeFilter.ESTATE_NOTICES}
    rows={rows}
    theme={theme}
  />
);

function renderLiftFaults(faults: readonly InboxItem[], rows: SwipeRows, theme: Theme): ReactElement[] {
  if (faults.length === 0) {
    const text = "If you're an WKZ resident, this means the lifts in your block are working fine.";
    return [<Nothing key="no lifts" theme={theme} title="No lift faults" text={text} />];
  }
  // The index starts at 1 here, so three faults get 1, 2 and 3, whereas renovations start at 0 on
  // each floor. It is therefore no unique position in the list; only the key identifies a row.
  return [
    ...faults.map((notice, index) => rowOf(notice, index + 1, rows, theme)),
    <Footnote key="lifts end" theme={theme} text="Notices will be removed when the lift is back in service." />,
  ];
}

/**
 * Relies on `groupNotices` for sorted floors, each occurring once, so that the band keys differ.
 */
function renderRenovation(floors: readonly Floor[], rows: SwipeRows, theme: Theme): ReactElement[] {
  if (floors.length === 0) {
    const text = "If you're an WKZ resident, this means there are no major renovations happening in your block.";
    return [<Nothing key="no renovations" theme={theme} title="No renovation notices" text={text} />];
  }
  // Floor 3 with one notice and floor 12 with two give six elements: band, row, band, row, row,
  // footnote. A floor without a value gets a band that reads just "FLOOR".
  return [
    ...floors.flatMap(({ floor, renovations }) => [
      <Band key={`floor ${floor}`} theme={theme} text={`FLOOR ${floor ?? ''}`} />,
      ...renovations.map((notice, index) => rowOf(notice, index, rows, theme)),
    ]),
    <Footnote key="end" theme={theme} text="Notices will be removed when the renovation period is over." />,
  ];
}

interface TextProps {
  text: string;
  theme: Theme;
}

function Band({ text, theme }: TextProps) {
  const { Background, Border } = ThemeSelector.getThemeStyle(theme).ViewColors.Page.Secondary;
  return (
    <View style={[styles.band, { backgroundColor: Background, borderColor: Border }]}>
      <Text.H4 theme={theme} accessibilityRole="header">
        {text}
      </Text.H4>
    </View>
  );
}

/**
 * The link is nested in the sentence so that it wraps with the text. The sentence is a string
 * expression because JSX would drop the space at its end, before the link.
 */
function MinorWorks({ theme }: { theme: Theme }) {
  const { ComponentColors, TextColors } = ThemeSelector.getThemeStyle(theme);
  return (
    <View style={[styles.note, { backgroundColor: ComponentColors.AlertBox.Success.Background }]}>
      <Text.Utility theme={theme}>
        {'Your neighbours can carry out minor works without a permit, or outside of the renovation period. ' +
          'For example, cabinet installation. '}
        <Text.Utility
          theme={theme}
          weight="semi-bold"
          accessibilityRole="link"
          onPress={() => navigateToRoute('estateNoticesLearnMorePage')}
          style={{ color: TextColors.Hyperlink }}
        >
          Learn more
        </Text.Utility>
      </Text.Utility>
    </View>
  );
}

const Nothing = ({ title, text, theme }: TextProps & { title: string }) => (
  <View style={styles.nothing}>
    <Text.H4 theme={theme} style={styles.centred}>
      {title}
    </Text.H4>
    <Text.Body theme={theme} style={styles.centred}>
      {text}
    </Text.Body>
  </View>
);

const Footnote = ({ text, theme }: TextProps) => (
  <Text.H5 theme={theme} weight="regular" style={styles.footnote}>
    {text}
  </Text.H5>
);

/**
 * The negative margin moves a band up by the width of its border, so its top line overlaps the
 * edge of the element above.
 */
const styles = StyleSheet.create({
  band: { paddingHorizontal: 20, paddingVertical: 12, borderTopWidth: 1, borderBottomWidth: 1, marginTop: -1 },
  note: { paddingHorizontal: 20, paddingVertical: 12 },
  nothing: { paddingHorizontal: 40, paddingVertical: 32, gap: 8 },
  centred: { textAlign: 'center' },
  footnote: { paddingHorizontal: 20, paddingVertical: 16 },
});
