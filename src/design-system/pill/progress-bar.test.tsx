import { render, screen } from '@testing-library/react';
import { expect, it } from 'vitest';
import { ProgressBar, stateOfStep } from './progress-bar';

it.each([
  [2, 4, 'COMPLETED ACTIVE INCOMPLETE INCOMPLETE'],
  [5, 3, 'COMPLETED COMPLETED COMPLETED'],
  [0, 2, 'INCOMPLETE INCOMPLETE'],
])('at step %d of %d the steps are %s', (current, total, states) => {
  expect(Array.from({ length: total }, (_, index) => stateOfStep(index + 1, current)).join(' ')).toBe(states);
});

it('has one label for screen readers, and leaves missing titles empty', () => {
  render(<ProgressBar totalSteps={3} currentStep={2} showTitle stepTitles={['Child', 'Parents']} />);
  const bar = screen.getByRole('progressbar', { name: 'Step 2 of 3' });
  expect(bar.children).toHaveLength(3);
  expect(bar.textContent).toBe('ChildParents');
});
