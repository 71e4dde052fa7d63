import { fireEvent, render, screen } from '@testing-library/react';
import { Text } from 'react-native';
import { afterEach, expect, it, vi } from 'vitest';
import { qelAppState } from '@/platform/app-state';
import { setOs } from '@/platform/device';
import { CustomAlertModal } from './custom-alert-modal';

afterEach(() => setOs('android'));

it('renders nothing until `isVisible` is set', () => {
  const { rerender } = render(<CustomAlertModal title="Log out?" />);
  expect(screen.queryByText('Log out?')).toBeNull();
  rerender(<CustomAlertModal title="Log out?" isVisible />);
  expect(screen.getByTestId('custom-alert-modal-title').textContent).toBe('Log out?');
});

it('asks its caller to close it, on the close button and, if allowed, on a tap on the background', () => {
  const handleClose = vi.fn();
  const dialog = (allowBackgroundClose: boolean) => (
    <CustomAlertModal
      isVisible
      testID="d"
      closeOptions={{ allowBackgroundClose, showCloseButton: true, handleClose }}
    />
  );
  const { rerender } = render(dialog(false));
  fireEvent.click(screen.getByTestId('d-background'));
  expect(handleClose).not.toHaveBeenCalled();
  fireEvent.click(screen.getByRole('button', { name: 'Close modal' }));
  rerender(dialog(true));
  fireEvent.click(screen.getByTestId('d-background'));
  expect(handleClose).toHaveBeenCalledTimes(2);
  expect(screen.getByTestId('d')).toBeTruthy();
});

it('is covered while the app switcher of an iPhone shows the app', () => {
  setOs('ios');
  qelAppState.startListeners();
  const { rerender } = render(<CustomAlertModal isVisible animation="none" />);
  const change = (state: DocumentVisibilityState) => {
    vi.spyOn(document, 'visibilityState', 'get').mockReturnValue(state);
    fireEvent(document, new Event('visibilitychange'));
    return screen.queryByTestId('modal-cover') !== null;
  };
  expect([change('hidden'), change('visible')]).toEqual([true, false]);
  // On iOS, the dialog of the next test waits until this one has closed.
  rerender(<CustomAlertModal animation="none" />);
});

it("puts the secondary button first in a row, and ignores the caller's button style", () => {
  render(
    <CustomAlertModal
      isVisible
      isButtonsInOneRow
      primaryButton={{ title: 'Agree', testID: 'agree', style: { borderRadius: 30 } }}
      secondaryButton={{ title: 'Disagree', design: 'light' }}
    />,
  );
  const [first, second] = screen.getAllByRole('button');
  expect(first).toBe(screen.getByTestId('custom-alert-modal-secondary-button'));
  expect(second).toBe(screen.getByTestId('agree'));
  expect(first && getComputedStyle(first).borderTopWidth).toBe('1px');
  expect(second && getComputedStyle(second).borderTopLeftRadius).toBe('3px');
});

it('renders its children instead of title and buttons', () => {
  render(
    <CustomAlertModal isVisible title="Title" primaryButton={{ title: 'OK' }}>
      <Text>Campaign</Text>
    </CustomAlertModal>,
  );
  expect(screen.getByTestId('custom-alert-modal').textContent).toBe('modalCampaign');
});

it.each([
  ['ios', 1],
  ['android', 0],
] as const)('on %s, calls `onModalHide` %d time(s) after it has closed', (os, times) => {
  setOs(os);
  const onModalHide = vi.fn();
  const dialog = (isVisible: boolean) => <CustomAlertModal {...{ isVisible, onModalHide }} animation="none" />;
  const { rerender } = render(dialog(true));
  rerender(dialog(false));
  expect(onModalHide).toHaveBeenCalledTimes(times);
});
