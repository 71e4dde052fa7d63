import { fireEvent, screen } from '@testing-library/react';
import { beforeEach, expect, it, vi } from 'vitest';
import { settled } from '@/testing/settled';
import { AlertEvent, alert, alertAsync } from './alerts';

const choices = [
  { type: AlertEvent.NEGATIVE, text: 'Cancel' },
  { type: AlertEvent.POSITIVE, text: 'Try again' },
];

beforeEach(() => document.body.replaceChildren());

it('resolves only when the handler of the pressed button has finished', async () => {
  const steps: string[] = [];
  let finish = () => {};
  const answer = alertAsync({ title: 'Not found', message: 'Turn it on' }, choices, {
    onPositive: () =>
      new Promise<void>((resolve) => {
        steps.push('handler');
        finish = resolve;
      }),
    onNegative: () => steps.push('wrong handler'),
  }).then((type) => steps.push(type));

  expect(screen.getByRole('alertdialog', { name: 'Not found', description: 'Turn it on' })).toBeTruthy();
  fireEvent.click(screen.getByRole('button', { name: 'Try again' }));
  expect(screen.queryByRole('alertdialog')).toBeNull();
  await settled();
  expect(steps).toEqual(['handler']);
  finish();
  await answer;
  expect(steps).toEqual(['handler', AlertEvent.POSITIVE]);
});

it('rejects if the handler rejects', async () => {
  const answer = alertAsync({ title: 'Title' }, choices, { onNegative: () => Promise.reject(new Error('no')) });
  fireEvent.click(screen.getByRole('button', { name: 'Cancel' }));
  await expect(answer).rejects.toThrow('no');
});

it('closes on Escape only if that is allowed, and hides the key press from the screen below', () => {
  const below = vi.fn();
  const onDismiss = vi.fn();
  window.addEventListener('keyup', below);
  alert('Fixed', undefined, undefined, { onDismiss });
  alert('Loose', undefined, undefined, { cancelable: true, onDismiss });
  fireEvent.keyUp(document.activeElement ?? document.body, { key: 'Escape' });
  expect(screen.getAllByRole('alertdialog')).toHaveLength(1);
  fireEvent.keyUp(document.activeElement ?? document.body, { key: 'Escape' });
  expect(screen.getByRole('alertdialog', { name: 'Fixed' })).toBeTruthy();
  expect(onDismiss).toHaveBeenCalledTimes(1);
  expect(below).not.toHaveBeenCalled();
  window.removeEventListener('keyup', below);
});

it('keeps the focus inside, and restores it after closing', () => {
  const before = document.body.appendChild(document.createElement('button'));
  before.focus();
  alert('Title', 'Message', [{ text: 'One' }, { text: 'Two' }]);
  const [one, two] = screen.getAllByRole('button').slice(1);
  for (const [shiftKey, focused] of [
    [false, one],
    [false, two],
    [true, one],
    [true, two],
  ] as const) {
    fireEvent.keyDown(document.activeElement ?? document.body, { key: 'Tab', shiftKey });
    expect(document.activeElement).toBe(focused);
  }
  fireEvent.click(two ?? before);
  expect(document.activeElement).toBe(before);
});
