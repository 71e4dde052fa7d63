/** What pages that ask for a rating need. */
export { navigateToUserRatingScreens } from './navigate-to-user-rating-screens';
export { UserRatingSection } from './user-rating-section';
export { getUserRatingShouldShowToggles, shouldShowUserRatingsOnPage } from './user-rating-toggles';
