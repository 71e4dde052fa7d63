import { memo, useCallback, useRef, useState } from 'react';
import {
  type NativeScrollEvent,
  type NativeSyntheticEvent,
  type StyleProp,
  StyleSheet,
  View,
  type ViewStyle,
} from 'react-native';
import { os } from '@/platform/device';
import {
  KeyboardAwareScrollView,
  type KeyboardAwareScrollViewHandle,
  type KeyboardAwareScrollViewProps,
} from '@/platform/ui/keyboard-aware-scroll-view';
import { type Theme, ThemeSelector, ViewStyles } from '../theme';

type ScrollEvent = NativeSyntheticEvent<NativeScrollEvent>;

export type ScrollviewProps = Omit<KeyboardAwareScrollViewProps, 'ref' | 'contentContainerStyle'> & {
  /** For the page around the children, not for the platform's own content container. */
  contentContainerStyle?: StyleProp<ViewStyle>;
  /** Gets what scrolls the page to a position, and nothing once the page has gone. */
  setRef?: (scrollView: KeyboardAwareScrollViewHandle | null) => void;
  /** These three are told the vertical offset. */
  handleScroll?: (offsetY: number) => void;
  handleScrollStart?: (offsetY: number) => void;
  handleScrollEnd?: (offsetY: number) => void;
  /** Taken when the view is created. */
  theme?: Theme;
};

const offsetOf = ({ nativeEvent }: ScrollEvent) => nativeEvent.contentOffset.y;

/** The body of a page: scrolls, and keeps the focused text input above the keyboard. */
export const Scrollview = memo(function Scrollview(props: ScrollviewProps) {
  const { contentContainerStyle, children, setRef, handleScroll, handleScrollStart, handleScrollEnd, ...rest } = props;
  const { theme: givenTheme, onScroll, ...scrollProps } = rest;
  const [theme] = useState(givenTheme);
  const { Background } = ThemeSelector.getThemeStyle(theme).ViewColors.Page.Primary;

  // A function made anew at each drawing would else be handed nothing and the same view again each time.
  const latestSetRef = useRef(setRef);
  latestSetRef.current = setRef;
  const attach = useCallback((view: KeyboardAwareScrollViewHandle | null) => latestSetRef.current?.(view), []);

  return (
    <KeyboardAwareScrollView
      {...scrollProps}
      ref={attach}
      enableOnAndroid
      extraHeight={os === 'ios' ? 90 : 110}
      enableResetScrollToCoords={os === 'ios'}
      contentContainerStyle={styles.content}
      alwaysBounceVertical={false}
      showsVerticalScrollIndicator={false}
      scrollEventThrottle={16}
      onScroll={(event) => {
        onScroll?.(event);
        handleScroll?.(offsetOf(event));
      }}
      onScrollBeginDrag={handleScrollStart && ((event) => handleScrollStart(offsetOf(event)))}
      onScrollEndDrag={handleScrollEnd && ((event) => handleScrollEnd(offsetOf(event)))}
    >
      <View style={[styles.page, { backgroundColor: Background }, contentContainerStyle]}>{children}</View>
    </KeyboardAwareScrollView>
  );
});

const styles = StyleSheet.create({
  content: { flexGrow: 1 },
  page: { ...ViewStyles.Page, flex: 1 },
});
