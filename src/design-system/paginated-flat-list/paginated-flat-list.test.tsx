import { act, render, screen } from '@testing-library/react';
import { createElement } from 'react';
import {
  FlatList,
  Keyboard,
  type KeyboardEvent,
  type NativeScrollEvent,
  type NativeSyntheticEvent,
  StyleSheet,
  Text,
} from 'react-native';
import { afterEach, expect, it, vi } from 'vitest';
import { setOs } from '@/platform/device';
import { PaginatedFlatList } from './paginated-flat-list';

// The test environment has no layout, so the tests call the list's `onEndReached` themselves.
vi.mock('react-native', async (original) => {
  const toolkit = await original<typeof import('react-native')>();
  return { ...toolkit, FlatList: vi.fn((props) => createElement(toolkit.FlatList, props)) };
});
afterEach(() => {
  vi.clearAllMocks();
});

const listProps = () => vi.mocked(FlatList).mock.lastCall?.[0];
const reachEnd = () => listProps()?.onEndReached?.({ distanceFromEnd: 0 });
/** Scrolls the list, which is 800 high. */
const scrollTo = (distanceFromEnd: number) =>
  listProps()?.onScroll?.({
    nativeEvent: {
      contentOffset: { y: 2000 - distanceFromEnd },
      contentSize: { height: 2800 },
      layoutMeasurement: { height: 800 },
    },
  } as NativeSyntheticEvent<NativeScrollEvent>);

it('loads one page at a time, and a failed one again only when the user scrolls back to the end', async () => {
  const refusals: (() => void)[] = [];
  const onLoadMoreData = vi.fn(() => new Promise<void>((_, reject) => refusals.push(reject)));
  render(<PaginatedFlatList data={['a']} renderItem={() => null} onLoadMoreData={onLoadMoreData} />);
  act(() => {
    reachEnd();
    scrollTo(2000);
    reachEnd();
  });
  expect(onLoadMoreData).toHaveBeenCalledOnce();
  expect(screen.getByLabelText('Loading')).toBeTruthy();
  await act(async () => refusals[0]?.());
  expect(screen.queryByLabelText('Loading')).toBeNull();
  act(() => {
    reachEnd();
    scrollTo(300);
    reachEnd();
  });
  expect(onLoadMoreData).toHaveBeenCalledOnce();
  act(() => {
    scrollTo(2000);
    reachEnd();
  });
  expect(onLoadMoreData).toHaveBeenCalledTimes(2);
});

it('starts the next load even if one for earlier items is still running', async () => {
  const arrivals: (() => void)[] = [];
  const onLoadMoreData = vi.fn(() => new Promise<void>((resolve) => arrivals.push(resolve)));
  const list = (data: string[]) => <PaginatedFlatList {...{ data, onLoadMoreData }} renderItem={() => null} />;
  const { rerender } = render(list(['a']));
  act(() => {
    reachEnd();
  });
  rerender(list(['filtered']));
  act(() => {
    reachEnd();
  });
  expect(onLoadMoreData).toHaveBeenCalledTimes(2);
  await act(async () => arrivals[0]?.());
  expect(screen.getByLabelText('Loading')).toBeTruthy();
  await act(async () => arrivals[1]?.());
  expect(screen.queryByLabelText('Loading')).toBeNull();
});

it('loads the second page again after a refresh, even if the user has stayed at the end', async () => {
  const onLoadMoreData = vi.fn();
  const list = (...data: string[]) => <PaginatedFlatList {...{ data, onLoadMoreData }} renderItem={() => null} />;
  const { rerender } = render(list('a'));
  await act(async () => reachEnd());
  rerender(list('a', 'b'));
  rerender(list('a'));
  await act(async () => reachEnd());
  expect(onLoadMoreData).toHaveBeenCalledTimes(2);
});

it('renders a row again only if its item changes, and reserves the space of the loading indicator', async () => {
  const renderItem = vi.fn(({ item }: { item: string }) => <Text>{item}</Text>);
  const onLoadMoreData = vi.fn(() => Promise.reject());
  const list = (data: string[]) => <PaginatedFlatList {...{ data, onLoadMoreData, renderItem }} testID="list" />;
  const { rerender } = render(list(['a', 'b']));
  const rows = () => screen.getByTestId('list').firstElementChild?.childElementCount;
  expect(rows()).toBe(3);
  await act(async () => reachEnd());
  expect(onLoadMoreData).toHaveBeenCalledOnce();
  expect(rows()).toBe(3);
  expect(renderItem).toHaveBeenCalledTimes(2);
  rerender(list(['a', 'B', 'c']));
  expect(renderItem.mock.calls.slice(2).map(([{ item }]) => item)).toEqual(['B', 'c']);
});

it('leaves room for the keyboard that a drag closes, so that even a few rows can be dragged', () => {
  const listeners = new Map<string, (event: KeyboardEvent) => void>();
  vi.spyOn(Keyboard, 'addListener').mockImplementation((name, listener) => {
    listeners.set(name, listener);
    return { remove: () => listeners.delete(name) } as never;
  });
  const tell = (name: string, height: number) =>
    act(() => listeners.get(name)?.({ endCoordinates: { height } } as KeyboardEvent));
  const room = () => [
    StyleSheet.flatten(listProps()?.contentContainerStyle)?.paddingBottom,
    listProps()?.contentInset?.bottom,
  ];
  const list = () => <PaginatedFlatList data={['a']} renderItem={() => null} keyboardDismissMode="on-drag" />;
  const { rerender } = render(list());
  tell('keyboardDidShow', 300);
  expect(room()).toEqual([300, undefined]);
  setOs('ios');
  rerender(list());
  expect(room()).toEqual([undefined, 300]);
  tell('keyboardDidHide', 0);
  expect(room()).toEqual([undefined, undefined]);
  setOs('android');
});

const Name = ({ item }: { item: { name?: string } }) => <Text>{item.name!.trim()}</Text>;

it.each([
  ['the component of its row', ({ item }: { item: { name?: string } }) => <Name item={item} />],
  ['`renderItem` itself', Name],
])('leaves out an item that causes an error in %s', (_, renderItem) => {
  vi.spyOn(console, 'error').mockReturnValue();
  const list = (...data: { name?: string }[]) => <PaginatedFlatList data={data} renderItem={renderItem} />;
  const { rerender } = render(list({}, { name: 'b' }));
  expect(screen.getByText('b')).toBeTruthy();
  rerender(list({ name: 'a' }, { name: 'b' }));
  expect(screen.getByText('a')).toBeTruthy();
});
