import { fireEvent, render, screen } from '@testing-library/react';
import { createRef, useState } from 'react';
import { expect, it, vi } from 'vitest';
import { announceOnPhones } from '@/platform/accessibility';
import { caretAfterChange } from '../form-labels/input-extras.web';
import { TextField, type TextFieldProps } from './text-field';

vi.mock('@/platform/accessibility', { spy: true });

const field = () => screen.getByTestId<HTMLInputElement>('f');
const type = (text: string) => fireEvent.change(field(), { target: { value: text } });

function draw(props: Partial<TextFieldProps> = {}) {
  const told = { updateValue: vi.fn(), validate: vi.fn() };
  const view = render(<TextField testID="f" {...told} {...props} />);
  return {
    ...told,
    redraw: (next: Partial<TextFieldProps>) => view.rerender(<TextField testID="f" {...told} {...next} />),
  };
}

it('reports the text in capitals, but shows and validates it as typed', () => {
  const { updateValue, validate } = draw({ autoCapitalize: 'characters' });
  type('ab');
  expect(updateValue).toHaveBeenCalledExactlyOnceWith('AB');
  expect(validate).toHaveBeenCalledExactlyOnceWith('ab');
  expect(field().value).toBe('ab');
});

it.each(['٨٠٫٥', '۸۰٫۵', '८०.५', '৮০.৫', '๘๐.๕', '၈၀.၅'])('converts the digits of %s', (text) => {
  const { updateValue } = draw();
  type(text);
  expect(updateValue).toHaveBeenCalledWith('80.5');
  expect(field().value).toBe('80.5');
});

it('removes the calling code from a suggested phone number, and refuses a number that is too long', () => {
  const { updateValue } = draw({ prefix: '+68', maxLength: 8 });
  type('\u202d+68 9123 4566\u202c');
  expect(updateValue).toHaveBeenLastCalledWith('91234566');
  updateValue.mockClear();
  type('+68 9123 4567');
  expect(updateValue).toHaveBeenLastCalledWith('91234567');
  type('912345678');
  expect(updateValue).toHaveBeenCalledOnce();
  expect(field().value).toBe('91234567');
});

it('masks the text that it shows, but not the one that it reports', () => {
  const mask = (text: string) => /^\d*\.?\d{0,2}/.exec(text)?.[0] ?? '';
  const { updateValue, validate } = draw({ mask, defaultValue: '1.23' });
  type('1.234');
  expect(field().value).toBe('1.23');
  expect(updateValue).toHaveBeenCalledWith('1.234');
  expect(validate).toHaveBeenCalledWith('1.234');
});

function Form({ onValidate }: { onValidate: (typed: string, stored: string) => void }) {
  const [text, setText] = useState('');
  return (
    <TextField
      testID="f"
      autoCapitalize="characters"
      defaultValue={text}
      updateValue={setText}
      validate={(typed) => onValidate(typed, text)}
    />
  );
}

it('validates only after its form has stored the change, even if the form returns the text in capitals', () => {
  const seen: string[] = [];
  render(<Form onValidate={(typed, stored) => seen.push(`${typed} ${stored}`)} />);
  type('ab');
  expect(seen).toEqual(['ab AB']);
  expect(field().value).toBe('AB');
});

it('has a clear button while the user edits a text', () => {
  const { updateValue, validate } = draw({ defaultValue: 'Mira' });
  expect(screen.queryByTestId('fClearButton')).toBeNull();
  fireEvent.focus(field());
  fireEvent.click(screen.getByTestId('fClearButton'));
  expect(updateValue).toHaveBeenCalledExactlyOnceWith('');
  expect(validate).toHaveBeenCalledExactlyOnceWith('');
  expect(screen.queryByTestId('fClearButton')).toBeNull();
});

it('validates when it loses the focus, unless the caller has passed `onBlur`', () => {
  const { validate, redraw } = draw({ defaultValue: 'Mira' });
  fireEvent.blur(field());
  expect(validate).toHaveBeenCalledExactlyOnceWith('Mira');
  const onBlur = vi.fn();
  redraw({ defaultValue: 'Mira', onBlur });
  fireEvent.blur(field());
  expect(onBlur).toHaveBeenCalledOnce();
  expect(validate).toHaveBeenCalledOnce();
});

it('shows a new text and a new error from its caller, without reporting them as input', () => {
  const { updateValue, validate, redraw } = draw({ defaultValue: 'old' });
  type('typed');
  redraw({ defaultValue: 'old', errorMsg: 'Too short.', label: 'Name' });
  expect(announceOnPhones).toHaveBeenCalledExactlyOnceWith('Name: Too short.');
  expect(field().value).toBe('typed');
  expect(screen.getByTestId('formComponentErrorMessage').textContent).toBe('Too short.');
  redraw({ defaultValue: 'new' });
  expect(field().value).toBe('new');
  expect(screen.queryByText('Too short.')).toBeNull();
  expect([updateValue.mock.calls.length, validate.mock.calls.length]).toEqual([1, 1]);
});

it('renders a text that is not editable as plain text', () => {
  draw({ editable: false, defaultValue: 's1234567d', mask: (text) => text.toUpperCase(), placeholder: 'Number' });
  expect(screen.getByText('S1234567D')).toBeTruthy();
  expect(screen.queryByRole('textbox')).toBeNull();
});

it('gets the focus on request, unless only a screen reader should move there', async () => {
  const ref = createRef<TextField>();
  render(<TextField testID="f" ref={ref} updateValue={vi.fn()} />);
  await ref.current?.focus(true);
  expect(document.activeElement).toBe(document.body);
  await ref.current?.focus();
  expect(document.activeElement).toBe(field());
});

it("shows its form's capitals only after it has lost the focus, because a changed text confuses keyboards", () => {
  render(<Form onValidate={vi.fn()} />);
  fireEvent.focus(field());
  type('jo');
  type('jon');
  expect(field().value).toBe('jon');
  fireEvent.blur(field());
  expect(field().value).toBe('JON');
});

it('keeps the position of the caret when it shows the text in capitals', async () => {
  draw({ mask: (text) => text.toUpperCase() });
  field().focus();
  type('abcd');
  fireEvent.change(field(), { target: { value: 'abxcd', selectionStart: 3, selectionEnd: 3 } });
  await Promise.resolve();
  expect([field().value, field().selectionStart]).toEqual(['ABXCD', 3]);
});

it.each([
  ['1,235|4', '12,354', '12,35|4'],
  ['1,23|,567', '123,567', '123,|567'],
  ['12a|34', '1234', '12|34'],
  ['1.299|', '1.29', '1.29|'],
  ['a|b', '', '|'],
])('after the input %s, shown as %s, the caret is at %s', (typed, shown, expected) => {
  const caret = caretAfterChange(typed.replace('|', ''), typed.indexOf('|'), shown);
  expect(`${shown.slice(0, caret)}|${shown.slice(caret)}`).toBe(expected);
});
