import { useEffect, useEffectEvent, useRef, useState } from 'react';
import type { LayoutChangeEvent, NativeScrollEvent, NativeSyntheticEvent } from 'react-native';
import { windowSize } from '@/platform/device';
import { afterInteractions } from '@/platform/host';

/**
 * Renders sections one by one, up to a screen's height below the visible part. Sections load their own data when they
 * are first rendered. So the visible ones don't have to share the processor and the network with those far below.
 */
export function useGrowingPage(sections: number) {
  const [drawn, setDrawn] = useState(1);
  const view = useRef({ offset: 0, height: windowSize().height, content: 0 });

  function grow() {
    const { offset, height, content } = view.current;
    if (drawn < sections && content < offset + 2 * height) setDrawn(drawn + 1);
  }
  const growLater = useEffectEvent(grow);
  // A section without contents doesn't change the height of the page, so `onContentSizeChange` isn't called for it.
  useEffect(() => (drawn < sections ? afterInteractions(() => growLater()) : undefined), [drawn, sections]);

  // In browsers, the page's size becomes 0 while another page covers it. That must not add sections.
  const handlers = {
    onLayout: ({ nativeEvent }: LayoutChangeEvent) => {
      if (nativeEvent.layout.height === 0) return;
      view.current.height = nativeEvent.layout.height;
      grow();
    },
    onContentSizeChange: (_width: number, height: number) => {
      if (height === 0) return;
      view.current.content = height;
      grow();
    },
    onScroll: ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => {
      view.current.offset = nativeEvent.contentOffset.y;
      grow();
    },
  };
  return { drawn, handlers };
}
