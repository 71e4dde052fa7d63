import { AppRatingContentType, AppRatingElement, type UserRatingsPages } from '@contracts/analytics/vocabulary';
import { useState } from 'react';
import { type StyleProp, View, type ViewStyle } from 'react-native';
import { ZonedDateTime } from '@/base/dates/dates';
import { useAppDispatch, useAppSelector } from '@/base/hooks';
import { Logger } from '@/base/logger';
import type { AppState } from '@/base/store';
import { featureConfig } from '@/config/feature-config';
import { openStorePage } from '@/platform/store-page';
import { useLoaded } from '@/shared/loads/use-loaded';
import { commonSnackbarRef } from '@/shared/widgets/common-snackbar';
import { GoodRatingModal } from './good-rating-modal';
import { logRating } from './log-rating';
import { navigateToUserRatingScreens } from './navigate-to-user-rating-screens';
import { RatingCard } from './rating-card';
import { setDidSendFeedbackAtAction, userRatingSelectors } from './user-rating-slice';
import { getUserRatingShouldShowToggles, shouldShowUserRatingsOnPage } from './user-rating-toggles';

export { getUserRatingShouldShowToggles, navigateToUserRatingScreens, shouldShowUserRatingsOnPage };

const GOOD_SCORE = 4;

const trackerConfig = {
  isTracking: true,
  analyticsParams: { itemId: AppRatingElement.RATING_CARD, contentType: AppRatingContentType.APP_RATING },
};

const thank = () =>
  commonSnackbarRef.current?.show({ message: 'Thank you for sharing your feedback', iconName: 'check' });

/** Feedback that is older than a date set by operators no longer counts, so the user is asked again. */
function isRatingDue(state: AppState): boolean {
  const sentAt = userRatingSelectors.didSendFeedbackAt(state);
  const isAnswered = sentAt && !sentAt.toLocalDate().isBefore(featureConfig.ignoreUserFeedbackBefore);
  return featureConfig.isUserRatingsEnabled && !isAnswered;
}

interface UserRatingSectionProps {
  /** Without a page, the card never appears. */
  page?: UserRatingsPages;
  containerStyle?: StyleProp<ViewStyle>;
  testID?: string;
}

/** Asks users to rate the app, on the pages that the configuration allows. Renders nothing on others. */
export function UserRatingSection({ page, containerStyle, testID }: UserRatingSectionProps) {
  const dispatch = useAppDispatch();
  const isDue = useAppSelector(isRatingDue);
  const toggles = useLoaded('the rating toggles', getUserRatingShouldShowToggles) || {};
  const [score, setScore] = useState(0);
  const [shown, setShown] = useState<'card' | 'good rating' | 'nothing more'>('card');
  const [isClosed, setClosed] = useState(false);

  const submit = (newScore: number) => {
    setScore(newScore);
    setShown(newScore >= GOOD_SCORE ? 'good rating' : 'nothing more');
    if (newScore < GOOD_SCORE) navigateToUserRatingScreens(newScore, thank);
  };
  const finish = () => {
    setShown('nothing more');
    thank();
  };
  const rateInStore = async () => {
    dispatch(setDidSendFeedbackAtAction(ZonedDateTime.now()));
    const opening = openStorePage();
    logRating(AppRatingElement.GOOD_RATING_RATE_US_BUTTON, score);
    await opening.catch((error: unknown) => Logger.error('Failed to open store', error));
    finish();
  };

  const isOpen = !isClosed && isDue && shouldShowUserRatingsOnPage(page, toggles);
  if (!isOpen) return null;
  return (
    <View testID={testID}>
      {shown === 'card' && (
        <RatingCard
          trackerConfig={trackerConfig}
          containerStyle={containerStyle}
          onSubmit={submit}
          onDismiss={() => setClosed(true)}
        />
      )}
      <GoodRatingModal
        ratingScore={score}
        isVisible={shown === 'good rating'}
        onPressRateUs={() => void rateInStore()}
        onDismiss={finish}
      />
    </View>
  );
}
