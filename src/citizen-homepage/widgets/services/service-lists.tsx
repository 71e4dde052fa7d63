/*
 * Turns recent and recommended services into the same kind of cards. Both lists pass through one
 * function that needs only an id, a title, an icon and an action. They differ in their analytics
 * section and in what they do when empty: the recent list shows a message with a button to all
 * services, the recommended one draws nothing.
 */
import { GeneralContentType } from '@contracts/analytics/vocabulary';
import type { EServiceApiDomain } from '@contracts/content/content-records';
import type { QueryEServiceRecentAccessApiDomain } from '@contracts/content/recent-accesses';
import type { NavigationAction } from '@contracts/core';
import { HomepageComponents } from '@contracts/personalise/homepage-components';
import { Image, StyleSheet, View } from 'react-native';
import { withComponentTracker } from '@/analytics/with-component-tracker';
import noRecentServices from '@/assets/citizen-homepage/no-recent-services.png';
import { useAppSelector } from '@/base/hooks';
import { getTheme } from '@/base/profile-state';
import { Button, getDisableAccessibilityProps, Text } from '@/design-system';
import { RectangleKeyMomentsCard } from '@/digital-service/key-moments/rectangle-key-moments-card';
import { openServiceLanding } from './open-service-landing';
import { POPULAR, RECENT } from './recent-popular-tab';

/**
 * Wrapped once, outside the components. Wrapping during a render would create a new component type
 * each time, and React would mount all cards again.
 */
const TrackedCard = withComponentTracker()(RectangleKeyMomentsCard);

/**
 * Recommended services fit this shape as they are, while recent ones are mapped to it because
 * their id is called `uuid`.
 */
interface ListedService {
  id: string;
  title: string;
  iconImageUrl?: string;
  action?: NavigationAction;
}

interface ServiceCardsProps {
  services: readonly ListedService[];
  section: string;
  /** False in the list of the tab that isn't selected. */
  accessible: boolean;
}

/**
 * Returns a bare array, so the cards become children of whatever surrounds the list. The ids serve
 * as React keys and have to be unique within it.
 */
function ServiceCards({ services, section, accessible }: ServiceCardsProps) {
  // Goes into both sets of parameters below, for the card's own events and for the tracker. The
  // index counts from zero, so the first card has the `item_index` '0'.
  const contentType = GeneralContentType.ESERVICES;
  return services.map(({ id, title, iconImageUrl, action }, index) => (
    <TrackedCard
      key={id}
      id={id}
      title={title}
      imageUri={iconImageUrl}
      navigationAction={action}
      accessible={accessible}
      analyticsParams={{ item_id: id, item_index: String(index), content_type: contentType, section }}
      trackerConfig={{ isTracking: accessible, analyticsParams: { itemId: id, contentType, section } }}
    />
  ));
}

/**
 * Nothing is sorted here, so the newest services have to come first: of ['p', '1', '2', '3'] the
 * last one isn't shown.
 */
const RECENT_SERVICES = 3;

interface RecentServiceContentProps {
  recentAccesses?: readonly QueryEServiceRecentAccessApiDomain[];
  accessible: boolean;
}

/** The services that the user has opened most recently. */
export const RecentServiceContent = withComponentTracker()(function RecentServiceContent(
  props: RecentServiceContentProps,
) {
  // A missing list is treated like an empty one and leads to the message below.
  const { recentAccesses = [], accessible } = props;
  const theme = useAppSelector(getTheme);
  // The button gets `accessible` as well, because this view stays mounted while the other tab is
  // open.
  if (recentAccesses.length === 0) {
    return (
      <View style={styles.empty}>
        <Image {...getDisableAccessibilityProps()} source={noRecentServices} style={styles.picture} />
        <Text.Body theme={theme} style={styles.message}>
          Services you've recently used will show up here.
        </Text.Body>
        <Button
          design="secondary"
          size="small"
          title="View services"
          theme={theme}
          accessible={accessible}
          onPress={() => openServiceLanding(HomepageComponents.RECENT_POPULAR_SERVICES)}
          style={styles.button}
        />
      </View>
    );
  }
  const services = recentAccesses.slice(0, RECENT_SERVICES).map(({ uuid, title, iconImageUrl, navigationAction }) => ({
    id: uuid,
    title,
    iconImageUrl,
    action: navigationAction,
  }));
  // The same name that the parent gives to the tracker of the whole list, so cards and list can be
  // matched in the analytics.
  return <ServiceCards services={services} section={RECENT.SERVICES} accessible={accessible} />;
});

interface PopularServiceContentProps {
  /** Missing until the first answer. */
  servicesPageContent?: readonly EServiceApiDomain[];
  /**
   * Also switches the tracking of the single cards on and off.
   */
  accessible: boolean;
}

/** The services that are recommended to the user. */
export const PopularServiceContent = withComponentTracker()((props: PopularServiceContentProps) => (
  <ServiceCards services={props.servicesPageContent ?? []} section={POPULAR.SERVICES} accessible={props.accessible} />
));

const styles = StyleSheet.create({
  empty: { alignItems: 'center', paddingBottom: 16 },
  picture: { width: 120, height: 90 },
  message: { marginVertical: 12, textAlign: 'center' },
  button: { minWidth: 140 },
});
