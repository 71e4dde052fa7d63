import { CommonAnalyticsEvent, GeneralContentType } from '@contracts/analytics/vocabulary';
import { Image, StyleSheet, TouchableOpacity, View } from 'react-native';
import icInbox from '@/assets/profile/ic-inbox.png';
import { AnalyticsLogger } from '@/base/analytics/analytics-logger';
import { useFlag } from '@/base/hooks';
import { navigateToRoute } from '@/base/root-routes';
import type { Theme } from '@/design-system';
import { useTranslation } from '@/i18n/translate';
import { NotificationsKeys } from '@/i18n/translation-keys';
import { BadgeIndicator } from '@/shared/widgets/nav-bar-widgets';
import { ProfileHeader } from '../profile-header';

interface ProfileSummaryHeaderProps {
  theme?: Theme;
  title: string;
  hasUnreadInbox?: boolean;
}

const { INBOX_BUTTON } = GeneralContentType;

function openInbox() {
  navigateToRoute('inboxListingPage');
  AnalyticsLogger.logEvent(CommonAnalyticsEvent.SELECT_CONTENT, { content_type: INBOX_BUTTON, item_id: INBOX_BUTTON });
}

/** The title, with a button for the inbox. The button is left out if the home page has one. */
export function ProfileSummaryHeader({ theme, title, hasUnreadInbox = false }: ProfileSummaryHeaderProps) {
  const inbox = useTranslation(NotificationsKeys.titleInbox);
  const hasInboxOnHomePage = useFlag('CHP_INBOX_TOGGLE');
  return (
    <View>
      <ProfileHeader theme={theme} title={title} withShadow />
      {!hasInboxOnHomePage && (
        <TouchableOpacity
          testID="profile-inbox-button"
          accessibilityRole="button"
          accessibilityLabel={inbox}
          onPress={openInbox}
          style={styles.inbox}
        >
          <Image source={icInbox} style={styles.icon} />
          {hasUnreadInbox && <BadgeIndicator theme={theme} style={styles.badge} />}
        </TouchableOpacity>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  // Aligns the icon with the edge of the contents and with the title. The padding enlarges the touch area.
  inbox: { position: 'absolute', top: -4, right: -8, padding: 8 },
  icon: { width: 24, height: 24 },
  badge: { width: 12, height: 12, top: 4, right: 4 },
});
