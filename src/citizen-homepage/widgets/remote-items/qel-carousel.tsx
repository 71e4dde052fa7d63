import { HomepageContentType } from '@contracts/analytics/vocabulary';
import type { QELLanguage } from '@contracts/core';
import { HomepageComponents } from '@contracts/personalise/homepage-components';
import { type StyleProp, StyleSheet, useWindowDimensions, View, type ViewStyle } from 'react-native';
import { withComponentTracker } from '@/analytics/with-component-tracker';
import { carouselAAContentUrl, carouselFamiliesContentUrl } from '@/base/environment';
import { useAppSelector } from '@/base/hooks';
import { Logger } from '@/base/logger';
import { reasonOf } from '@/base/unknown-values';
import { featureConfig } from '@/config/feature-config';
import type { Theme } from '@/design-system';
import { StretchedSkeleton } from '@/explore/sections/content-loaders';
import { CustomizedCarousel } from '@/onboarding/customized-carousel';
import { LoadState } from '@/shared/loads/load-state';
import { retrieveConfigInParallel } from '@/shared/requests/remote-config-api-client';
import { TryAgainComponent, useIsFailureForced } from '@/shared/widgets/try-again-component';
import { useWidgetLoad } from '../use-widget-load';
import { remoteCards } from './remote-cards';
import { itemsIn, type RemoteHomeItem, readRemoteHomeItems } from './remote-home-item';
import { RemoteItemCard } from './remote-item-card';

/** The width of a banner, as a fraction of the window's width. */
const BANNER_WIDTH = 0.9;
const PICTURE_RATIO = 1005 / 408;

interface CarouselCardProps {
  onCardPress: () => void;
  imageUrl: string;
  theme?: Theme;
  testID?: string;
  accessibilityLabel: string;
}

export function CarouselCard({ onCardPress, ...cardProps }: CarouselCardProps) {
  const { width } = useWindowDimensions();
  return (
    <RemoteItemCard
      {...cardProps}
      onPress={onCardPress}
      imageStyle={styles.picture}
      style={{ height: (width * BANNER_WIDTH) / PICTURE_RATIO }}
    />
  );
}

const TrackedCarouselCard = withComponentTracker()(CarouselCard);

interface QELCarouselProps {
  theme?: Theme;
  activeLanguage?: QELLanguage;
  /** Seniors see other banners. */
  isSenior: boolean;
  carouselStyle?: StyleProp<ViewStyle>;
}

async function loadBanners(isSenior: boolean): Promise<readonly RemoteHomeItem[]> {
  const address = isSenior ? carouselAAContentUrl : carouselFamiliesContentUrl;
  const document = await retrieveConfigInParallel(address);
  // A public Wi-Fi may answer with its own login page.
  if (!Array.isArray(document)) throw new Error('The document is not a list');
  return readRemoteHomeItems(document);
}

const blocks = [
  { x: 20, y: 30, width: 360, height: 148 },
  { x: 170, y: 196, width: 60, height: 8 },
];

/** A carousel of banners, which operators configure. */
export const QELCarousel = withComponentTracker()(function QELCarousel(props: QELCarouselProps) {
  const { theme, activeLanguage, isSenior, carouselStyle } = props;
  const isFailureForced = useIsFailureForced();
  const isNameRefreshed = useAppSelector(() => featureConfig.isScreenNameRefreshEnabled);
  const { loadState, answer, reload } = useWidgetLoad({
    load: () => loadBanners(isSenior),
    logFailure: (error) => Logger.error(`Unable to retrieve s3 config for carousel ${reasonOf(error)}`),
  });

  if (loadState === LoadState.LOADING) return <StretchedSkeleton height={220} blocks={blocks} />;
  if (isFailureForced || loadState === LoadState.ERROR) {
    return <TryAgainComponent onRefresh={reload} containerStyle={styles.retry} />;
  }
  const banners = itemsIn(answer, activeLanguage);
  if (banners.length === 0) return <View style={styles.nothing} />;

  const cards = remoteCards(banners, activeLanguage, {
    section: HomepageComponents.CAROUSEL,
    contentType: HomepageContentType.CAROUSEL,
    screenName: isNameRefreshed ? 'chpCarousel' : 'carousel',
  });
  return (
    <View style={styles.sides}>
      <CustomizedCarousel
        data={cards.map(({ key, position, imageAltText, imageUrl, onCardPress, trackerConfig }, index) => (
          <TrackedCarouselCard
            key={key}
            onCardPress={onCardPress}
            imageUrl={imageUrl}
            theme={theme}
            testID={`loadedCarousel${index}`}
            accessibilityLabel={`${position} ${imageAltText}`}
            trackerConfig={trackerConfig}
          />
        ))}
        itemGapWidth={10}
        imageToScreenRatio={BANNER_WIDTH}
        enableSnap
        customCarouselStyle={carouselStyle}
      />
    </View>
  );
});

const styles = StyleSheet.create({
  picture: { width: '100%', aspectRatio: PICTURE_RATIO },
  retry: { margin: 20 },
  nothing: { height: 40 },
  // The carousel extends across this padding.
  sides: { paddingHorizontal: 20 },
});
