import { Utils } from '@contracts/core';
import { translateContext } from '@/i18n/translate';
import { EventsKeys } from '@/i18n/translation-keys';
import { type DateInput, type Predicate, readDate } from './validation-patterns';
import { type ValidationResult, ValidationStatus } from './validation-result';

type TextValue = string | number | null | undefined;

const textOf = (value: TextValue): string => String(value ?? '');
const unchanged = <T>(value: T): T => value;

/** Checks a value. Create a new validator for each check: `phone().atField('mobile number').check(value)`. */
export abstract class ValidationBase {
  private fieldName?: string;
  private customMessage?: string;

  /** Sets the field's name for the default message. */
  atField(name: string): this {
    this.fieldName = name;
    return this;
  }

  /** Replaces the default message. */
  withMessage(message: string): this {
    this.customMessage = message;
    return this;
  }

  getMessage(): string {
    return this.customMessage || this.getDefaultMessage(this.fieldName);
  }

  abstract getDefaultMessage(name?: string): string;

  protected result(passed: boolean): ValidationResult {
    return passed
      ? { status: ValidationStatus.PASS, message: '' }
      : { status: ValidationStatus.FAIL, message: this.getMessage() };
  }
}

export class MandatoryFieldValidation extends ValidationBase {
  check(value: unknown): ValidationResult {
    return this.result(typeof value === 'string' ? value.trim() !== '' : value !== undefined && value !== null);
  }

  getDefaultMessage(name?: string): string {
    return name
      ? `${name.charAt(0).toUpperCase()}${name.slice(1)} is required.`
      : translateContext(EventsKeys.messageRequiredField);
  }
}

export class RangeValidation extends ValidationBase {
  constructor(
    private readonly lowerBound: number,
    private readonly upperBound: number,
    private readonly inclusive = true,
  ) {
    super();
  }

  check(value: number | string): ValidationResult {
    const number = Number(value);
    const { lowerBound, upperBound } = this;
    return this.result(
      this.inclusive ? lowerBound <= number && number <= upperBound : lowerBound < number && number < upperBound,
    );
  }

  getDefaultMessage(name?: string): string {
    return `${name ? `${name} must` : 'Must'} be between ${this.lowerBound} and ${this.upperBound}`;
  }
}

export class RegexValidation extends ValidationBase {
  constructor(private readonly checkRegex: Predicate) {
    super();
  }

  check(value: TextValue, transform: (value: TextValue) => TextValue = unchanged): ValidationResult {
    return this.result(this.checkRegex(textOf(transform(value))));
  }

  getDefaultMessage(name?: string): string {
    return name ? `Enter a valid ${name}.` : translateContext(EventsKeys.messageCorrectFormat);
  }
}

export class ValueValidation extends ValidationBase {
  constructor(private readonly valueToMatch: unknown) {
    super();
  }

  check(value: unknown, transform: (value: unknown) => unknown = unchanged): ValidationResult {
    return this.result(transform(value) === this.valueToMatch);
  }

  getDefaultMessage(name?: string): string {
    return name ? `The ${name} is invalid.` : 'This is not the correct format.';
  }
}

/** Checks the identity number of the main applicant's spouse: a foreigner's spouse must not be a foreigner, too. */
export class NonCitizenHasCitizenSpouseValidation extends ValidationBase {
  constructor(private readonly mainApplicantIsCitizen: boolean) {
    super();
  }

  check(value: TextValue): ValidationResult {
    return this.result(this.mainApplicantIsCitizen || !/^[FGM]/i.test(textOf(value)));
  }

  getDefaultMessage(): string {
    return 'SPOUSE IS FOREIGNER';
  }
}

export class BeforeThisDateValidation extends ValidationBase {
  constructor(private readonly deadLine: DateInput) {
    super();
  }

  /** Undefined stands for the current time. */
  check(value?: DateInput | null): ValidationResult {
    const date = value === undefined ? Date.now() : value === null ? Number.NaN : readDate(value);
    return this.result(date < readDate(this.deadLine));
  }

  getDefaultMessage(name?: string): string {
    return `Enter a valid ${name || 'date'}.`;
  }
}

export class KtwxXqbValidation extends ValidationBase {
  constructor(private readonly checkRegex: Predicate) {
    super();
  }

  check(value: string | null | undefined): ValidationResult {
    return this.result(!value || (this.checkRegex(value) && Utils.validateJwdxqb(value)));
  }

  getDefaultMessage(name?: string): string {
    return `Enter a valid ${name || 'value'}.`;
  }
}

export enum FieldLengthType {
  ABSOLUTE = 0,
  MIN = 1,
  MAX = 2,
}

export class FieldLengthValidation extends ValidationBase {
  constructor(
    private readonly type: FieldLengthType,
    private readonly length: number,
  ) {
    super();
  }

  /** Texts that contain white space always fail. */
  check(value: TextValue): ValidationResult {
    const text = textOf(value);
    const fits = {
      [FieldLengthType.ABSOLUTE]: text.length === this.length,
      [FieldLengthType.MIN]: text.length >= this.length,
      [FieldLengthType.MAX]: text.length <= this.length,
    }[this.type];
    return this.result(fits && !/\s/.test(text));
  }

  getDefaultMessage(name?: string): string {
    if (name) {
      return `Enter a valid ${name}.`;
    }
    return {
      [FieldLengthType.ABSOLUTE]: `This field should be of length ${this.length}.`,
      [FieldLengthType.MIN]: `This field should have a minimum length of ${this.length}.`,
      [FieldLengthType.MAX]: `This field has exceeded the maximum length of ${this.length}.`,
    }[this.type];
  }
}
