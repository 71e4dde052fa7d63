import { act, render, screen } from '@testing-library/react';
import { Text } from 'react-native';
import { expect, it, vi } from 'vitest';
import { showGlobalModal } from '@/base/common-slice';
import { store } from '@/base/store';
import { TestFrame } from '@/testing/test-frame';
import { GlobalModal } from './global-modal';
import { ModalComponent } from './modal-base';
import { hideTabBar } from './navigation-helpers';

vi.mock('@/base/root-routes', () => ({ navigateBack: vi.fn(), dismissAllModals: vi.fn() }));

const pressBack = () =>
  act(() => void document.body.dispatchEvent(new KeyboardEvent('keyup', { key: 'Escape', bubbles: true })));

it('shows the latest global modal, and closes one with each press of the back button', () => {
  render(<GlobalModal />, { wrapper: TestFrame });
  act(() => void store.dispatch(showGlobalModal(<Text>First</Text>)));
  act(() => void store.dispatch(showGlobalModal(<Text>Second</Text>)));
  expect(screen.queryByText('First')).toBeNull();
  pressBack();
  expect(screen.getByText('First')).toBeTruthy();
  pressBack();
  expect(screen.queryByText('First')).toBeNull();
});

function Broken(): never {
  throw new Error('broken');
}

it('dismisses a global modal that causes an error', () => {
  vi.spyOn(console, 'error').mockReturnValue();
  render(<GlobalModal />, { wrapper: TestFrame });
  act(() => void store.dispatch(showGlobalModal(<Text>First</Text>)));
  act(() => void store.dispatch(showGlobalModal(<Broken />)));
  expect(screen.getByText('First')).toBeTruthy();
  pressBack();
  expect(screen.queryByText('First')).toBeNull();
});

it.each([
  ['a result', (modal: Modal) => modal.dismissWithResult('yes'), ['result yes']],
  ['a result for all modals', (modal: Modal) => modal.dismissAllWithResult('all'), ['result all']],
  ['a dismissal', (modal: Modal) => modal.dismissModal(), ['cancelled']],
  ['the back button as a dismissal', () => {}, ['cancelled']],
])('reports %s once, after the modal has closed', (_, close, expected) => {
  const told: string[] = [];
  const modal: { current: Modal | null } = { current: null };
  const { unmount } = render(<Modal ref={modal} tell={(text) => told.push(text)} />);
  if (modal.current) close(modal.current);
  expect(told).toEqual([]);
  unmount();
  expect(told).toEqual(expected);
});

class Modal extends ModalComponent<{ tell: (text: string) => void }, object, string> {
  override onModalResult(result?: string) {
    this.props.tell(`result ${result}`);
  }
  override onModalCancelled() {
    this.props.tell('cancelled');
  }
  override render() {
    return null;
  }
}

it('hides the tab bar when the user scrolls down, and shows it when they scroll up', () => {
  const setOptions = vi.fn();
  for (const y of [3, 0, 40, 80, 78, 20, 0, -20]) {
    hideTabBar({ getParent: () => ({ setOptions }) }, { nativeEvent: { contentOffset: { x: 0, y } } });
  }
  expect(setOptions.mock.calls).toEqual([[{ tabBarVisible: false }], [{ tabBarVisible: true }]]);
});
