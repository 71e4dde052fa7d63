/*
 * Asks for a star rating on a card, and passes the score on only when the user submits it. The
 * score lives in the card's state, which the bar both shows and changes, so a choice can be
 * corrected until then. The card doesn't hide itself: what follows a submission or a press on the
 * close button is up to the parent.
 */
import { AppRatingElement } from '@contracts/analytics/vocabulary';
import { useState } from 'react';
import { Image, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { withComponentTracker } from '@/analytics/with-component-tracker';
import banner from '@/assets/user-ratings/banner.png';
import { useAppSelector } from '@/base/hooks';
import { getTheme } from '@/base/profile-state';
import { IconButton, Text, ThemeSelector } from '@/design-system';
import { AppButton } from '@/shared/widgets/app-buttons';
import { logRating } from './log-rating';
import { RatingBar } from './rating-bar';

interface RatingCardProps {
  onSubmit: (score: number) => void;
  onDismiss: () => void;
  containerStyle?: StyleProp<ViewStyle>;
}

export const RatingCard = withComponentTracker()(({ onSubmit, onDismiss, containerStyle }: RatingCardProps) => {
  const theme = useAppSelector(getTheme);
  // 0 means that no star has been chosen, and keeps the submit button disabled.
  const [score, setScore] = useState(0);
  const { Background, Border } = ThemeSelector.getThemeStyle(theme).ComponentColors.Card.Primary;

  const submit = () => {
    // The parent may remove the card in this callback. The log still gets the right number,
    // because `score` is a constant of this render.
    onSubmit(score);
    logRating(AppRatingElement.BASE_SUBMIT_STAR_BUTTON, score);
  };
  const close = () => {
    onDismiss();
    // Passes no score even if stars are already filled, because that choice was never submitted.
    logRating(AppRatingElement.BASE_CLOSE_BUTTON);
  };

  return (
    <View style={[styles.card, { backgroundColor: Background, borderColor: Border }, containerStyle]}>
      <View style={styles.close}>
        <IconButton.Close onPress={close} accessibilityLabel="Close" />
      </View>
      <Image source={banner} resizeMode="contain" style={styles.banner} />
      <Text.H4 theme={theme} style={styles.question}>
        How was your experience using Kindora?
      </Text.H4>
      <RatingBar ratingScore={score} onSetRatingScore={setScore} />
      <AppButton
        title="Submit"
        onPress={submit}
        disabled={score === 0}
        theme={score === 0 ? 'disabled' : 'default'}
        viewStyle={styles.submit}
      />
    </View>
  );
});

const styles = StyleSheet.create({
  card: { borderWidth: 1, borderRadius: 8, padding: 20, alignItems: 'center' },
  close: { position: 'absolute', top: 8, right: 8, zIndex: 1 },
  banner: { width: '100%', height: 96 },
  question: { marginVertical: 16, textAlign: 'center' },
  submit: { alignSelf: 'stretch', marginTop: 16 },
});
