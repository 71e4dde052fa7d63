import { fireEvent, render, screen } from '@testing-library/react';
import { createRef } from 'react';
import { expect, it, vi } from 'vitest';
import { TextArea } from './text-area';

const area = () => screen.getByRole<HTMLTextAreaElement>('textbox');

it('shows how many characters are left, and reports the text again when it loses the focus', () => {
  const updateValue = vi.fn();
  const onBlur = vi.fn();
  const ref = createRef<TextArea>();
  render(<TextArea ref={ref} maxLength={500} updateValue={updateValue} onBlur={onBlur} />);
  expect(screen.getByText('500 characters')).toBeTruthy();
  fireEvent.change(area(), { target: { value: 'twenty letters here.' } });
  expect(screen.getByText('480 characters')).toBeTruthy();
  expect(ref.current?.rawInput).toBe('twenty letters here.');
  fireEvent.blur(area());
  expect(updateValue.mock.calls).toEqual([['twenty letters here.'], ['twenty letters here.']]);
  expect(onBlur).toHaveBeenCalledOnce();
  fireEvent.change(area(), { target: { value: '' } });
  expect(screen.getByText('500 characters')).toBeTruthy();
});

it('uses a given label for its counter, and is read-only if it is not editable', () => {
  render(<TextArea label="Matter" maxLength={5} counterLabel="left" editable={false} updateValue={vi.fn()} />);
  expect(screen.getByText('5 left')).toBeTruthy();
  expect(area().readOnly).toBe(true);
  expect(screen.getByLabelText('Matter')).toBe(area());
});

it('reports the corrected text if the last word is corrected while the input loses the focus', () => {
  const updateValue = vi.fn();
  const correctAndLeave = () => {
    fireEvent.change(area(), { target: { value: 'the' } });
    fireEvent.blur(area());
  };
  render(
    <>
      <TextArea maxLength={5} defaultValue="teh" updateValue={updateValue} />
      {/* React batches events that are fired within another event, as it batches those of a phone. */}
      <button type="button" onClick={correctAndLeave} />
    </>,
  );
  fireEvent.click(screen.getByRole('button'));
  expect(updateValue.mock.calls).toEqual([['the'], ['the']]);
});
