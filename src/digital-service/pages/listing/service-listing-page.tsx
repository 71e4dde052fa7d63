import type { EServiceApiDomain } from '@contracts/content/content-records';
import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useRef } from 'react';
import { SectionList, StyleSheet, View } from 'react-native';
import { useAppSelector } from '@/base/hooks';
import { Logger } from '@/base/logger';
import { getTheme } from '@/base/profile-state';
import type { RouteScreenProps } from '@/base/route-params';
import { Text, type Theme, ThemeSelector, ViewStyles } from '@/design-system';
import { useNotFoundInstead } from '@/navigation/helpers/use-page-instead';
import type { ServiceListing, ServiceSection } from '../../service-listing';
import { isServiceListing, positionOf } from './listing-rules';
import { ServiceHeader } from './service-header';
import { ServiceItem } from './service-item';

declare module '@/base/route-params' {
  interface RouteParams {
    digitalServiceListingPage: {
      serviceListing: ServiceListing;
      /** The title, normally the group's name. */
      serviceCategoryName: string;
      /** The service to scroll to. */
      serviceUuid?: string;
    };
  }
}

/** Gives the list time to measure its rows. */
const SCROLL_DELAY_MS = 250;

/** Lists the services of one group. */
export function ServiceListingPage({ navigation, route }: RouteScreenProps<'digitalServiceListingPage'>) {
  const theme = useAppSelector(getTheme);
  const { serviceListing, serviceUuid } = route.params ?? {};
  useNotFoundInstead(navigation, !isServiceListing(serviceListing));
  if (!isServiceListing(serviceListing)) return null;
  // The `key` makes another group start at the top.
  return (
    <ServiceSectionList key={serviceListing.id} listing={serviceListing} serviceUuid={serviceUuid} theme={theme} />
  );
}

interface ServiceSectionListProps {
  listing: ServiceListing;
  serviceUuid?: string;
  theme?: Theme;
}

function ServiceSectionList({ listing, serviceUuid, theme }: ServiceSectionListProps) {
  const list = useRef<SectionList<EServiceApiDomain, ServiceSection>>(null);
  const { subGroups } = listing;

  useFocusEffect(
    useCallback(() => {
      const position = positionOf(listing, serviceUuid);
      if (!position) return undefined;
      const timer = setTimeout(() => list.current?.scrollToLocation({ ...position, viewPosition: 0 }), SCROLL_DELAY_MS);
      return () => clearTimeout(timer);
    }, [listing, serviceUuid]),
  );

  return (
    <SectionList
      ref={list}
      sections={subGroups}
      keyExtractor={(_, index) => String(index)}
      // Renders all rows at once: the list can't scroll to others. A group is short.
      initialNumToRender={subGroups.reduce((count, { data }) => count + data.length + 2, 0)}
      stickySectionHeadersEnabled
      onScrollToIndexFailed={() => Logger.debug('Failed to scroll')}
      ListHeaderComponent={<ServiceHeader {...listing} theme={theme} />}
      renderSectionHeader={({ section }) => <ServiceSubheader title={section.name} theme={theme} />}
      renderItem={({ item, section }) => <ServiceItem item={item} subGroupName={section.name} theme={theme} />}
      renderSectionFooter={() => <View style={styles.sectionEnd} />}
      style={{ backgroundColor: ThemeSelector.getThemeStyle(theme).ViewColors.Page.Secondary.Background }}
    />
  );
}

function ServiceSubheader({ title, theme }: { title?: string; theme?: Theme }) {
  if (!title) return null;
  const { Background, Border } = ThemeSelector.getThemeStyle(theme).ViewColors.Page.Secondary;
  return (
    <View testID="service-subheader" style={[styles.subheader, { backgroundColor: Background, borderColor: Border }]}>
      <Text.H5 theme={theme} accessibilityRole="header" style={styles.subheaderTitle}>
        {title}
      </Text.H5>
    </View>
  );
}

const styles = StyleSheet.create({
  sectionEnd: { height: 24 },
  subheader: {
    minHeight: 32,
    justifyContent: 'center',
    paddingHorizontal: ViewStyles.Page.paddingHorizontal,
    borderBottomWidth: 1,
  },
  subheaderTitle: { textTransform: 'uppercase' },
});
