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
  /** Style of the view around the children, not of the scroll view's own content container. */
  contentContainerStyle?: StyleProp<ViewStyle>;
  /** Gets a handle that scrolls the page to a position, and null when the page unmounts. */
  setRef?: (scrollView: KeyboardAwareScrollViewHandle | null) => void;
  /** These callbacks get the vertical scroll offset. */
  handleScroll?: (offsetY: number) => void;
  handleScrollStart?: (offsetY: number) => void;
  handleScrollEnd?: (offsetY: number) => void;
  /** Read on the first render only. */
  theme?: Theme;
};

const offsetOf = ({ nativeEvent }: ScrollEvent) => nativeEvent.contentOffset.y;

/** The scrollable body of a page. Keeps the focused text input above the keyboard. */
export const Scrollview = memo(function Scrollview(props: ScrollviewProps) {
  const { contentContainerStyle, children, setRef, handleScroll, handleScrollStart, handleScrollEnd, ...rest } = props;
  const { theme: givenTheme, onScroll, ...scrollProps } = rest;
  const [theme] = useState(givenTheme);
  const { Background } = ThemeSelector.getThemeStyle(theme).ViewColors.Page.Primary;

  // React calls a new ref function with the view again. `attach` stays the same, even if callers pass a new `setRef`.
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
