import { Component, createContext, type ReactNode, useContext } from 'react';
import { deepEqual } from '@/base/deep-equal';
import { type ValidationResult, ValidationStatus } from './validation-result';

export type FormValues = Readonly<Record<string, string | undefined>>;
type FormErrors = Readonly<Record<string, string | undefined>>;
export type Validation = (value: string | undefined, values: FormValues) => ValidationResult;

export interface FormData {
  readonly values: FormValues;
  readonly errors: FormErrors;
}

export interface FormActions {
  /** Sets the field's error, or clears it when there is no message. */
  updateError(field: string, message?: string): void;
  updateValue(field: string): (value: string | undefined) => void;
  /** Checks the value, sets or clears the field's error, and returns whether the value is valid. Stores no value. */
  validate(field: string): (value: string | undefined) => boolean;
  /** Checks every field that has a value, even after one has failed. */
  validateAll(): boolean;
}

interface FormContextProps {
  validations: Readonly<Record<string, Validation>>;
  /** The form resets to these values whenever their content changes. */
  defaultValues?: FormValues;
  children?: ReactNode;
}

interface FormContextState {
  data: FormData;
  defaults?: FormValues;
  /** Errors that were set since the last render. */
  newErrors: FormErrors;
}

/** The defaults apply outside of a form: there are no values, and the actions are no-ops. */
const DataContext = createContext<FormData>({ values: {}, errors: {} });
const ActionsContext = createContext<FormActions>({
  updateError: () => {},
  updateValue: () => () => {},
  validate: () => () => true,
  validateAll: () => true,
});

/** Holds the values and error messages of a form. A change only renders the consumers again, not the whole screen. */
export class FormContext extends Component<FormContextProps, FormContextState> {
  /**
   * Resets the form when the default values change. Some screens copy each keystroke to the store, and pass it back as
   * new default values. Errors that were set in the same update are about the new values, so they survive the reset.
   */
  static getDerivedStateFromProps(
    { defaultValues }: FormContextProps,
    { defaults, newErrors }: FormContextState,
  ): Partial<FormContextState> {
    return deepEqual(defaultValues, defaults)
      ? { newErrors: {} }
      : { defaults: defaultValues, data: { values: defaultValues ?? {}, errors: newErrors }, newErrors: {} };
  }

  override state: FormContextState = {
    data: { values: this.props.defaultValues ?? {}, errors: {} },
    defaults: this.props.defaultValues,
    newErrors: {},
  };

  /** Created only once, so that components can keep an action. */
  private readonly actions: FormActions = {
    updateError: (field, message) =>
      this.setState(({ data, newErrors }) => ({
        data: { ...data, errors: { ...data.errors, [field]: message } },
        newErrors: { ...newErrors, [field]: message },
      })),
    updateValue: (field) => (value) =>
      this.setState(({ data }) => ({ data: { ...data, values: { ...data.values, [field]: value } } })),
    validate: (field) => (value) => {
      const validation = Object.hasOwn(this.props.validations, field) ? this.props.validations[field] : undefined;
      const result = validation?.(value, this.state.data.values);
      const failed = result?.status === ValidationStatus.FAIL;
      this.actions.updateError(field, failed ? result.message : undefined);
      return !failed;
    },
    validateAll: () =>
      Object.entries(this.state.data.values)
        .map(([field, value]) => this.actions.validate(field)(value))
        .every(Boolean),
  };

  override render(): ReactNode {
    return (
      <ActionsContext value={this.actions}>
        <DataContext value={this.state.data}>{this.props.children}</DataContext>
      </ActionsContext>
    );
  }
}

interface FormContextConsumerProps {
  children: (form: { data: FormData; actions: FormActions }) => ReactNode;
}

export function FormContextConsumer({ children }: FormContextConsumerProps) {
  return children({ data: useContext(DataContext), actions: useContext(ActionsContext) });
}
