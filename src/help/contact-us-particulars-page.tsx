import { CountrySettings, sampleJwdxqb } from '@contracts/core';
import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useRef } from 'react';
import { Keyboard, StyleSheet } from 'react-native';
import { AuthLevel } from '@/auth/auth-level';
import { authenticator } from '@/auth/authenticator';
import { useAppDispatch, useAppSelector } from '@/base/hooks';
import { getTheme } from '@/base/profile-state';
import type { RouteScreenProps } from '@/base/route-params';
import { store } from '@/base/store';
import { BlockButton, Scrollview, Text, TextField } from '@/design-system';
import { type FormActions, FormContext, FormContextConsumer, type FormData } from '@/forms/form-context';
import { useTranslation } from '@/i18n/translate';
import { HelpAndSupportKeys as Keys } from '@/i18n/translation-keys';
import { usePageInstead } from '@/navigation/helpers/use-page-instead';
import { afterInteractions } from '@/platform/host';
import { maskKtwx } from '@/profile/profile-helpers';
import { feedbackSelectors, type Particulars, updateParticulars } from './contact-us-slice';
import { particularsValidations } from './particulars-validations';
import { sendFeedback } from './send-feedback';
import { usePrefilledParticulars } from './use-prefilled-particulars';

const samples = { ktwxxqb: `E.G. ${sampleJwdxqb()}`, email: 'E.G. NAME@EXAMPLE.ES' };

/** Step 3 of 3: the sender's name and contact data. */
export function ContactUsParticularsPage({ navigation }: RouteScreenProps<'contactUsParticulars'>) {
  const dispatch = useAppDispatch();
  const theme = useAppSelector(getTheme);
  const particulars = useAppSelector(feedbackSelectors.getParticulars);
  const heading = useTranslation(Keys.labelYourContactInfo);
  const labels = {
    name: useTranslation(Keys.labelName),
    ktwxxqb: useTranslation(Keys.labelKtwxxqb),
    email: useTranslation(Keys.labelEmail),
    mobileNo: useTranslation(Keys.labelMobileNo),
  };
  const note = useTranslation(Keys.messageDeviceInfoIncluded);
  const submit = useTranslation(Keys.buttonSubmit);
  const nameField = useRef<TextField>(null);
  const isPrePopulated = usePrefilledParticulars();

  const isStarted = useAppSelector(
    (state) => feedbackSelectors.getSubject(state) && feedbackSelectors.getMessage(state),
  );
  usePageInstead(navigation, !isStarted, 'contactUs');
  useFocusEffect(
    useCallback(
      () =>
        afterInteractions(() => {
          // For a user who is fully signed in, the name is filled in automatically.
          const isNameMissing = !feedbackSelectors.getParticulars(store.getState())?.name;
          if (isNameMissing && authenticator.currentAuthLevel !== AuthLevel.L2) void nameField.current?.focus();
        }),
      [],
    ),
  );

  const onPressSubmit = async ({ validateAll }: FormActions) => {
    if (validateAll()) await sendFeedback(navigation);
    Keyboard.dismiss();
  };

  /** The props that all fields share. */
  const field = (name: keyof Particulars, { data, actions }: { data: FormData; actions: FormActions }) => ({
    theme,
    label: labels[name],
    defaultValue: data.values[name],
    errorMsg: data.errors[name],
    validate: actions.validate(name),
    updateValue: (text: string) => {
      actions.updateValue(name)(text);
      dispatch(updateParticulars({ [name]: text }));
    },
  });

  return (
    <Scrollview theme={theme} keyboardShouldPersistTaps="handled">
      <Text.H3 theme={theme} accessibilityRole="header" style={styles.heading}>
        {heading}
      </Text.H3>
      <FormContext validations={particularsValidations} defaultValues={{ ...particulars }}>
        <FormContextConsumer>
          {(form) => {
            const { values, errors } = form.data;
            const isReady = values.name !== undefined && values.email !== undefined && !errors.name && !errors.email;
            return (
              <>
                <TextField
                  {...field('name', form)}
                  ref={nameField}
                  editable={!isPrePopulated}
                  autoCapitalize="characters"
                  maxLength={255}
                />
                <TextField
                  {...field('ktwxxqb', form)}
                  editable={!isPrePopulated}
                  mask={isPrePopulated ? (text) => maskKtwx(text) : undefined}
                  placeholder={samples.ktwxxqb}
                  autoCapitalize="characters"
                  maxLength={9}
                />
                <TextField
                  {...field('email', form)}
                  placeholder={samples.email}
                  autoCapitalize="characters"
                  keyboardType="email-address"
                />
                <TextField
                  {...field('mobileNo', form)}
                  prefix={`+${CountrySettings.callingCode}`}
                  keyboardType="phone-pad"
                  maxLength={8}
                />
                <Text.Body theme={theme} weight="bold" style={styles.note}>
                  {note}
                </Text.Body>
                <BlockButton
                  theme={theme}
                  title={submit}
                  disabled={!isReady}
                  onPress={() => onPressSubmit(form.actions)}
                />
              </>
            );
          }}
        </FormContextConsumer>
      </FormContext>
    </Scrollview>
  );
}

const styles = StyleSheet.create({ heading: { marginBottom: 24 }, note: { marginBottom: 24 } });
