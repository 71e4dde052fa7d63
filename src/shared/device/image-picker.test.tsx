import { fireEvent, render, screen } from '@testing-library/react';
import { Provider } from 'react-redux';
import { expect, it, vi } from 'vitest';
import { commonSelectors, dismissGlobalModal, showGlobalModal } from '@/base/common-slice';
import { store } from '@/base/store';
import { NoCameraModal } from './go-to-settings-modal';
import { imagePicker } from './image-picker';

const modals = () => commonSelectors.globalModalChildren(store.getState()) ?? [];

it('returns null if the modal closes without a choice, but not while another modal covers it', async () => {
  const ended = vi.fn();
  const picked = imagePicker.pickImage().then(ended);
  await vi.waitFor(() => expect(modals()).toHaveLength(1));
  store.dispatch(showGlobalModal(NoCameraModal));
  store.dispatch(dismissGlobalModal());
  await Promise.resolve();
  expect(ended).not.toHaveBeenCalled();
  store.dispatch(dismissGlobalModal());
  await picked;
  expect(ended).toHaveBeenCalledExactlyOnceWith(null);
});

it('offers only the library if there is no camera', async () => {
  const picked = imagePicker.pickImage();
  await vi.waitFor(() => expect(modals()).toHaveLength(1));
  render(<Provider store={store}>{modals()[0]}</Provider>);
  expect(screen.getAllByRole('button').map(({ textContent }) => textContent)).toEqual([
    'Choose from library...',
    'Cancel',
  ]);
  fireEvent.click(screen.getByText('Cancel'));
  expect(await picked).toBeNull();
  expect(modals()).toEqual([]);
});
