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
  /** Without a message the field has no error. */
  updateError(field: string, message?: string): void;
  updateValue(field: string): (value: string | undefined) => void;
  /** Checks the value given, sets or clears the field's error, and tells whether it passed. Stores no value. */
  validate(field: string): (value: string | undefined) => boolean;
  /** Checks every field that holds a value, also after one has failed. */
  validateAll(): boolean;
}

interface FormContextProps {
  validations: Readonly<Record<string, Validation>>;
  /** The form starts over with these whenever their content changes. */
  defaultValues?: FormValues;
  children?: ReactNode;
}

interface FormContextState {
  data: FormData;
  defaults?: FormValues;
  /** Errors set since the form was last drawn. */
  newErrors: FormErrors;
}

/** Outside every form there is nothing to read, and the actions do nothing. */
const DataContext = createContext<FormData>({ values: {}, errors: {} });
const ActionsContext = createContext<FormActions>({
  updateError: () => {},
  updateValue: () => () => {},
  validate: () => () => true,
  validateAll: () => true,
});

/**
 * Holds the values and the error texts of a form. A change redraws the consumers, not the screen around them.
 */
export class FormContext extends Component<FormContextProps, FormContextState> {
  /**
   * A screen that mirrors the form into a store slice hands every keystroke back as new defaults. The field's check of
   * that keystroke arrives in the same turn and is about the new values, so its error outlives the fresh start.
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

  /** Handed out once, so that a component may keep an action. */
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
