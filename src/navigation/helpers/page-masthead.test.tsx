import { NavigationContainer } from '@react-navigation/native';
import { act, render, screen } from '@testing-library/react';
import { Text } from 'react-native';
import { describe, expect, it } from 'vitest';
import { TestFrame } from '@/testing/test-frame';
import { titleInset } from './nav-bar-base';
import { type MastheadContentProps, shownAt, withPageMasthead } from './page-masthead';

describe('the visible parts of the masthead', () => {
  it.each([
    ['before scrolling', undefined, {}, false, true],
    ['below the default offset', 24, {}, false, true],
    ['at the default offset', 25, {}, true, true],
    ['with the offset 0, which means the default', 24, { scrollOffsetToShowMasthead: 0 }, false, true],
    ['below an offset of its own', 60, { scrollOffsetToShowMasthead: 61 }, false, true],
    ['right buttons before scrolling', undefined, { scrollOffsetToShowRightButton: 120 }, false, false],
    ['right buttons below their offset', 119, { scrollOffsetToShowRightButton: 120 }, true, false],
    ['right buttons at their offset', 120, { scrollOffsetToShowRightButton: 120 }, true, true],
    ['a fixed masthead', 0, { fixedMasthead: true }, true, true],
  ])('%s', (_, offset, offsets, masthead, rightButtons) => {
    expect(shownAt(offset, offsets)).toEqual({ masthead, rightButtons });
  });
});

it('has a larger inset beside two buttons', () => {
  const button = { text: 'Done' };
  expect(titleInset({ leftButtons: [button, false] })).toBe(60);
  expect(titleInset({ leftButtons: [button], rightButtons: [button] })).toBe(100);
  expect(titleInset({ leftButtons: [button, button] })).toBe(100);
  expect(titleInset({ rightButtons: [false] })).toBe(60);
});

it('shows the title that the page reports, and the configured one again without it', () => {
  let content: MastheadContentProps | undefined;
  const Page = withPageMasthead(
    (props: MastheadContentProps & { text: string }) => {
      content = props;
      return <Text>{props.text}</Text>;
    },
    { title: 'BottomTabs.tab-home', translation: true },
  );
  render(
    <NavigationContainer>
      <Page text="Content" />
    </NavigationContainer>,
    { wrapper: TestFrame },
  );
  expect(screen.getByText('Content')).toBeTruthy();
  expect(screen.getByText('Home')).toBeTruthy();
  act(() => content?.onUpdateTitle({ title: 'Loaded' }));
  expect(screen.queryByText('Home')).toBeNull();
  act(() => content?.onUpdateTitle({ title: '' }));
  expect(screen.getByText('Home')).toBeTruthy();
});
