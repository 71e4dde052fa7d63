import { fireEvent, render, screen } from '@testing-library/react';
import { Text } from 'react-native';
import { expect, it, vi } from 'vitest';
import { TabView, type TabViewProps } from './tab-view';

const tabs = (props: Partial<TabViewProps>) => (
  <TabView tabTitles={['Action items', 'Messages', 'Past']} {...props}>
    <Text>items page</Text>
    <Text>messages page</Text>
    <Text>past page</Text>
  </TabView>
);
const activeTab = () => screen.getByRole('tab', { selected: true }).textContent;

it('changes the tab on a tap or by its props, and reports each change', () => {
  const onNavStateIndexChange = vi.fn();
  const { rerender } = render(tabs({ navigateToIndex: 1, onNavStateIndexChange }));
  expect(activeTab()).toBe('Messages');
  fireEvent.click(screen.getByRole('tab', { name: 'Past' }));
  rerender(tabs({ navigateToIndex: 0, onNavStateIndexChange }));
  expect(activeTab()).toBe('Past');
  rerender(tabs({ navigateToIndex: 1, resetToFirstTab: true, onNavStateIndexChange }));
  expect(activeTab()).toBe('Action items');
  expect(screen.getByRole('tabpanel').textContent).toBe('items page');
  expect(onNavStateIndexChange.mock.calls.flat()).toEqual([0, 1, 2, 0]);
});

it('shows a single page', () => {
  render(
    <TabView tabTitles={['Upcoming']}>
      <Text>no appointments</Text>
    </TabView>,
  );
  expect(screen.getByRole('tabpanel').textContent).toBe('no appointments');
});

it.each([[[false, true]], [{ 1: true }]])('shows a badge on the given tabs: %o', (showSuperScriptBadges) => {
  render(tabs({ showSuperScriptBadges }));
  expect(screen.getByTestId('tab1').contains(screen.getByTestId('tab1-badge'))).toBe(true);
  expect(screen.queryByTestId('tab0-badge') ?? screen.queryByTestId('tab2-badge')).toBeNull();
});
