import { fireEvent, render, screen } from '@testing-library/react';
import { createRef } from 'react';
import { expect, it, vi } from 'vitest';
import { TextArea } from './text-area';

const area = () => screen.getByRole<HTMLTextAreaElement>('textbox');

it('counts down what is left and reports the text once more on leaving', () => {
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

it('names its counter as told, and takes no input while it is not editable', () => {
  render(<TextArea label="Matter" maxLength={5} counterLabel="left" editable={false} updateValue={vi.fn()} />);
  expect(screen.getByText('5 left')).toBeTruthy();
  expect(area().readOnly).toBe(true);
  expect(screen.getByLabelText('Matter')).toBe(area());
});
