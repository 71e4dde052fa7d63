import { useEffect, useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { bottomNavSelectors } from '@/base/bottom-nav-slice';
import { useAppDispatch, useAppSelector } from '@/base/hooks';
import { Logger } from '@/base/logger';
import { NavigationEvent, NavigationManager } from '@/base/navigation-manager';
import type { NestedScreen } from '@/base/navigation-path';
import { navigationRef } from '@/base/navigation-ref';
import { getLanguage } from '@/base/profile-state';
import { navTree } from '@/base/route-table';
import { testPropsWithTestIdByOS } from '@/base/test-props';
import { reasonOf } from '@/base/unknown-values';
import { BOTTOM_TAB_HEIGHT } from '@/navigation/helpers/sizes';
import { addBackHandler } from '@/platform/back-button';
import { sizeOf } from '@/platform/images';
import { RemoteImage } from '@/platform/ui/remote-image';
import { userProfileSelectors } from '@/profile/user-profile-slice';
import {
  AnnouncementScreenNames,
  dismissAnnouncement,
  featureAnnouncementRequests,
  featureAnnouncementSelectors,
} from './feature-announcements-slice';
import { type TranslatedImage, translatedImage } from './translated-image';

export const ANNOUNCEMENT_NAME = AnnouncementScreenNames.BOTTOM_NAV;

const IMAGE_KEY = 'bottom_nav_bubble';

/** Whether a screen lies above the tabs. The announcement must not cover it. */
function isAboveTabs(screen = ''): boolean {
  const page: NestedScreen | undefined = navTree[screen]?.[1];
  return page?.screen !== 'MainBottomTab';
}

interface Picture extends TranslatedImage {
  aspectRatio: number;
}

async function loadPicture(language: string): Promise<Picture | null> {
  const image = await translatedImage(IMAGE_KEY, language);
  Logger.debug(`BottomNavAnnouncementOverlay translatedImageUrl loaded urls: ${JSON.stringify(image)}`);
  if (!image) return null;
  const variants = [image.uris].flat();
  const sized = [...variants, { width: image.baseWidth, height: image.baseHeight }];
  const known = sized.find(({ width, height }) => width && height);
  const { width = 0, height = 0 } = known ?? (await sizeOf(variants[0]?.uri ?? ''));
  return { ...image, aspectRatio: width / height };
}

/** Loads the picture in the user's language. Undefined while it loads, null if it isn't available. */
function usePicture(language: string) {
  const [picture, setPicture] = useState<Picture | null>();
  useEffect(() => {
    let isCurrent = true;
    loadPicture(language)
      .catch((error: unknown) => {
        Logger.warn(`The announcement's picture could not be loaded: ${reasonOf(error)}`);
        return null;
      })
      .then((loaded) => isCurrent && setPicture(loaded));
    return () => {
      isCurrent = false;
    };
  }, [language]);
  return { picture, dropPicture: () => setPicture(null) };
}

function useIsBlocked() {
  // After a slow start, a login may be open already.
  const [isBlocked, setBlocked] = useState(
    () => navigationRef.isReady() && isAboveTabs(navigationRef.getCurrentRoute()?.name),
  );
  useEffect(
    () =>
      NavigationManager.eventEmitter.addListener(NavigationEvent.SCREEN_CHANGE, (_previous, current) =>
        setBlocked(isAboveTabs(current)),
      ),
    [],
  );
  return isBlocked;
}

let shownCount = 0;

/** Whether the announcement is in view. It can be due without being in view, for instance while its picture loads. */
export const isBottomNavAnnouncementShown = (): boolean => shownCount > 0;

interface AnnouncementProps {
  picture: Picture;
  tabBarHeight: number;
  onPress: () => void;
  onPictureError: () => void;
  onToggle?: (isShown: boolean) => void;
}

function Announcement({ picture, tabBarHeight, onPress, onPictureError, onToggle }: AnnouncementProps) {
  useEffect(() => {
    shownCount += 1;
    onToggle?.(true);
    return () => {
      shownCount -= 1;
      onToggle?.(false);
    };
  }, [onToggle]);
  useEffect(
    () =>
      addBackHandler(() => {
        onPress();
        return true;
      }),
    [onPress],
  );
  Logger.debug(`uris are ${JSON.stringify(picture.uris)}`);
  return (
    <>
      <Pressable
        accessibilityRole="button"
        accessibilityLabel="close"
        {...testPropsWithTestIdByOS('bottom-nav-feature-announcement-overlay')}
        style={[styles.area, { bottom: tabBarHeight }]}
        onPress={onPress}
      >
        <View style={styles.backdrop} />
        <RemoteImage
          source={picture.uris}
          resizeMode="contain"
          style={[styles.picture, { aspectRatio: picture.aspectRatio }]}
          onError={onPictureError}
        />
      </Pressable>
      {/* Catches every touch, so that the tab bar can't be used meanwhile. */}
      <View style={[styles.tabBarCover, { height: tabBarHeight }]} onStartShouldSetResponder={() => true} />
    </>
  );
}

interface BottomNavAnnouncementOverlayProps {
  /** Called when the announcement comes into view or disappears. */
  onToggle?: (isShown: boolean) => void;
}

/** Introduces the bottom tab bar once, with a picture that ends right above it. A press anywhere closes the picture. */
export function BottomNavAnnouncementOverlay({ onToggle }: BottomNavAnnouncementOverlayProps) {
  const dispatch = useAppDispatch();
  const shouldShow = useAppSelector(featureAnnouncementSelectors.shouldShowAnnouncementFactory)(ANNOUNCEMENT_NAME);
  const isLoginFinished = useAppSelector(userProfileSelectors.isLoginFinished);
  const isTabBarShown = useAppSelector(bottomNavSelectors.getShouldShowBottomTab);
  const { picture, dropPicture } = usePicture(useAppSelector(getLanguage));
  const isBlocked = useIsBlocked();
  const tabBarHeight = BOTTOM_TAB_HEIGHT + useSafeAreaInsets().bottom;

  // Other messages on the home page wait for this announcement, so dismiss it if it has no picture. The backend lists
  // it again at the next start.
  const isWithoutPicture = shouldShow && picture === null;
  useEffect(() => {
    if (isWithoutPicture) dispatch(dismissAnnouncement(ANNOUNCEMENT_NAME));
  }, [dispatch, isWithoutPicture]);

  if (!shouldShow || !isLoginFinished || !picture || !isTabBarShown || isBlocked) return null;

  const handlePress = () => {
    Logger.debug(`BottomNavAnnouncementOverlay setting feature announcement '${ANNOUNCEMENT_NAME}' shown`);
    dispatch(featureAnnouncementRequests.setFeatureAnnouncementShownRequest(ANNOUNCEMENT_NAME)).catch((error) =>
      Logger.warn(`The announcement could not be reported as shown: ${reasonOf(error)}`),
    );
  };
  return <Announcement {...{ picture, tabBarHeight, onToggle }} onPress={handlePress} onPictureError={dropPicture} />;
}

const styles = StyleSheet.create({
  area: { position: 'absolute', top: 0, left: 0, right: 0 },
  backdrop: { ...StyleSheet.absoluteFill, backgroundColor: '#424242E6' },
  picture: { position: 'absolute', bottom: 0, width: '100%' },
  tabBarCover: { position: 'absolute', bottom: 0, left: 0, right: 0 },
});
