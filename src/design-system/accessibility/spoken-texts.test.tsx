import { render } from '@testing-library/react';
import { type ComponentType, createElement, type ReactElement } from 'react';
import type { TextProps } from 'react-native';
import { beforeEach, expect, it, vi } from 'vitest';
import { BlockButton } from '../buttons';
import { SnackbarContent } from '../snackbar';
import { StatusPill } from '../status-pill';

const drawn = vi.hoisted(() => [] as TextProps[]);

// Browsers ignore `accessible`. So this test records the props, to check what phones read out.
vi.mock('react-native', async (original) => {
  const toolkit = await original<typeof import('react-native')>();
  const noted = (element: ComponentType<TextProps>) => (props: TextProps) => {
    drawn.push(props);
    return createElement(element, props);
  };
  return { ...toolkit, Text: noted(toolkit.Text), TouchableOpacity: noted(toolkit.TouchableOpacity) };
});
beforeEach(() => {
  drawn.length = 0;
});

it.each<[ReactElement, string[]]>([
  [<SnackbarContent key="1" message="Message deleted!" actionLabel="Undo" />, ['Message deleted!', 'Undo']],
  [<StatusPill key="2" label="Cancelled" />, ['Cancelled']],
])('screen readers of phones read out the visible texts, case %#', (element, words) => {
  render(element);
  expect(drawn.filter(({ accessible }) => accessible === false)).toEqual([]);
  expect(drawn.filter(({ accessibilityLabel }) => accessibilityLabel)).toEqual([]);
  expect(drawn.map(({ children }) => children)).toEqual(expect.arrayContaining(words));
});

it('phones say that the main button of a page is disabled', () => {
  render(<BlockButton title="Next" disabled />);
  expect(drawn[0]?.accessibilityState).toEqual({ disabled: true });
});
