import { CommonAnalyticsEvent, HomepageContentType } from '@contracts/analytics/vocabulary';
import { HomepageComponents } from '@contracts/personalise/homepage-components';
import MaterialIcons from '@expo/vector-icons/MaterialIcons';
import { useState } from 'react';
import { Image, StyleSheet, TouchableOpacity, View } from 'react-native';
import { withComponentTracker } from '@/analytics/with-component-tracker';
import femalePicture from '@/assets/citizen-homepage/profile-female.png';
import malePicture from '@/assets/citizen-homepage/profile-male.png';
import { AnalyticsLogger } from '@/base/analytics/analytics-logger';
import { useAppDispatch, useAppSelector } from '@/base/hooks';
import { navigateToRoute } from '@/base/root-routes';
import { Sex } from '@/codes/sex';
import { Shadow, Text, type Theme, ThemeSelector } from '@/design-system';
import { touchArea } from '@/platform/ui/touch-area';
import { isEnglish } from '@/profile/profile-helpers';
import type { UserProfile } from '@/profile/user-profile-slice';
import { dismissNoRelevantContentCardAction, homePageSelectors } from '../../home-page-slice';
import { SetupProgressBar } from './setup-progress-bar';

interface CustomizeInterestCardProps {
  theme?: Theme;
  userProfile: UserProfile;
  isNoRelevantContentCardDismissed: boolean;
  dismissNoRelevantContentCard: () => void;
}

const ALMOST_COMPLETE = 'Your profile setup is almost complete';

function openInterests(): void {
  AnalyticsLogger.logEvent(CommonAnalyticsEvent.SELECT_CONTENT, {
    content_type: HomepageContentType.CUSTOMISE_INTEREST,
    item_id: HomepageComponents.CUSTOMISE_INTEREST,
  });
  navigateToRoute('customiseInterestsPage', { title: 'Choose Your Interests' });
}

/** Asks users without any interests to choose some, until they dismiss the card. */
export function CustomizeInterestCard(props: CustomizeInterestCardProps) {
  const { theme, userProfile, isNoRelevantContentCardDismissed, dismissNoRelevantContentCard } = props;
  // In English, the card follows the profile, and its progress bar starts again. In other languages it never changes.
  const [judged, setJudged] = useState({ profile: userProfile, round: 0 });
  if (judged.profile !== userProfile && isEnglish(userProfile)) {
    setJudged({ profile: userProfile, round: judged.round + 1 });
  }
  if (isNoRelevantContentCardDismissed || judged.profile.interests.length > 0) return null;

  const { ViewColors, ComponentColors, IconColors, IconStyles } = ThemeSelector.getThemeStyle(theme);
  const { Background, Border } = ViewColors.Page.Primary;
  return (
    <View style={{ backgroundColor: Background }}>
      <Shadow position="top" theme={theme} />
      <View style={styles.row}>
        <View
          accessible
          role="progressbar"
          aria-label={ALMOST_COMPLETE}
          aria-valuetext="90percent"
          style={styles.progress}
        >
          <Text.Body theme={theme}>{ALMOST_COMPLETE}</Text.Body>
          <SetupProgressBar key={judged.round} theme={theme} />
        </View>
        <TouchableOpacity
          accessibilityRole="button"
          accessibilityLabel="Dismiss profile setup"
          {...touchArea(12)}
          onPress={() => dismissNoRelevantContentCard()}
          style={styles.close}
        >
          <MaterialIcons
            name="close"
            style={[IconStyles.AppIcons.Base, { color: ComponentColors.ModalBox.Icon_Close }]}
          />
        </TouchableOpacity>
      </View>
      <View style={[styles.separator, { backgroundColor: Border }]} />
      <TouchableOpacity accessibilityRole="button" onPress={openInterests} style={styles.row}>
        <Image source={userProfile.gender === Sex.FEMALE ? femalePicture : malePicture} style={styles.picture} />
        <Text.Body theme={theme} style={styles.invitation}>
          Get the{' '}
          <Text.Body theme={theme} weight="bold">
            best experience
          </Text.Body>{' '}
          when you{' '}
          <Text.Body theme={theme} weight="bold">
            choose your interests.
          </Text.Body>
        </Text.Body>
        <MaterialIcons name="chevron-right" style={[IconStyles.AppIcons.Base, { color: IconColors.Primary }]} />
      </TouchableOpacity>
      <Shadow position="bottom" theme={theme} />
    </View>
  );
}

/** The card with its state in the store. */
export default withComponentTracker()((props: Pick<CustomizeInterestCardProps, 'theme' | 'userProfile'>) => {
  const dispatch = useAppDispatch();
  return (
    <CustomizeInterestCard
      {...props}
      isNoRelevantContentCardDismissed={useAppSelector(homePageSelectors.isNoRelevantContentCardDismissed)}
      dismissNoRelevantContentCard={() => dispatch(dismissNoRelevantContentCardAction())}
    />
  );
});

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', paddingHorizontal: 20, paddingVertical: 16 },
  progress: { flex: 1 },
  close: { marginLeft: 16, alignSelf: 'flex-start' },
  separator: { height: 1, marginHorizontal: 20 },
  picture: { width: 40, height: 40 },
  invitation: { flex: 1, marginHorizontal: 12 },
});
