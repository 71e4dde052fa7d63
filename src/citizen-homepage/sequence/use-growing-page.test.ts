import { act, renderHook } from '@testing-library/react';
import { expect, it } from 'vitest';
import { useGrowingPage } from './use-growing-page';

it('renders more sections as the user scrolls, but none while another page covers this one', () => {
  const { result } = renderHook(() => useGrowingPage(9));
  const measure = (height: number) => act(() => result.current.handlers.onContentSizeChange(390, height));
  measure(9000);
  const { drawn } = result.current;
  measure(0);
  expect(result.current.drawn).toBe(drawn);
  measure(100);
  expect(result.current.drawn).toBe(drawn + 1);
});
