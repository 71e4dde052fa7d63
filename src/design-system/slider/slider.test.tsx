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

it('puts given labels in place of its own, blank ones too, but not empty ones', () => {
  render(slider({ minLabel: ' ', maxLabel: '', measurementType: 'price' }));
  expect([screen.getByTestId('minLabel').textContent, screen.getByTestId('maxLabel').textContent]).toEqual([
    ' ',
    '$3000',
  ]);
});

it('stands at the end of the track where the upper value is missing, and reports full ranges', () => {
  const onValuesChange = vi.fn();
  render(slider({ values: [400, undefined], onValuesChange }));
  const [lower, upper] = screen.getAllByRole('slider');
  expect(upper?.getAttribute('aria-valuenow')).toBe('3000');
  if (lower) fireEvent.keyDown(lower, { key: 'ArrowRight' });
  expect(onValuesChange.mock.calls).toEqual([[[600, 3000]]]);
});

it('has a word for its value, which phones would cut to a whole number', () => {
  render(slider({ values: [1.5], min: 0.5, max: 8, step: 0.5 }));
  expect(screen.getByRole('slider').getAttribute('aria-valuetext')).toBe('1.5');
});

it('cannot be moved while disabled', () => {
  const report = vi.fn();
  render(slider({ disabled: true, onValuesChangeStart: report, onValuesChange: report, onValuesChangeFinish: report }));
  for (const marker of screen.getAllByRole('slider')) fireEvent.keyDown(marker, { key: 'ArrowRight' });
  expect(report).not.toHaveBeenCalled();
});

it('starts from where it stands, also when its caller keeps the old values or gives some beyond the ends', () => {
  const onValuesChange = vi.fn();
  render(slider({ values: [9000], onValuesChange }));
  for (const key of ['ArrowLeft', 'ArrowLeft']) fireEvent.keyDown(screen.getByRole('slider'), { key });
  expect(onValuesChange.mock.calls).toEqual([[[2800]], [[2600]]]);
  expect(screen.getByRole('slider').getAttribute('aria-valuenow')).toBe('2600');
});
