/*
 * Draws an alert that invites the user to rate the app, and leaves all consequences to its parent.
 * It has no state of its own, so it stays open until the parent passes `isVisible` as false or
 * stops rendering it.
 */
import { AppRatingElement } from '@contracts/analytics/vocabulary';
import { StyleSheet } from 'react-native';
import thankYou from '@/assets/user-ratings/thank-you.png';
import { useAppSelector } from '@/base/hooks';
import { getTheme } from '@/base/profile-state';
import { CustomAlertModal } from '@/design-system';
import { logRating } from './log-rating';

interface GoodRatingModalProps {
  ratingScore: number;
  isVisible?: boolean;
  onPressRateUs: () => void;
  /**
   * Not called after "Rate Us", so closing the alert in that case is up to `onPressRateUs`.
   */
  onDismiss: () => void;
}

/** Invites users who like the app to rate it in the store. */
export function GoodRatingModal({ ratingScore, isVisible = true, onPressRateUs, onDismiss }: GoodRatingModalProps) {
  const theme = useAppSelector(getTheme);
  // Only "Not Now" logs a dismissal. `handleClose` and the back handler call `onDismiss` directly,
  // and leave no event.
  const decline = () => {
    onDismiss();
    logRating(AppRatingElement.GOOD_RATING_DISMISS_ACTION, ratingScore);
  };
  return (
    <CustomAlertModal
      theme={theme}
      isVisible={isVisible}
      heroImage={{ source: thankYou, style: styles.picture }}
      title="Glad to hear you’re enjoying Kindora!"
      description="How about rating us on the App Store or Play Store? This helps others discover our app."
      isButtonsInOneRow
      primaryButton={{ title: 'Rate Us', onPress: onPressRateUs }}
      secondaryButton={{ title: 'Not Now', design: 'light', onPress: decline }}
      closeOptions={{ allowBackgroundClose: true, handleClose: onDismiss }}
      backHandler={onDismiss}
    />
  );
}

const styles = StyleSheet.create({ picture: { alignSelf: 'center', width: 160, height: 120, marginBottom: 16 } });
