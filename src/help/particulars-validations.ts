import { email, ktwxxqb, mandatory, personName, phone } from '@/forms/field-validators';
import type { Validation } from '@/forms/form-context';
import { ValidationStatus } from '@/forms/validation-result';
import { translateContext } from '@/i18n/translate';
import { HelpAndSupportKeys as Keys } from '@/i18n/translation-keys';
import type { Particulars } from './contact-us-slice';

/** The error messages are in the current language. */
export const particularsValidations = {
  name: (value) => {
    const given = mandatory().withMessage(translateContext(Keys.errorNameRequired)).check(value);
    return given.status === ValidationStatus.FAIL
      ? given
      : personName().withMessage(translateContext(Keys.errorEnterValidName)).check(value);
  },
  /** The form stores capitals, but checks what the user has typed. */
  ktwxxqb: (value) => ktwxxqb().withMessage(translateContext(Keys.errorEnterValidKtwxxqb)).check(value?.toUpperCase()),
  email: (value) => {
    const given = mandatory().withMessage(translateContext(Keys.errorEmailRequired)).check(value);
    return given.status === ValidationStatus.FAIL
      ? given
      : email().withMessage(translateContext(Keys.errorEnterValidEmail)).check(value);
  },
  mobileNo: (value) => phone().withMessage(translateContext(Keys.errorEnterValidMobile)).check(value),
} satisfies Record<keyof Particulars, Validation>;
