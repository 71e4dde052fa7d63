/*
 * Shows a form for written feedback, sends it, and closes once that has worked. The text goes to
 * the client together with the score, some profile data and the device details. Success records
 * the time in the store and leaves the page, while a failure keeps both the page and the text.
 * `onFinished` is tied to unmounting instead of a button, so the two buttons and the header's back
 * button need no calls of their own.
 */
import { AppRatingElement } from '@contracts/analytics/vocabulary';
import { CreateAppRatingFeedbackRequestApiDomain, FeedbackSubject } from '@contracts/notification/feedback';
import { useEffect, useEffectEvent, useState } from 'react';
import { Image, Keyboard, StyleSheet, View } from 'react-native';
import pencil from '@/assets/user-ratings/pencil.png';
import { ZonedDateTime } from '@/base/dates/dates';
import { useAppDispatch, useAppSelector } from '@/base/hooks';
import { Logger } from '@/base/logger';
import { getTheme } from '@/base/profile-state';
import type { ScreenNavigation } from '@/base/route-params';
import { reasonOf } from '@/base/unknown-values';
import { Button, Scrollview, Text, TextArea } from '@/design-system';
import { RefusalKeys } from '@/i18n/refusals';
import { inEnglish } from '@/i18n/translate';
import { DeviceInfoUtil } from '@/platform/device';
import { userProfileSelectors } from '@/profile/user-profile-slice';
import { RefusedTextError, submitAppRatingFeedback } from './app-rating-client';
import { getFeedbackServiceType } from './feedback-service-type';
import { logRating } from './log-rating';
import { setDidSendFeedbackAtAction } from './user-rating-slice';

interface AppRatingPageProps {
  ratingScore: number;
  /** Called when the page closes, for whatever reason. */
  onFinished: () => void;
  /** Passed by the modal that contains the page. */
  navigation?: Pick<ScreenNavigation, 'goBack' | 'isFocused'>;
}

/** Asks users who have given a bad rating what went wrong. */
export function AppRatingPage({ ratingScore, onFinished, navigation }: AppRatingPageProps) {
  const dispatch = useAppDispatch();
  const theme = useAppSelector(getTheme);
  const name = useAppSelector(userProfileSelectors.getRecordiaName);
  const ageGroup = useAppSelector(userProfileSelectors.getAgeGroup);
  const [feedbackText, setFeedbackText] = useState('');
  // Holds the refused text itself instead of a flag, so the message shows only while the input
  // equals it. After "Too <slow>" was refused, typing "Too slow" hides the message, and restoring
  // the old text brings it back. Before a refusal it is undefined, which no input equals.
  const [refusedText, setRefusedText] = useState<string>();

  // The effect must run its cleanup only on unmounting, yet call the latest `onFinished`. With the
  // callback as a dependency, each new function from the parent would trigger the cleanup while
  // the page is still open.
  const finish = useEffectEvent(onFinished);
  useEffect(() => () => finish(), []);

  const onPressDismiss = () => {
    navigation?.goBack();
    logRating(AppRatingElement.BAD_RATING_DISMISS_ACTION, ratingScore);
  };

  const onPressSubmit = async () => {
    Logger.debug('Submitting feedback');
    Keyboard.dismiss();
    // A failed submission ends in the catch block, which is why the button may drop the promise.
    try {
      await submitAppRatingFeedback(
        new CreateAppRatingFeedbackRequestApiDomain({
          subject: FeedbackSubject.APP_RATING,
          message: feedbackText,
          name,
          serviceType: getFeedbackServiceType(),
          rating: ratingScore,
          ageGroup,
          ...DeviceInfoUtil.deviceInfo,
        }),
      );
    } catch (error) {
      // The page stays open and keeps the text.
      if (error instanceof RefusedTextError) setRefusedText(feedbackText);
      Logger.info(`Error on submitAppRatingFeedback: ${reasonOf(error)}`);
      return;
    }
    // Reached only after a successful submission, since the catch block returns. A stored time
    // stands for feedback that has really been sent.
    dispatch(setDidSendFeedbackAtAction(ZonedDateTime.now()));
    // The user may have left while the request was running. Going back without this check would
    // then close some other page.
    if (navigation?.isFocused()) navigation.goBack();
    logRating(AppRatingElement.BAD_RATING_SUBMIT_FEEDBACK_BUTTON, ratingScore);
  };

  return (
    <Scrollview theme={theme} keyboardShouldPersistTaps="handled">
      <Text.H1 theme={theme} accessibilityRole="header" style={styles.title}>
        Sorry to hear that your experience wasn't great
      </Text.H1>
      <Image source={pencil} resizeMode="contain" style={styles.picture} />
      <Text.Body theme={theme} style={styles.question}>
        How can we do better? Tell us what went wrong, so we can improve.
      </Text.Body>
      <TextArea
        theme={theme}
        placeholder="Your opinion matters to us"
        accessibilityLabel="Your opinion matters to us"
        maxLength={255}
        updateValue={setFeedbackText}
        errorMsg={feedbackText === refusedText ? inEnglish(RefusalKeys.markup) : undefined}
      />
      <View style={styles.buttons}>
        <Button theme={theme} title="Dismiss" design="light" onPress={onPressDismiss} style={styles.button} />
        <Button
          theme={theme}
          title="Submit"
          disabled={feedbackText === ''}
          onPress={() => void onPressSubmit()}
          style={styles.button}
        />
      </View>
    </Scrollview>
  );
}

const styles = StyleSheet.create({
  title: { textAlign: 'center' },
  picture: { alignSelf: 'center', width: 160, height: 120, marginVertical: 24 },
  question: { marginBottom: 16 },
  buttons: { flexDirection: 'row', gap: 16 },
  button: { flex: 1 },
});
