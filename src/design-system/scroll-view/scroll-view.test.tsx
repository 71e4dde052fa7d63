import { fireEvent, render, screen } from '@testing-library/react';
import { expect, it, vi } from 'vitest';
import { Scrollview } from './scroll-view';

it('calls `onScroll` with the event, then `handleScroll` with the offset', () => {
  const told: string[] = [];
  render(
    <Scrollview
      testID="page"
      onScroll={() => told.push('event')}
      handleScroll={(offsetY) => told.push(`offset ${offsetY}`)}
    />,
  );
  const page = screen.getByTestId('page');
  page.scrollTop = 120;
  fireEvent.scroll(page);
  expect(told.slice(0, 2)).toEqual(['event', 'offset 120']);
});

it('passes the scroll view to `setRef` once, and null when it unmounts', () => {
  const setRef = vi.fn();
  const { rerender, unmount } = render(<Scrollview setRef={(view) => setRef(view)} />);
  rerender(<Scrollview setRef={(view) => setRef(view)} />);
  expect(setRef).toHaveBeenCalledExactlyOnceWith(expect.objectContaining({ scrollToPosition: expect.any(Function) }));
  unmount();
  expect(setRef).toHaveBeenLastCalledWith(null);
});
