import artworkNotFound from '@/assets/shared/artwork-not-found.png';
import { useAppSelector } from '@/base/hooks';
import { getTheme } from '@/base/profile-state';
import { navigateToRoute } from '@/base/root-routes';
import { ErrorPageDisplay } from '@/error-pages/error-page-display';
import { useTranslation } from '@/i18n/translate';
import { AlertsAndPermissionsKeys, EventsKeys } from '@/i18n/translation-keys';

/** Also shown by the other event pages when a deep link opens them without an event. */
export const EventNoLongerAvailablePageComponent = () => (
  <ErrorPageDisplay
    theme={useAppSelector(getTheme)}
    testID="event-no-longer-available"
    imageSource={artworkNotFound}
    imageResizeMode="center"
    title={useTranslation(AlertsAndPermissionsKeys.titleOops)}
    description={useTranslation(EventsKeys.messageEventNoLongerExist)}
    actionButton={{
      title: useTranslation(EventsKeys.buttonBackEventList),
      onPress: () => navigateToRoute('events'),
    }}
  />
);
