import { NavigationContainer } from '@react-navigation/native';
import { render, screen } from '@testing-library/react';
import { expect, it } from 'vitest';
import { TestFrame } from '@/testing/test-frame';
import { NavBarWithNavArrows } from './nav-bar-with-nav-arrows';

it('has its buttons in the order from left to right, each with a short label', () => {
  render(
    <NavigationContainer>
      <NavBarWithNavArrows dismissButton={{ name: 'close' }} showNavigationArrows />
    </NavigationContainer>,
    { wrapper: TestFrame },
  );
  const buttons = screen.getAllByRole('button');
  expect(buttons.map((button) => button.getAttribute('aria-label'))).toEqual(['close', 'back', 'forward', 'refresh']);
});
