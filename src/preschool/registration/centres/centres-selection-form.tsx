import type { PreschoolLevel } from '@contracts/preschool/preschool-enumerations';
import type { CentreEligibilityApiDomain } from '@contracts/preschool/registration';
import { useMemo } from 'react';
import { StyleSheet, View } from 'react-native';
import { useAppDispatch, useAppSelector } from '@/base/hooks';
import { getTheme } from '@/base/profile-state';
import { BlockButton, BlockSelector, Text, type Theme, ThemeSelector } from '@/design-system';
import { interestRegistrationSelectors, setSelectedCentres } from '../interest-registration-slice';
import { AlertModal, MessageAlert } from '../registration-alerts';
import { PreschoolLevelDisplayMap } from '../registration-display';
import type { RegistrationChild } from '../registration-records';
import { useKeptInput } from '../registration-steps';
import { StepFrame } from '../step-frame';
import { useDraft } from '../use-draft';
import { type CentreChoice, remainingCentres, toCentreChoice, withTick } from './centre-choice';
import { CentreList, Separator } from './centre-list';
import { RegisteredCentresCount } from './registered-centres-count';

interface CentresSelectionFormProps {
  buttonLabel: string;
  /** Called after the selection has been stored. */
  buttonAction: () => void;
  isOnReviewPage: boolean;
  navigation: { navigate(page: 'psPreviousSubmissionPage' | 'psBookmarkPage' | 'psChildSelectionPage'): void };
}

/** Lets the user select the centres for the child from the bookmarked ones. */
export function CentresSelectionForm(props: CentresSelectionFormProps) {
  const child = useAppSelector(interestRegistrationSelectors.getSelectedChild);
  return (
    <StepFrame step={3} isOnReviewPage={props.isOnReviewPage}>
      {child && <CentresFor {...props} child={child} />}
    </StepFrame>
  );
}

function useCentreChoice() {
  const bookmarked = useAppSelector(interestRegistrationSelectors.getBookmarkedCentresDetails);
  const selected = useAppSelector(interestRegistrationSelectors.getSelectedCentres);
  return useDraft(useMemo(() => toCentreChoice(bookmarked, selected), [bookmarked, selected]));
}

function CentresFor(props: CentresSelectionFormProps & { child: RegistrationChild }) {
  const { child, buttonLabel, buttonAction, isOnReviewPage, navigation } = props;
  const dispatch = useAppDispatch();
  const theme = useAppSelector(getTheme);
  const registered = useAppSelector(interestRegistrationSelectors.getRegisteredCentresDetails);
  const { preschoolLevel } = useAppSelector(interestRegistrationSelectors.getEnrolmentInfo);
  const [choice, setChoice] = useCentreChoice();
  const { centres, ticked } = choice;
  const setAlert = (alert: CentreChoice['alert']) => setChoice((it) => ({ ...it, alert }));

  const storeTicked = () => dispatch(setSelectedCentres(ticked));
  useKeptInput(isOnReviewPage, storeTicked);
  const save = () => {
    storeTicked();
    buttonAction();
  };
  return (
    <>
      <CentresSelectionFormPreamble
        theme={theme}
        childName={child.name}
        preschoolLevel={preschoolLevel}
        isOnReviewPage={isOnReviewPage}
        registeredCentresDetails={registered}
        toggleAlert={() => setAlert('change child')}
      />
      {!isOnReviewPage && registered.length > 0 && (
        <View style={styles.registered}>
          <PreviousSubmissionMessage
            theme={theme}
            registeredCentresDetails={registered}
            onPress={() => navigation.navigate('psPreviousSubmissionPage')}
          />
          <Text.Body theme={theme}>
            You may select {remainingCentres(registered.length + ticked.length)} more centre(s).
          </Text.Body>
        </View>
      )}
      <Text.H4 theme={theme} style={styles.count}>{`${ticked.length} selected`}</Text.H4>
      <Separator theme={theme} />
      <View style={styles.centres}>
        <CentreList
          theme={theme}
          centreList={centres}
          selectedCentreCodes={ticked}
          handleCentreSelectionOnChange={(codes, changed) =>
            setChoice((it) => withTick(it, changed, codes.includes(changed), registered.length))
          }
        />
      </View>
      {ticked.length > 0 && (
        <BlockButton theme={theme} title={buttonLabel} onPress={save} testID="btn-next" style={styles.button} />
      )}
      <CentresAlerts alert={choice.alert} close={() => setAlert(undefined)} navigation={navigation} />
    </>
  );
}

interface PreambleProps {
  childName: string;
  preschoolLevel: PreschoolLevel | undefined;
  isOnReviewPage: boolean;
  registeredCentresDetails: readonly CentreEligibilityApiDomain[];
  /** Called by the link to choose another child. */
  toggleAlert: () => void;
  theme: Theme;
}

/** Shows the selected child, with a link to choose another one. */
export function CentresSelectionFormPreamble(props: PreambleProps) {
  const { childName, preschoolLevel, isOnReviewPage, registeredCentresDetails, toggleAlert, theme } = props;
  const { Validation } = ThemeSelector.getThemeStyle(theme).TextColors;
  return (
    <>
      {isOnReviewPage && (
        <Text.H2 theme={theme} accessibilityRole="header" style={styles.title}>
          Indicate interest for
        </Text.H2>
      )}
      <BlockSelector
        theme={theme}
        title={childName}
        secondaryTitle={preschoolLevel && PreschoolLevelDisplayMap.get(preschoolLevel)}
        selected
        accessibilityRole="text"
        onPress={() => {}}
        style={styles.child}
      />
      <Text.Hyperlink theme={theme} onPress={toggleAlert} style={[styles.link, styles.change]}>
        Change
      </Text.Hyperlink>
      {remainingCentres(registeredCentresDetails.length) === 0 && (
        <Text.Body theme={theme} style={[styles.full, { color: Validation.Error }]}>
          You have reached the maximum number of preschool centres you can indicate interest for.
        </Text.Body>
      )}
      <Text.H3 theme={theme} accessibilityRole="header" style={styles.heading}>
        Select centre(s) for your child
      </Text.H3>
    </>
  );
}

interface PreviousSubmissionMessageProps extends Pick<PreambleProps, 'registeredCentresDetails' | 'theme'> {
  onPress: () => void;
}

/** Tells at how many centres the child is registered, with a link to their list. */
export const PreviousSubmissionMessage = (props: PreviousSubmissionMessageProps) => (
  <>
    <RegisteredCentresCount theme={props.theme} count={props.registeredCentresDetails.length} />
    <Text.Hyperlink theme={props.theme} onPress={props.onPress} style={styles.link}>
      View selection
    </Text.Hyperlink>
  </>
);

interface CentresAlertsProps extends Pick<CentresSelectionFormProps, 'navigation'> {
  alert: CentreChoice['alert'];
  close: () => void;
}

function CentresAlerts({ alert, close, navigation }: CentresAlertsProps) {
  return (
    <>
      <AlertModal
        isVisible={alert === 'return to bookmarks'}
        setHidden={close}
        title="Return to bookmark list?"
        description="You will need to add more centres to your bookmark list, before indicating interest for your child."
        okButtonHandler={() => {
          close();
          navigation.navigate('psBookmarkPage');
        }}
      />
      <AlertModal
        isVisible={alert === 'change child'}
        setHidden={close}
        title="Change to another child?"
        description="The centres selected will not be saved and you will have to indicate interest again."
        okButtonHandler={() => {
          close();
          navigation.navigate('psChildSelectionPage');
        }}
      />
      <MessageAlert
        message={
          alert === 'maximum reached'
            ? 'You have selected a maximum of 10 centres to indicate interest for.'
            : undefined
        }
        close={close}
      />
    </>
  );
}

const styles = StyleSheet.create({
  title: { marginBottom: 16 },
  child: { flexGrow: 0 },
  link: { alignSelf: 'flex-start' },
  change: { alignSelf: 'flex-end', marginTop: 8 },
  full: { marginTop: 16 },
  heading: { marginTop: 24, marginBottom: 16 },
  registered: { gap: 8, marginBottom: 24 },
  count: { marginBottom: 12 },
  // Pushes the elements below to the bottom of the page.
  centres: { flexGrow: 1, marginBottom: 32 },
  button: { marginBottom: 40 },
});
