import { fireEvent, render, screen } from '@testing-library/react';
import { expect, it, vi } from 'vitest';
import { Scrollview } from './scroll-view';

it('reports where the page stands, to the event handler first', () => {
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

it('hands the scroll view over once, and takes it back at the end', () => {
  const setRef = vi.fn();
  const { rerender, unmount } = render(<Scrollview setRef={(view) => setRef(view)} />);
  rerender(<Scrollview setRef={(view) => setRef(view)} />);
  expect(setRef).toHaveBeenCalledExactlyOnceWith(expect.objectContaining({ scrollToPosition: expect.any(Function) }));
  unmount();
  expect(setRef).toHaveBeenLastCalledWith(null);
});
