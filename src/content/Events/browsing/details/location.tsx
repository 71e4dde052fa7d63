import type { Theme } from '@/design-system';
import { translateContext } from '@/i18n/translate';
import { AlertsAndPermissionsKeys } from '@/i18n/translation-keys';
import { useMapPicture } from '@/shared/location/use-map-picture';
import { VenueOnMap } from '@/shared/location/venue-on-map';
import { showRetryAlert } from '@/shared/requests/error-alerts';
import type { EventVenueView } from '../../event-venue-view';

interface LocationProps {
  theme?: Theme;
  venue: Pick<EventVenueView['venue'], 'venueName' | 'desc' | 'latlng'>;
  onPress: () => void;
  locationLabel: string;
  viewOnMapLabel: string;
}

const offerRetry = (retry: () => void) =>
  showRetryAlert(
    {
      title: translateContext(AlertsAndPermissionsKeys.titleNoConnection),
      message: translateContext(AlertsAndPermissionsKeys.messageNoConnection),
    },
    retry,
  );

/** The event's venue with a map picture. A tap opens the device's map app. */
export function Location({ theme, venue, onPress, locationLabel, viewOnMapLabel }: LocationProps) {
  const { venueName, desc, latlng } = venue;
  return (
    <VenueOnMap
      theme={theme}
      locationLabel={locationLabel}
      venueName={venueName}
      desc={desc}
      picture={useMapPicture(latlng, offerRetry)}
      viewOnMapLabel={latlng?.lat && latlng.lng ? viewOnMapLabel : undefined}
      onPress={onPress}
    />
  );
}
