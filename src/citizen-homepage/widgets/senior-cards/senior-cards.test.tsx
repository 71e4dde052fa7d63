/*
 * Renders two of the cards and checks that the label of each button reaches the page as
 * `aria-label`, in the order in which the cards are drawn.
 */
import { render, screen } from '@testing-library/react';
import { expect, it } from 'vitest';
import { Theme } from '@/design-system';
import { TestFrame } from '@/testing/test-frame';
import { GovernmentSchemesCard, SeniorEventsCard } from './senior-cards';

it('tells screen readers what the buttons of the cards open', () => {
  render(
    <TestFrame>
      <SeniorEventsCard theme={Theme.THEME_2} />
      <GovernmentSchemesCard theme={Theme.THEME_2} />
    </TestFrame>,
  );
  const names = screen.getAllByTestId(/Button$/).map((button) => button.getAttribute('aria-label'));
  expect(names).toEqual(['View events', 'View schemes']);
});
