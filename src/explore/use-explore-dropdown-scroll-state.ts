import { type RefObject, useRef, useState } from 'react';
import type { LayoutChangeEvent, NativeScrollEvent, NativeSyntheticEvent, ScrollView } from 'react-native';
import { featureConfig } from '@/config/feature-config';
import { BOTTOM_TAB_HEIGHT } from '@/navigation/helpers/sizes';
import { afterInteractions } from '@/platform/host';
import { ExploreContentType } from './explore-content-type';
import { mostVisibleSection, type SectionLayouts, stacked } from './most-visible-section';
import type { DropdownEntry } from './section-dropdown';

const SCROLL_OFFSET_TO_SHOW_MASTHEAD = 49;
/** The dropdown sticks to the top of the page and covers this much of it. */
const DROPDOWN_HEIGHT = 56;

/** Decides which section the dropdown shows: the one in view, or the one that the user has chosen. */
export function useExploreDropdownScrollState({ scrollViewRef }: { scrollViewRef: RefObject<ScrollView | null> }) {
  const [visibleContentType, setVisibleContentType] = useState<ExploreContentType>(ExploreContentType.ON_THIS_PAGE);
  const [showBorderTop, setShowBorderTop] = useState(true);
  const layouts = useRef<SectionLayouts>(new Map());
  const isLocked = useRef(false);
  const setLockVisibleContentUpdate = (lock: boolean) => {
    isLocked.current = lock;
  };

  return {
    visibleContentType,
    showBorderTop,
    SCROLL_OFFSET_TO_SHOW_MASTHEAD,
    setLockVisibleContentUpdate,
    onHandleLayout({ nativeEvent }: LayoutChangeEvent, kind?: ExploreContentType) {
      // Records the sections even without the dropdown. If a flag turns it on later, browsers don't report them again.
      if (!kind) return;
      layouts.current = stacked(new Map([...layouts.current, [kind, nativeEvent.layout]]));
    },
    onHandleScroll({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) {
      if (!featureConfig.isExploreGuidesEnabled) return;
      const { contentOffset, layoutMeasurement } = nativeEvent;
      const { y } = contentOffset;
      setShowBorderTop(y <= SCROLL_OFFSET_TO_SHOW_MASTHEAD);
      if (y === 0) setVisibleContentType(ExploreContentType.ON_THIS_PAGE);
      if (y <= 0 || isLocked.current) return;
      const bottom = y + layoutMeasurement.height - BOTTOM_TAB_HEIGHT;
      const kind = mostVisibleSection(layouts.current, y + DROPDOWN_HEIGHT, bottom);
      if (kind) setVisibleContentType(kind);
    },
    onChangeValue({ key }: DropdownEntry) {
      if (!featureConfig.isExploreGuidesEnabled) return;
      // While the page scrolls to the chosen section, it passes others. They must not replace the user's choice.
      setLockVisibleContentUpdate(true);
      setVisibleContentType(key);
      const layout = layouts.current.get(key);
      if (!layout) return;
      // The list of sections has to close first.
      afterInteractions(() => scrollViewRef.current?.scrollTo({ y: layout.y - DROPDOWN_HEIGHT, animated: true }));
    },
  };
}
