import { CommonAnalyticsEvent, SelectContentType } from '@contracts/analytics/vocabulary';
import type { ContentType } from '@contracts/content/content-enumerations';
import type { AgeGroup } from '@contracts/person-data/enumerations';
import { AnalyticsLogger } from '@/base/analytics/analytics-logger';
import { typeToTag } from '@/base/analytics/content-tags';
import { toDate } from '@/base/dates/date-helpers';
import { LocalTime } from '@/base/dates/dates';
import { Logger } from '@/base/logger';
import { featureConfig } from '@/config/feature-config';
import { navigateToWebView } from '@/navigation/helpers/navigate-to-web-view';
import { type NewCalendarEvent, presentAddEventDialog } from '@/platform/calendar';
import { os } from '@/platform/device';
import { obtainPermission, PermissionType } from '@/platform/permissions';
import { OpenAppSetting } from '@/shared/device/settings';
import { openInMaps } from '@/shared/location/maps-link';
import { showUnableToAccessCalendarAlert } from '@/shared/requests/error-alerts';
import type { EventDetailPage } from '../../event-detail-selectors';
import type { EventSessionView, EventVenueView } from '../../event-venue-view';
import { screenNameDetailOf } from '../../events-analytics';
import { getAllDates } from '../../occurrence-dates';

const DAY_MS = 24 * 60 * 60 * 1000;

type Venue = EventVenueView['venue'];

/**
 * Opens what belongs to an event outside the app's own pages: the map app, the calendar and the organiser's web page.
 */
export class EvenDetailsService {
  openInDefaultMapAppHandler =
    ({ latlng, venueName }: Pick<Venue, 'latlng' | 'venueName'>) =>
    () =>
      openInMaps({ latlng, name: venueName });

  /** Returns at once, and never throws. */
  handleAddToCalendar(eventDetail: EventDetailPage, session: EventSessionView, ageGroup: AgeGroup | null): void {
    const itemId = `${screenNameDetailOf(eventDetail)}@${ageGroup}`;
    try {
      AnalyticsLogger.logEvent(CommonAnalyticsEvent.SELECT_CONTENT, {
        content_type: SelectContentType.ADD_EVENT_CAL,
        item_id: itemId,
      });
      const { title, summary, eventVenue } = eventDetail;
      const entryTitle = `${title} (${session.language})`;
      void this.addToCalendar(this.eventSessionToCalendarEventConfig(entryTitle, summary, eventVenue.venue, session));
    } catch (error) {
      Logger.error(`${error} triggered by 'Add to calendar' button, event: ${itemId}`);
    }
  }

  /** For a recurring session, returns the first occurrence since this time yesterday. */
  eventSessionToCalendarEventConfig(
    title: string,
    notes: string | undefined,
    { venueName }: Pick<Venue, 'venueName'>,
    { time, detailsUrl }: Pick<EventSessionView, 'time' | 'detailsUrl'>,
  ): NewCalendarEvent {
    const [nextDate] = getAllDates(time, new Date(Date.now() - DAY_MS));
    const startDate = nextDate ?? time.startDate;
    if (!startDate) throw new Error('The session has no date');
    const endDate = nextDate ?? time.endDate ?? startDate;
    const start = toDate(startDate, time.startTime ?? LocalTime.of(0, 1));
    const end = toDate(endDate, time.endTime ?? LocalTime.of(23, 59));
    return {
      title,
      location: venueName,
      allDay: !time.startTime || !time.endTime,
      url: detailsUrl,
      notes,
      startDate: this.formatDateToString(start),
      // A session that passes midnight ends on the next day.
      endDate: this.formatDateToString(end < start ? new Date(end.getTime() + DAY_MS) : end),
    };
  }

  /** Returns for instance "2024-05-01T01:00:00.000Z". */
  formatDateToString(instant: Date): string {
    return instant.toISOString();
  }

  /** Opens the system's calendar dialog. The app doesn't learn whether the user saves the event. */
  async addToCalendar(entry: NewCalendarEvent): Promise<void> {
    try {
      Logger.info(`addToCalendar: ${os}`);
      const { permissionGranted } = await obtainPermission(PermissionType.CALENDAR);
      if (permissionGranted) {
        await presentAddEventDialog(entry);
        Logger.info('addToCalendar: dialog presented', entry);
      } else {
        Logger.info('addToCalendar: permission not granted to add', entry);
        this.showUnableToAccessCalendarAlert(OpenAppSetting);
      }
    } catch (error) {
      Logger.error('addToCalendar failed', error);
    }
  }

  showUnableToAccessCalendarAlert(onGoToSettings: () => unknown, onCancel?: () => unknown): void {
    showUnableToAccessCalendarAlert(onGoToSettings, onCancel);
  }

  constructScreenName(prefix: string, suffix: string | number): string {
    return `${prefix}@.events.${suffix}`;
  }

  openEventExternalLinkHandler(
    title: string,
    session: Pick<EventSessionView, 'detailsUrl'> | undefined,
    venueIndex: number,
    id: string,
    type: ContentType,
  ): void {
    const detailsUrl = session?.detailsUrl;
    Logger.info(`Open url in webview ${detailsUrl}`);
    if (!detailsUrl) return;
    const screenName = featureConfig.isScreenNameRefreshEnabled
      ? `external@.<content.${typeToTag[type]}.${id}>`
      : this.constructScreenName('find-out-more', venueIndex);
    void navigateToWebView(title, detailsUrl, { canLinkOut: true, startInLoading: true, screenName });
  }
}
