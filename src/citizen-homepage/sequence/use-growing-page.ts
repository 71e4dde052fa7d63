import { useEffect, useEffectEvent, useRef, useState } from 'react';
import type { LayoutChangeEvent, NativeScrollEvent, NativeSyntheticEvent } from 'react-native';
import { windowSize } from '@/platform/device';
import { afterInteractions } from '@/platform/host';

/**
 * Sections load their own data when they are first drawn. Those far below come when the user is a screen's height away, so
 * that the ones in view have the phone and the network to themselves.
 */
export function useGrowingPage(sections: number) {
  const [drawn, setDrawn] = useState(1);
  const view = useRef({ offset: 0, height: windowSize().height, content: 0 });

  function grow() {
    const { offset, height, content } = view.current;
    if (drawn < sections && content < offset + 2 * height) setDrawn(drawn + 1);
  }
  const growLater = useEffectEvent(grow);
  // A section without anything to show doesn't change the page's length, and so tells nobody that it was drawn.
  useEffect(() => (drawn < sections ? afterInteractions(() => growLater()) : undefined), [drawn, sections]);

  // In a browser the page loses its size while another one covers it. Nobody comes nearer to its sections then.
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
