import { fireEvent, render, screen } from '@testing-library/react';
import { expect, it } from 'vitest';
import { Accordion } from './accordion';
import { AccordionGroup, type AccordionSection } from './accordion-group';

const selectors = () => screen.getAllByRole('button');
const openSections = () =>
  selectors().flatMap((selector, index) => (selector.getAttribute('aria-expanded') === 'true' ? [index] : []));
const tap = (...positions: number[]) => {
  for (const position of positions) fireEvent.click(selectors()[position] ?? document.body);
};

const makeSections = (count: number) => {
  const told: string[] = [];
  const sections = Array.from(
    { length: count },
    (_, index): AccordionSection => ({
      title: `Section ${index}`,
      onExpand: () => told.push(`expand ${index}`),
      onFold: () => told.push(`fold ${index}`),
    }),
  );
  return { told, sections };
};

it('opens and closes only on a tap, and tells screen readers its state', () => {
  const { rerender } = render(<Accordion title="Leave schemes" accessibilityLabel="Leave schemes" testID="leave" />);
  rerender(<Accordion title="Leave schemes" accessibilityLabel="Leave schemes" testID="leave" collapsed={false} />);
  expect(screen.getByLabelText('Leave schemes , Collapsed')).toBe(screen.getByTestId('leaveCollapsed'));
  tap(0);
  expect(screen.getByLabelText('Leave schemes , Expanded')).toBe(screen.getByTestId('leaveExpanded'));
});

it.each([
  {
    name: 'opening one closes the others',
    active: [2],
    taps: [0],
    open: [0],
    told: ['expand 0'],
  },
  { name: 'a second tap closes a section', active: [2], taps: [0, 0], open: [], told: ['expand 0', 'fold 0'] },
  { name: 'closing one of several closes all', active: [1, 3], taps: [1], open: [], told: ['fold 1'] },
  { name: 'opening one closes several others', active: [1, 3], taps: [2], open: [2], told: ['expand 2'] },
  {
    name: 'independent with `expandMultiple`',
    multiple: true,
    active: [1],
    taps: [3, 0, 1],
    open: [0, 3],
    told: ['expand 3', 'expand 0', 'fold 1'],
  },
])('$name', ({ multiple, active, taps, open, told: expected }) => {
  const { told, sections } = makeSections(4);
  render(<AccordionGroup sections={sections} activeSections={active} expandMultiple={multiple} />);
  tap(...taps);
  expect(openSections()).toEqual(open);
  expect(told).toEqual(expected);
});

it('handles sections that are added later', () => {
  const { sections } = makeSections(3);
  const { rerender } = render(<AccordionGroup sections={sections.slice(0, 1)} activeSections={[0]} />);
  rerender(<AccordionGroup sections={sections} />);
  expect(openSections()).toEqual([0]);
  tap(2);
  expect(openSections()).toEqual([2]);
});
