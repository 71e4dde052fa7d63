/*
 * Confirms a finished registration of interest and offers the ways on from it: done, another
 * child, or a new search. `Page` fixes the registered child at its first render and hands it to
 * `Confirmation`, which compares it with the children in the store to decide whether the button
 * for another child appears. The buttons share one guard from `useFirstPress`, and two of them
 * shorten the navigation stack through `backToEntryPoint`. The Nestora modal lies beside the
 * scroll view and follows its own timing.
 */
import { CommonAnalyticsEvent, PreschoolContentType, UserRatingsPages } from '@contracts/analytics/vocabulary';
import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { TrackedScrollview } from '@/analytics/tracked-scrollview';
import { withPageTracker } from '@/analytics/with-page-tracker';
import { AnalyticsLogger } from '@/base/analytics/analytics-logger';
import { useAppDispatch, useAppSelector } from '@/base/hooks';
import { getTheme } from '@/base/profile-state';
import { navigateToRoute } from '@/base/root-routes';
import type { RouteScreenProps, ScreenNavigation } from '@/base/route-params';
import { BlockButton, Button, Icons, type Theme } from '@/design-system';
import { cutStack } from '@/navigation/helpers/navigation-helpers';
import { LoadingAwareCustomAlertModal } from '@/shared/widgets/loading-aware-custom-alert-modal';
import { Outcome, WhatsNext } from '@/shared/widgets/outcome';
import { UserRatingSection } from '@/user-ratings/user-rating-section';
import { retrieveRegistrationPrerequisite } from '../interest-registration-loading';
import { interestRegistrationSelectors } from '../interest-registration-slice';
import type { RegistrationChild } from '../registration-records';
import { isEligibleToIndicate } from '../registration-rules';
import { useSelectedChild } from '../registration-steps';
import { NestoraBanner, NestoraModalContent } from './nestora';
import { useNestoraModal } from './use-nestora-modal';

/** Goes back to the page that opened the preschool search. Without a search in the stack, to the centre's page. */
function backToEntryPoint(navigation: ScreenNavigation): void {
  const names = navigation.getState().routes.map(({ name }) => name);
  const disclaimer = names.lastIndexOf('psDisclaimerPage');
  // The number of routes that stay. With the stack home, psDisclaimerPage, psResultDetailsPage,
  // psSuccessfulSubmissionPage it is 1, so home remains. With home, psResultDetailsPage,
  // psSuccessfulSubmissionPage it is 1 + 1 = 2, so the details page remains, too.
  const kept = disclaimer < 0 ? names.lastIndexOf('psResultDetailsPage') + 1 : disclaimer;
  // If neither page is in the stack, `kept` is -1 + 1 = 0. The minimum of 1 then keeps the first
  // route, since a stack can't be empty.
  cutStack(navigation, (_route, index) => index < Math.max(1, kept));
}

/** Opens the search, after removing the pages of the finished registration: the user can't go back to them. */
function openSearch(navigation: ScreenNavigation): void {
  // Must come first: the cut looks for the last disclaimer page, and would otherwise take the
  // newly opened one for the old one and remove it.
  backToEntryPoint(navigation);
  navigateToRoute('psDisclaimerPage');
}

/** Ignores further taps while the action of the first one is running, or after it has opened another page. */
function useFirstPress(navigation: ScreenNavigation) {
  // A ref changes at once, while a state would wait for the next render and let a quick second tap
  // through. `Confirmation` calls this hook once, so a tap on one button blocks the others as
  // well.
  const isBusy = useRef(false);
  return (action: () => unknown) => async () => {
    // The focus check covers the time after the action has ended, when this page may still be on
    // the screen during the transition to the next one.
    if (isBusy.current || !navigation.isFocused()) return;
    isBusy.current = true;
    // `await` accepts plain values as well as promises, so the synchronous stack changes and the
    // loading for another child can use the same guard.
    await action();
    isBusy.current = false;
  };
}

/** Keeps the registered child in its own state: registering another child from here resets the one in the store. */
function Page({ navigation }: RouteScreenProps<'psSuccessfulSubmissionPage'>) {
  const child = useSelectedChild(navigation);
  // `useState` uses its argument for the first render and ignores later values of `child`. If
  // there is no child at that moment, the page stays empty.
  const [registeredChild] = useState(child);
  return registeredChild && <Confirmation navigation={navigation} registeredChild={registeredChild} />;
}

interface ConfirmationProps {
  navigation: ScreenNavigation;
  registeredChild: RegistrationChild;
}

function Confirmation({ navigation, registeredChild }: ConfirmationProps) {
  const dispatch = useAppDispatch();
  const theme = useAppSelector(getTheme);
  const { top } = useSafeAreaInsets();
  const children = useAppSelector(interestRegistrationSelectors.getOrderedChildrenList);
  const registeredCentresMap = useAppSelector(interestRegistrationSelectors.getPreviouslyRegisteredCentresMap);
  const onFirstPress = useFirstPress(navigation);
  // Compares by birth certificate number, because the child kept in the state need not be the same
  // object as its entry in the store. With no other eligible child, or an empty list, the button
  // is left out.
  const hasOtherChild = children.some(
    (child) => child.birthCertNo !== registeredChild.birthCertNo && isEligibleToIndicate(child, registeredCentresMap),
  );

  const registerOtherChild = () => {
    // `replace` puts the child selection in the place of this page, so going back from there
    // doesn't lead to the old confirmation.
    const openFirstStep = () => navigation.replace('psChildSelectionPage');
    // The result is returned so that `useFirstPress` can wait for it and keep the buttons blocked
    // during the loading.
    return dispatch(retrieveRegistrationPrerequisite(false, openFirstStep));
  };
  return (
    <>
      <TrackedScrollview theme={theme} contentContainerStyle={{ paddingTop: top + 24 }}>
        <Outcome
          theme={theme}
          picture={Icons.Transaction.Success}
          title="Thank you!"
          text="Your submission is successful."
        />
        <WhatsNext theme={theme} title="What’s next?" steps={nextSteps} style={styles.next} />
        <NestoraBanner theme={theme} />
        <UserRatingSection
          page={UserRatingsPages.preschoolInterestRegistrationSuccessfulPage}
          containerStyle={styles.rating}
        />
        <View style={styles.buttons}>
          <BlockButton theme={theme} title="Done" onPress={onFirstPress(() => backToEntryPoint(navigation))} />
          {hasOtherChild && (
            <Button
              theme={theme}
              design="secondary"
              title="Indicate interest for another child"
              onPress={onFirstPress(registerOtherChild)}
            />
          )}
          <Button
            theme={theme}
            design="secondary"
            title="Back to Preschool Search"
            onPress={onFirstPress(() => openSearch(navigation))}
          />
        </View>
      </TrackedScrollview>
      <NestoraModal theme={theme} navigation={navigation} />
    </>
  );
}

const nextSteps = [
  {
    title: 'Get updates from the centre',
    text: 'The centre will inform you about the outcome of your submission and what to do next.\n\nContact them directly if you don’t receive a reply within 2 weeks of submission.',
  },
  {
    title: 'Review your list of centres',
    text: 'Check your email for a summary list of centres you’ve indicated interest for.',
  },
];

/**
 * A component of its own, so that opening and closing the modal renders just this part again and
 * not the whole page.
 */
function NestoraModal({ theme, navigation }: { theme: Theme; navigation: ScreenNavigation }) {
  const { isVisible, close } = useNestoraModal(navigation);
  // Serves the close button and the back handler. The modal's content gets the plain `close`
  // instead, so a visit to Nestora isn't also logged as a refusal.
  const decline = () => {
    AnalyticsLogger.logEvent(CommonAnalyticsEvent.SELECT_CONTENT, {
      content_type: PreschoolContentType.QNV_MODAL,
      item_id: 'close_button',
    });
    close();
  };
  return (
    <LoadingAwareCustomAlertModal
      theme={theme}
      isVisible={isVisible}
      closeOptions={{ showCloseButton: true, handleClose: decline }}
      backHandler={decline}
    >
      <NestoraModalContent theme={theme} closeModal={close} />
    </LoadingAwareCustomAlertModal>
  );
}

export const SuccessfulSubmissionPage = withPageTracker()(Page);

const styles = StyleSheet.create({
  next: { marginBottom: 16 },
  rating: { marginTop: 24 },
  buttons: { gap: 16, marginTop: 32 },
});
