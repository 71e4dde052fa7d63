import { fireEvent, render, screen } from '@testing-library/react';
import { expect, it, vi } from 'vitest';
import { Card } from './card';

it('ignores a double tap on its button, but not on an option, and every tap on a card that is not clickable', () => {
  const press = { card: vi.fn(), button: vi.fn(), option: vi.fn() };
  render(
    <Card.Base onPress={press.card}>
      <Card.Title>Storytelling</Card.Title>
      <Card.Button title="View details" onPress={press.button} />
      <Card.OptionsPanel>
        <Card.OptionItem title="Share" onPress={press.option} />
        {false}
      </Card.OptionsPanel>
    </Card.Base>,
  );
  for (const name of ['Button', 'Share']) {
    fireEvent.click(screen.getByRole('button', { name }));
    fireEvent.click(screen.getByRole('button', { name }));
  }
  fireEvent.click(screen.getByText('Storytelling'));
  expect(press.button).toHaveBeenCalledOnce();
  expect(press.option).toHaveBeenCalledTimes(2);
  expect(press.card).not.toHaveBeenCalled();
});

it('can contain buttons even if the card is clickable', () => {
  const complaint = vi.spyOn(console, 'error').mockImplementation(() => {});
  const onPress = vi.fn();
  render(
    <Card.Base clickable onPress={onPress}>
      <Card.Title>Storytelling</Card.Title>
      <Card.Button title="View details" />
    </Card.Base>,
  );
  fireEvent.click(screen.getByRole('button', { name: 'Button' }));
  expect(onPress).not.toHaveBeenCalled();
  fireEvent.click(screen.getByText('Storytelling'));
  expect(onPress).toHaveBeenCalledOnce();
  expect(complaint).not.toHaveBeenCalled();
  complaint.mockRestore();
});

it('opens a card that is a link on the enter key', () => {
  const onPress = vi.fn();
  render(
    <Card.Base clickable accessibilityRole="link" onPress={onPress}>
      <Card.Title>Storytelling</Card.Title>
    </Card.Base>,
  );
  fireEvent.keyDown(screen.getByRole('link'), { key: 'Enter' });
  fireEvent.keyUp(screen.getByRole('link'), { key: 'Enter' });
  expect(onPress).toHaveBeenCalledOnce();
});
