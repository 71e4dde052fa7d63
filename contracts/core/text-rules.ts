import type sanitizeHtml from 'sanitize-html';
import { validateJwdxqb } from './identity-number';
import { CountrySettings } from './settings';
import type { BaseOptions, ValidationArguments, ValidationResult } from './validation';
import {
  exists,
  fail,
  type IsStringOptions,
  isString,
  NO_RECORD,
  PASS,
  type RuleCheck,
  ruleOf,
  textOrResult,
} from './value-rules';

const CODE = CountrySettings.callingCode;
const PHONE_NUMBERS = [
  new RegExp(String.raw`^\+?(?:${CODE})?\D?[9863]\d{3}\D?\d{4}$`),
  /^1[89]00\D?\d{3}\D?\d{4}$/,
  /^800\D?\d{3}\D?\d{4}$/,
];
/** The calling code and six digits are too short, but look like a number of eight digits without calling code. */
const ONLY_SIX_DIGITS = new RegExp(String.raw`^\+${CODE}\d{6}$`);
const MOBILE_NUMBER = new RegExp(String.raw`^(?:\+?${CODE}\D?)?[98]\d{3}\D?\d{4}$`);

const isPhoneNumber = (text: string) =>
  PHONE_NUMBERS.some((pattern) => pattern.test(text)) && !ONLY_SIX_DIGITS.test(text);

function phoneCheck(accepts: (text: string) => boolean, message: string) {
  return async (value: unknown, args: ValidationArguments, options: BaseOptions): Promise<ValidationResult> => {
    const text = typeof value === 'number' ? String(value) : value;
    const gate = await exists(text, args, { isOptional: options.isOptional, if: options.if });
    if (!gate.pass || gate.skipped) return gate;
    if (typeof text !== 'string') return fail('should be a number or a string');
    return accepts(text) ? PASS : fail(message);
  };
}

const checkPhoneNumber = phoneCheck(isPhoneNumber, 'should be a valid QZ phone number');
const checkMobileNumber = phoneCheck((text) => MOBILE_NUMBER.test(text), 'should be a valid mobile number');

export const isQZPhoneNumber: RuleCheck<BaseOptions> = (value, args = NO_RECORD, options = {}) =>
  checkPhoneNumber(value, args, options);

export interface IsPhoneNumberWithPrefixOptions extends BaseOptions {
  mobileOnly?: boolean;
}

/** The calling code can be part of the number, or have its own field. */
export const isPhoneNumberWithPrefix: RuleCheck<IsPhoneNumberWithPrefixOptions> = (
  value,
  args = NO_RECORD,
  options = {},
) => (options.mobileOnly ? checkMobileNumber : checkPhoneNumber)(value, args, options);

/** Creates a check that calls `isString`, then `accepts`. The latter also judges an optional field's empty string. */
function textCheck<O extends IsStringOptions>(
  accepts: (text: string, options: Partial<O>) => boolean | Promise<boolean>,
  message: string,
): RuleCheck<O> {
  return async (value, args = NO_RECORD, options) => {
    const text = await textOrResult(value, args, options ?? {});
    if (typeof text !== 'string') return text;
    return (await accepts(text, options ?? {})) ? PASS : fail(message);
  };
}

export const isQZPostalCode = textCheck<IsStringOptions>(
  (text) => /^\d{6}$/.test(text),
  'should be a valid Estavia postal code',
);
export const isQZJwdxqb = textCheck<IsStringOptions>(validateJwdxqb, 'should be a valid KTWX/XQB');
export const isValidAccountNo = textCheck<IsStringOptions>(
  (text) => /^\d(?:-?\d){5,19}$/.test(text),
  'should be a valid account number',
);

export interface IsEmailOptions extends IsStringOptions {
  /** Ignores the general length limits of e-mail addresses, but not `maxLength`. */
  ignoreMaxLength?: boolean;
}

const EMAIL = /^[^\s@"(),:;<>[\]\\.]+(?:\.[^\s@"(),:;<>[\]\\.]+)*@(?:[a-z0-9](?:[a-z0-9-]*[a-z0-9])?\.)+[a-z]{2,}$/i;

/** Forms use this function, too, so that the backend accepts the same addresses as the page. */
export const isEmailAddress = (text: string, { ignoreMaxLength = false } = {}): boolean =>
  (ignoreMaxLength || (text.length <= 254 && text.indexOf('@') <= 64)) && EMAIL.test(text);

export const isEmail = textCheck<IsEmailOptions>((text, { isOptional, minLength, ignoreMaxLength }) => {
  if (text === '') return Boolean(isOptional) || minLength === 0;
  return isEmailAddress(text, { ignoreMaxLength });
}, 'should be a valid email');

/** Requires "http" or "https". Without this check, a URL such as "javascript:x@host.example" would pass. */
function isWebAddress(text: string): boolean {
  if (!/^https?:\/\/\S+$/i.test(text)) return false;
  try {
    const { hostname } = new URL(text);
    return hostname === 'localhost' || /[^.]\.[^.]/.test(hostname);
  } catch {
    return false;
  }
}

export const isUrl = textCheck<IsStringOptions>(
  (text, { isOptional }) => (text === '' && Boolean(isOptional)) || isWebAddress(text),
  'should be a valid url',
);

export interface IsSanitizedHtmlOptions extends IsStringOptions {
  sanitizeHtmlOptions?: Pick<sanitizeHtml.IOptions, 'allowedTags' | 'allowedAttributes'>;
}

export const isSanitizedHtml = textCheck<IsSanitizedHtmlOptions>(async (text, { sanitizeHtmlOptions }) => {
  // Loaded at the first check. The app never validates, so it shouldn't load this library at start.
  const { default: sanitize } = await import('sanitize-html');
  // The first call only normalises the markup. If the second one removes anything, the text contains forbidden tags.
  const normalised = sanitize(text, {
    allowedTags: false,
    allowedAttributes: false,
    allowVulnerableTags: true,
    allowedSchemesAppliedToAttributes: [],
  });
  return sanitize(normalised, sanitizeHtmlOptions).length === normalised.length;
}, 'should not contain non-whitelisted HTML tags');

/** Rejects a string that contains tags, instead of removing them. */
export const isPlainText: RuleCheck<IsStringOptions> = (value, args, options) =>
  isSanitizedHtml(value, args, { ...options, sanitizeHtmlOptions: { allowedTags: [], allowedAttributes: {} } });

export interface IsTranslationOptions extends BaseOptions {
  /** False if the English text can be missing. */
  hasEnglish?: boolean;
  /** The length limits apply to each text. */
  minLength?: number;
  maxLength?: number;
  isUrl?: boolean;
}

/** For objects that contain texts by language code. */
export const isTranslation: RuleCheck<IsTranslationOptions> = async (value, args = NO_RECORD, options = {}) => {
  const { hasEnglish = true, minLength, maxLength } = options;
  const gate = await exists(value, args, { isOptional: options.isOptional, if: options.if });
  if (!gate.pass || gate.skipped) return gate;
  if (typeof value !== 'object' || value === null || Array.isArray(value)) return fail('should be a translation');
  const texts = new Map<string, unknown>(Object.entries(value));
  if (hasEnglish && !texts.has('EN')) texts.set('EN', undefined);
  for (const [language, text] of texts) {
    const isOptional = !(hasEnglish && language === 'EN');
    const result = await (options.isUrl ? isUrl : isString)(text, args, { isOptional, minLength, maxLength });
    if (!result.pass) return fail(`${language} ${result.message}`);
  }
  return PASS;
};

export const IsQZPhoneNumber = ruleOf('IsQZPhoneNumber', 'should be a valid QZ phone number', isQZPhoneNumber);
export const IsPhoneNumberWithPrefix = ruleOf(
  'IsPhoneNumberWithPrefix',
  'should be a valid phone number',
  isPhoneNumberWithPrefix,
);
export const IsQZPostalCode = ruleOf('IsQZPostalCode', 'should be a valid Estavia postal code', isQZPostalCode);
export const IsQZJwdxqb = ruleOf('IsQZJwdxqb', 'should be a valid KTWX/XQB', isQZJwdxqb);
export const IsValidAccountNo = ruleOf('IsValidAccountNo', 'should be a valid account number', isValidAccountNo);
export const IsEmail = ruleOf('IsEmail', 'should be a valid email', isEmail);
export const IsUrl = ruleOf('IsUrl', 'should be a valid url', isUrl);
export const IsSanitizedHtml = ruleOf('IsSanitizedHtml', 'should be a sanitized html', isSanitizedHtml);
/** The same rule as `IsSanitizedHtml`, but without any allowed tags. */
export const IsPlainText = ruleOf('IsSanitizedHtml', 'should be a sanitized html', isPlainText);
export const IsTranslation = ruleOf('IsTranslation', 'should be a valid translation', isTranslation);
