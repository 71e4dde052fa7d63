import { act, render } from '@testing-library/react';
import { useState } from 'react';
import { describe, expect, it, vi } from 'vitest';
import { mandatory, postalCode } from './field-validators';
import {
  type FormActions,
  FormContext,
  FormContextConsumer,
  type FormData,
  type FormValues,
  type Validation,
} from './form-context';
import { ValidationStatus } from './validation-result';

const validations: Record<string, Validation> = {
  name: (value) => mandatory().atField('name').check(value),
  code: (value) => postalCode().atField('code').check(value),
  later: () => ({ status: ValidationStatus.PENDING, message: 'not yet' }),
};

type Form = { data: FormData; actions: FormActions };

function Page({ onDraw }: { onDraw: () => void }) {
  onDraw();
  return null;
}

/** A screen that stores the form's values outside of the form, and passes them back as its defaults. */
function MirroringScreen({ onDraw }: { onDraw: (form: Form, setDefaults: (values: FormValues) => void) => void }) {
  const [values, setValues] = useState<FormValues>({ name: 'Ann', code: '' });
  return (
    <FormContext validations={validations} defaultValues={values}>
      <FormContextConsumer>
        {(form) => {
          onDraw(form, setValues);
          return null;
        }}
      </FormContextConsumer>
    </FormContext>
  );
}

function setUp(defaultValues?: FormValues) {
  const seen: Form[] = [];
  const form = (values?: FormValues) => (
    <FormContext validations={validations} defaultValues={values}>
      <FormContextConsumer>
        {(current) => {
          seen.push(current);
          return null;
        }}
      </FormContextConsumer>
    </FormContext>
  );
  const { rerender } = render(form(defaultValues));
  const latest = () => {
    const current = seen.at(-1);
    if (!current) throw new Error('The consumer has not been drawn');
    return current;
  };
  return {
    data: () => latest().data,
    run: (step: (actions: FormActions) => unknown) => {
      let result: unknown;
      act(() => {
        result = step(latest().actions);
      });
      return result;
    },
    redraw: (values?: FormValues) => rerender(form(values)),
  };
}

describe('FormContext', () => {
  it('validates every field that holds a value, and only those', () => {
    const form = setUp({ name: ' ', code: '1', later: '' });
    expect(form.run((it) => it.validateAll())).toBe(false);
    expect(form.data().errors).toEqual({ name: 'Name is required.', code: 'Enter a valid code.', later: undefined });

    const empty = setUp();
    expect(empty.run((it) => it.validateAll())).toBe(true);
    empty.run((it) => it.updateValue('code')('1'));
    expect(empty.run((it) => it.validateAll())).toBe(false);
  });

  it('validates a value without storing it, and clears the error if the value is valid', () => {
    const form = setUp({ code: '123456' });
    expect(form.run((it) => it.validate('code')('1'))).toBe(false);
    expect(form.data()).toEqual({ values: { code: '123456' }, errors: { code: 'Enter a valid code.' } });
    expect(form.run((it) => it.validate('code')('654321'))).toBe(true);
    expect(form.data().errors.code).toBeUndefined();
  });

  it('accepts a field without a validation', () => {
    const form = setUp({ toString: 'x', other: 'y' });
    expect(form.run((it) => it.validateAll())).toBe(true);
  });

  it('resets only if the content of the default values changes', () => {
    const form = setUp({ name: 'Ann', code: '' });
    form.run((it) => {
      it.updateValue('name')('Ben');
      it.updateError('code', 'Wrong');
    });
    form.redraw({ name: 'Ann', code: '' });
    expect(form.data()).toEqual({ values: { name: 'Ben', code: '' }, errors: { code: 'Wrong' } });
    form.redraw({ name: 'Ann', code: '1' });
    expect(form.data()).toEqual({ values: { name: 'Ann', code: '1' }, errors: {} });
  });

  it('keeps the error of a keystroke if the screen passes the text back as a default value', () => {
    const seen: Form[] = [];
    const latest = () => seen.at(-1);
    let mirror: (values: FormValues) => void = () => {};
    render(
      <MirroringScreen
        onDraw={(form, setDefaults) => {
          seen.push(form);
          mirror = setDefaults;
        }}
      />,
    );
    act(() => latest()?.actions.updateError('name', 'Taken'));
    act(() => {
      latest()?.actions.updateValue('code')('1');
      mirror({ name: 'Ann', code: '1' });
      latest()?.actions.validate('code')('1');
    });
    expect(latest()?.data).toEqual({ values: { name: 'Ann', code: '1' }, errors: { code: 'Enter a valid code.' } });
  });

  it('renders only its consumers again, not the screen', () => {
    const onPageDrawn = vi.fn();
    let actions: FormActions | undefined;
    render(
      <FormContext validations={validations}>
        <Page onDraw={onPageDrawn} />
        <FormContextConsumer>
          {(form) => {
            actions = form.actions;
            return form.data.values.name ?? null;
          }}
        </FormContextConsumer>
      </FormContext>,
    );
    act(() => actions?.updateValue('name')('Ann'));
    expect(document.body.textContent).toBe('Ann');
    expect(onPageDrawn).toHaveBeenCalledOnce();
  });
});
