import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { AuthLevel } from '@/auth/auth-level';
import { TEMP_SUBSCRIPTION_KEYS } from '@/auth/subscription-keys';
import { useAuthLevel } from '@/auth/use-auth-level';
import { useAppDispatch, useAppSelector } from '@/base/hooks';
import { getTheme } from '@/base/profile-state';
import type { RouteScreenProps, ScreenNavigation } from '@/base/route-params';
import { store } from '@/base/store';
import { AlertBox, BlockButton, Text, type Theme } from '@/design-system';
import { MastheadScrollview } from '@/navigation/helpers/page-masthead';
import { LoginRequiredText } from '@/shared/widgets/login-required-text';
import { retrieveRegistrationPrerequisite } from '../interest-registration-loading';
import { interestRegistrationSelectors, setNoChildren } from '../interest-registration-slice';
import { MessageAlert } from '../registration-alerts';
import { REGISTRATION_TITLE } from '../registration-steps';

const PRESS_INTERVAL_MS = 300;

/** Loads the data for the registration. Then opens the first step, or an alert if no child is eligible. */
function usePrerequisites(navigation: ScreenNavigation) {
  const dispatch = useAppDispatch();
  const [disableProceedButton, setDisableProceedButton] = useState(false);
  const [showNoEligibleChildModal, setShowNoEligibleChildModal] = useState(false);

  function goOn() {
    if (interestRegistrationSelectors.getHasEligibileChildren(store.getState())) {
      navigation.navigate('psChildSelectionPage');
    } else setShowNoEligibleChildModal(true);
  }

  async function load() {
    // This page still takes taps while the next one slides in. Another load would reset the data of that page.
    if (!navigation.isFocused()) return;
    setDisableProceedButton(true);
    await dispatch(retrieveRegistrationPrerequisite(true, goOn));
    setDisableProceedButton(false);
  }

  function closeAlert() {
    setShowNoEligibleChildModal(false);
    dispatch(setNoChildren(false));
  }
  return { disableProceedButton, load, showNoEligibleChildModal, closeAlert };
}

/** The first page of the registration of interest. */
export function StartIndicationOfInterestPage({ navigation }: RouteScreenProps<'psStartIndicationOfInterestPage'>) {
  const theme = useAppSelector(getTheme);
  const authLevel = useAuthLevel(TEMP_SUBSCRIPTION_KEYS.START_INDICATION_OF_INTEREST);
  const { disableProceedButton, load, showNoEligibleChildModal, closeAlert } = usePrerequisites(navigation);
  return (
    <>
      <MastheadScrollview theme={theme} title={REGISTRATION_TITLE}>
        <Text.H1 theme={theme} accessibilityRole="header">
          {REGISTRATION_TITLE}
        </Text.H1>
        <Explanation theme={theme} />
        <View style={[styles.buttonArea, disableProceedButton && styles.locked]}>
          <LoginRequiredText theme={theme} loginTitle={styles.login} />
          <BlockButton
            theme={theme}
            title={authLevel === AuthLevel.L2 ? 'Proceed to indicate interest' : 'Log in with Auvent'}
            debounceInterval={PRESS_INTERVAL_MS}
            onPress={load}
          />
        </View>
      </MastheadScrollview>
      <MessageAlert
        message={
          showNoEligibleChildModal ? 'You do not have a child who is eligible to indicate interest for.' : undefined
        }
        close={closeAlert}
      />
    </>
  );
}

function Explanation({ theme }: { theme: Theme }) {
  const bold = (text: string) => (
    <Text.Body theme={theme} weight="bold">
      {text}
    </Text.Body>
  );
  const item = { theme, numbered: true, bulletStyle: styles.number };
  return (
    <>
      <Text.Body theme={theme} style={styles.introduction}>
        Proceed to indicate interest for your child from your list of bookmarked centres.
      </Text.Body>
      <View style={styles.list}>
        <Text.Body {...item} index={1}>
          Indicate interest for {bold('up to 10')} centres, within {bold('1 year')} from your child’s intended enrolment
          date.
        </Text.Body>
        <Text.Body {...item} index={2}>
          The centre will contact you about the next steps (e.g. placing your child on the waitlist).
        </Text.Body>
        <Text.Body {...item} index={3}>
          Contact the centre directly if you do not receive a reply within 2 weeks of submission.
        </Text.Body>
      </View>
      <AlertBox theme={theme} type="warning">
        <Text.Body theme={theme}>
          This service submits your interest to place your child on the waitlist, it is {bold('not enrolment.')}
        </Text.Body>
      </AlertBox>
    </>
  );
}

const styles = StyleSheet.create({
  introduction: { marginTop: 16 },
  list: { gap: 16, marginVertical: 24 },
  number: { width: 20, marginLeft: 0, marginRight: 8 },
  // Keeps the button at the bottom of the page.
  buttonArea: { flexGrow: 1, justifyContent: 'flex-end', paddingTop: 32 },
  locked: { pointerEvents: 'none' },
  login: { justifyContent: 'center', marginBottom: 16 },
});
