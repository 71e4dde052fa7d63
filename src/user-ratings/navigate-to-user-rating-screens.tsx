/*
 * Opens the feedback form in the app's general modal, by way of the root navigation, so callers
 * need no navigation object of their own.
 */
import { rootNavigation } from '@/base/navigation-ref';
import { backButton } from '@/navigation/helpers/header-buttons';
import { AppRatingPage } from './app-rating-page';

export function navigateToUserRatingScreens(ratingScore: number, onFinished: () => void): void {
  rootNavigation().navigate('basicModalWithMasthead', {
    modalContents: <AppRatingPage ratingScore={ratingScore} onFinished={onFinished} />,
    screenName: 'appRatingModal',
    headerLeft: ({ onPress }) => backButton(onPress),
    headerTitle: '',
  });
}
