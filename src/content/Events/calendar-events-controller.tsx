import type { EventApiDomain } from '@contracts/content/content-records';
import type { ReactElement } from 'react';
import { useAppSelector } from '@/base/hooks';
import { Logger } from '@/base/logger';
import { getTheme } from '@/base/profile-state';
import { Button, Snackbar, SnackbarContent } from '@/design-system';
import { translateContext, useTranslation } from '@/i18n/translate';
import { AlertsAndPermissionsKeys, EventsKeys } from '@/i18n/translation-keys';
import { showErrorAlert } from '@/shared/requests/error-alerts';
import { generateCalendarEvent, getArrayOfDates, shouldExcludeDate, zonedDateTimeFormat } from './calendar-entries';
import { addEventsToCalendar, requestCalendarAccess } from './device-calendar';

/** Each open page can have a snackbar. The last one belongs to the page in view. */
const drawnSnackbars = new Set<Snackbar>();

function keepSnackbar(snackbar: Snackbar | null) {
  if (!snackbar) return undefined;
  drawnSnackbars.add(snackbar);
  return () => void drawnSnackbars.delete(snackbar);
}

function AddedSnackbar() {
  const theme = useAppSelector(getTheme);
  return (
    <Snackbar ref={keepSnackbar} theme={theme}>
      <SnackbarContent theme={theme} message={useTranslation(EventsKeys.labelAddedSuccessfully)} />
    </Snackbar>
  );
}

interface CalendarButtonProps {
  title: string;
  onPress: () => void;
}

function CalendarButton({ title, onPress }: CalendarButtonProps) {
  return <Button design="secondary" title={title} onPress={onPress} theme={useAppSelector(getTheme)} />;
}

const showFailure = () =>
  showErrorAlert({
    title: translateContext(AlertsAndPermissionsKeys.titleOops),
    message: translateContext(AlertsAndPermissionsKeys.messageOops),
  });

/** Adds the sessions of a venue to the device's calendar. */
export const CalendarEventsController = {
  generateCalendarEvent,
  getArrayOfDates,
  shouldExcludeDate,
  zonedDateTimeFormat,

  /** The snackbar of the page in view. */
  get snackbarRef(): Snackbar | null {
    return [...drawnSnackbars].at(-1) ?? null;
  },

  /** Render this on every page that has the calendar button. */
  displayToastbar: (): ReactElement => <AddedSnackbar />,

  /** Returns at once. Later tells the user whether it has worked. */
  addToCalendar(eventDetail: EventApiDomain, venueIndex: number): void {
    const entries = generateCalendarEvent(eventDetail, venueIndex);
    Logger.info('calendarEventItems ', entries);
    void requestCalendarAccess(async () => {
      try {
        if (await addEventsToCalendar(entries)) CalendarEventsController.snackbarRef?.show();
        else showFailure();
      } catch (error) {
        Logger.error('Events could not be saved in the calendar', error);
        showFailure();
      }
    });
  },

  /** Adds all sessions of the venue. So pass an event that contains only the wanted ones. */
  addToCalendarButton: (title: string, eventDetail: EventApiDomain, venueIndex: number): ReactElement => (
    <CalendarButton title={title} onPress={() => CalendarEventsController.addToCalendar(eventDetail, venueIndex)} />
  ),
};
