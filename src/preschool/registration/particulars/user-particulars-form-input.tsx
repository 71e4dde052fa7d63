import { CountrySettings } from '@contracts/core';
import { TextField, type Theme } from '@/design-system';
import { FormContextConsumer } from '@/forms/form-context';
import type { ContactField } from './particulars-checks';

const SAMPLE_EMAIL = 'E.G. NAME@EXAMPLE.ES';

interface UserParticularsFormInputProps {
  showPostalCodeInput: boolean;
  theme: Theme;
}

/** The applicant's contact fields. They read and update the enclosing `FormContext`. */
export const UserParticularsFormInput = ({ showPostalCodeInput, theme }: UserParticularsFormInputProps) => (
  <FormContextConsumer>
    {({ data, actions }) => {
      const field = (name: ContactField) => ({
        theme,
        testID: `${name}TextField`,
        defaultValue: data.values[name],
        errorMsg: data.errors[name],
        updateValue: actions.updateValue(name),
        validate: actions.validate(name),
      });
      return (
        <>
          {showPostalCodeInput && (
            <TextField {...field('postalCode')} label="Postal Code" maxLength={6} keyboardType="numeric" />
          )}
          <TextField
            {...field('mobileNo')}
            label="Mobile No."
            prefix={`+${CountrySettings.callingCode}`}
            maxLength={8}
            keyboardType="phone-pad"
          />
          <TextField {...field('email')} label="Email" placeholder={SAMPLE_EMAIL} autoCapitalize="characters" />
        </>
      );
    }}
  </FormContextConsumer>
);
