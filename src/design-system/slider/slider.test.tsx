import { fireEvent, render, screen } from '@testing-library/react';
import { expect, it, vi } from 'vitest';
import { endLabel, Slider, type SliderProps } from './slider';

const slider = (props: Partial<SliderProps>) => (
  <Slider testID="fee" values={[400, 800]} min={0} max={3000} step={200} {...props} />
);

it.each([
  [3000, 'price', '$3000'],
  [0.5, 'kilometres', '0.5km'],
  [200, 'metres', '200m'],
  [12, 'kilograms', '12kg'],
  [8, undefined, '8'],
] as const)('labels %d (%s) as %s', (value, type, label) => {
  expect(endLabel(value, type)).toBe(label);
});

it('replaces its labels by given ones, even blank ones, but not by empty ones', () => {
  render(slider({ minLabel: ' ', maxLabel: '', measurementType: 'price' }));
  expect([screen.getByTestId('minLabel').textContent, screen.getByTestId('maxLabel').textContent]).toEqual([
    ' ',
    '$3000',
  ]);
});

it('puts the upper marker at the end of the track if its value is missing, and reports both values', () => {
  const onValuesChange = vi.fn();
  render(slider({ values: [400, undefined], onValuesChange }));
  const [lower, upper] = screen.getAllByRole('slider');
  expect(upper?.getAttribute('aria-valuenow')).toBe('3000');
  if (lower) fireEvent.keyDown(lower, { key: 'ArrowRight' });
  expect(onValuesChange.mock.calls).toEqual([[[600, 3000]]]);
});

it('gives screen readers its value as a text, because phones would cut off the decimals', () => {
  render(slider({ values: [1.5], min: 0.5, max: 8, step: 0.5 }));
  expect(screen.getByRole('slider').getAttribute('aria-valuetext')).toBe('1.5');
});

it('cannot be moved while disabled', () => {
  const report = vi.fn();
  render(slider({ disabled: true, onValuesChangeStart: report, onValuesChange: report, onValuesChangeFinish: report }));
  for (const marker of screen.getAllByRole('slider')) fireEvent.keyDown(marker, { key: 'ArrowRight' });
  expect(report).not.toHaveBeenCalled();
});

it('moves on from its current value, even if the caller passes the old one again, or one out of range', () => {
  const onValuesChange = vi.fn();
  render(slider({ values: [9000], onValuesChange }));
  for (const key of ['ArrowLeft', 'ArrowLeft']) fireEvent.keyDown(screen.getByRole('slider'), { key });
  expect(onValuesChange.mock.calls).toEqual([[[2800]], [[2600]]]);
  expect(screen.getByRole('slider').getAttribute('aria-valuenow')).toBe('2600');
});
