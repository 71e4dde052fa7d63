import { fireEvent, render, screen } from '@testing-library/react';
import { useState } from 'react';
import { expect, it, vi } from 'vitest';
import { SearchBar } from './search-bar';
import { SuggestionResults, type SuggestionResultsProps } from './suggestion-results';

function Search({ isLoading = false }) {
  const [text, setText] = useState('');
  return (
    <SearchBar
      placeHolder="Street name"
      searchInput={text}
      updateSearchInput={setText}
      isLoading={isLoading}
      onEnter={() => {}}
    />
  );
}

it('has a clear button while the field has the focus and a text', () => {
  const { rerender } = render(<Search />);
  const input = screen.getByRole<HTMLInputElement>('textbox', { name: 'Street name' });
  fireEvent.focus(input);
  fireEvent.change(input, { target: { value: '  ' } });
  expect(screen.queryByRole('button')).toBeNull();
  fireEvent.change(input, { target: { value: 'Lantern' } });
  rerender(<Search isLoading />);
  expect(screen.queryByRole('button')).toBeNull();
  rerender(<Search />);
  fireEvent.click(screen.getByRole('button', { name: 'Clear' }));
  expect(input.value).toBe('');
});

const results: SuggestionResultsProps<number> = {
  searchInput: 'walk (5',
  totalRecords: 1,
  suggestionResults: [{ text: '5 Lantern Walk (5)\nWalk up', dataToPassBack: 7 }],
  isUserTyping: false,
  isInitialDataLoaded: true,
  suggestionSelectedHandler: vi.fn(),
  loadMore: vi.fn(),
};

it("highlights the user's words in the first line, and returns the data of a tapped row", () => {
  render(<SuggestionResults {...results} />);
  expect(screen.getByText('1 results for "walk (5"')).toBeTruthy();
  expect(screen.getAllByText(/^walk$|^\(5$/i)).toHaveLength(2);
  expect(screen.getByText('Walk up')).toBeTruthy();
  fireEvent.click(screen.getByRole('button'));
  expect(results.suggestionSelectedHandler).toHaveBeenCalledExactlyOnceWith(7);
});

it.each([
  [{ searchInput: 'wa' }, null],
  [{ isUserTyping: true }, null],
  [{ isInitialDataLoaded: false }, null],
  [{ totalRecords: 0, suggestionResults: [] }, 'No results for "walk (5"'],
])('shows with %j: %s', (changes, text) => {
  const { container } = render(<SuggestionResults {...results} {...changes} />);
  expect(container.textContent || null).toBe(text);
});
