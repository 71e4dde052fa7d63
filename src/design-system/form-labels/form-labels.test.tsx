import { fireEvent, render, screen } from '@testing-library/react';
import { Text } from 'react-native';
import { expect, it, vi } from 'vitest';
import { InfoTooltip } from '../info-tooltip';
import { FormLabel } from './form-label';

it("opens the explanation on a press of the label's icon, and closes it again", async () => {
  const onPress = vi.fn();
  const onClose = vi.fn();
  const tooltip = { headerText: 'Income', children: <Text>All of it.</Text>, onPress, onClose };
  render(<FormLabel text="Income" infoTooltipModalProps={tooltip} />);
  expect(screen.queryByText('All of it.')).toBeNull();
  fireEvent.click(await vi.waitFor(() => screen.getByTestId('info-icon')));
  expect(screen.getByText('All of it.')).toBeTruthy();
  expect(onPress).toHaveBeenCalledOnce();
  fireEvent.click(screen.getByRole('button', { name: 'Close modal' }));
  expect(screen.queryByText('All of it.')).toBeNull();
  expect(onClose).toHaveBeenCalledOnce();
});

it('opens the explanation on a press of the text or the icon', async () => {
  const onPress = vi.fn();
  render(
    <InfoTooltip selectorText="About clinics" headerText="Clinics" hideIcon onPress={onPress}>
      <Text>Show your card.</Text>
    </InfoTooltip>,
  );
  fireEvent.click(await vi.waitFor(() => screen.getByTestId('info-icon')));
  expect(screen.getByText('Show your card.')).toBeTruthy();
  fireEvent.click(screen.getByTestId('custom-alert-modal-background'));
  expect(screen.queryByText('Show your card.')).toBeNull();
  fireEvent.click(screen.getByText(/About clinics/));
  expect(onPress).toHaveBeenCalledTimes(2);
});
