import { GeneralContentType } from '@contracts/analytics/vocabulary';
import { ContentType } from '@contracts/content/content-enumerations';
import { withComponentTracker } from '@/analytics/with-component-tracker';
import { useAppSelector } from '@/base/hooks';
import { getTheme } from '@/base/profile-state';
import { CardPicture } from '@/content/card-picture';
import { logContentPress } from '@/content/open-content';
import { Card } from '@/design-system';
import { useTranslation } from '@/i18n/translate';
import { EventsKeys } from '@/i18n/translation-keys';
import type { EventSummaryCard } from '../../event-labels';
import { filterSelector, isSeniorSelector } from '../../events-slice';
import { openEvent } from '../../open-event';

interface CardEventProps {
  event: EventSummaryCard;
  index: number;
}

/** Seniors also get a button, which is easier to recognise than a clickable card. */
function CardEvent({ event, index }: CardEventProps) {
  const theme = useAppSelector(getTheme);
  const showButton = useAppSelector(isSeniorSelector);
  const viewDetails = useTranslation(EventsKeys.buttonViewDetail);
  const handleCardNavigation = () => {
    logContentPress({ ...event, type: ContentType.EVENT }, index);
    void openEvent(event, { getFilter: filterSelector });
  };
  return (
    <Card.Base
      theme={theme}
      clickable
      // Screen readers can't reach a button inside another button.
      accessibilityRole={showButton ? undefined : 'button'}
      testID={`card-event-${index}`}
      onPress={handleCardNavigation}
    >
      <CardPicture id={event.id} />
      <Card.Title theme={theme}>{event.title}</Card.Title>
      <Card.Detail theme={theme} type="price" title={event.priceLabel} />
      <Card.Detail theme={theme} type="date" title={event.dateLabel} secondaryTitle={event.dateTimeDesc ?? undefined} />
      <Card.Detail theme={theme} type="time" title={event.timeLabel} />
      <Card.Detail theme={theme} type="location" title={event.locationLabel} />
      {showButton && (
        <Card.Button
          theme={theme}
          title={viewDetails}
          accessibilityLabel={`${viewDetails}, ${event.title}`}
          onPress={handleCardNavigation}
        />
      )}
    </Card.Base>
  );
}

const WithTracker = withComponentTracker()(CardEvent);

export const TrackedCardEvent = (props: CardEventProps) => (
  <WithTracker
    {...props}
    trackerConfig={{
      isTracking: true,
      analyticsParams: { itemId: props.event.id, contentType: GeneralContentType.EVENTS },
    }}
  />
);
