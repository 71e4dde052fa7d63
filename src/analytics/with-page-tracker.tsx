import { NavigationContext } from '@react-navigation/native';
import { type ComponentType, useCallback, useContext, useEffect, useState } from 'react';
import { type StyleProp, View, type ViewStyle } from 'react-native';
import { SafeAreaInsetsContext } from 'react-native-safe-area-context';
import { followAppState, onAppBackground, onAppForeground } from '@/base/app-listeners';
import { BOTTOM_TAB_HEIGHT } from '@/navigation/helpers/sizes';
import { qelAppState } from '@/platform/app-state';
import type { MeasuredView } from './measure-frame';
import { TrackerContext } from './tracker-contexts';
import { ViewabilityHelper } from './viewability-helper';

interface PageTrackerOptions {
  wrapperStyle?: StyleProp<ViewStyle>;
  /** Whether the page has a bottom tab bar. The area behind it doesn't count as visible. */
  hasBottomNav?: boolean;
}

const VIEW_LIFECYCLE = '_view-lifecycle';
const APP_STATE = '_app-state';
const RESET = 'reset';

function usePauseWhileBlurred(engine: ViewabilityHelper): void {
  const navigation = useContext(NavigationContext);
  useEffect(() => {
    if (!navigation) return;
    // A screen may be mounted while another one is in front.
    if (!navigation.isFocused()) engine.pauseTracking(VIEW_LIFECYCLE);
    const stopFocus = navigation.addListener('focus', () => engine.resumeTracking(VIEW_LIFECYCLE));
    const stopBlur = navigation.addListener('blur', () => engine.pauseTracking(VIEW_LIFECYCLE));
    return () => {
      stopFocus();
      stopBlur();
    };
  }, [engine, navigation]);
}

function usePauseWhileAppIsAway(engine: ViewabilityHelper): void {
  useEffect(() => {
    const { currentState } = qelAppState;
    if (currentState === 'background' || currentState === 'inactive') engine.pauseTracking(APP_STATE);
    return followAppState(
      onAppForeground(() => engine.resumeTracking(APP_STATE)),
      onAppBackground(() => engine.pauseTracking(APP_STATE)),
    );
  }, [engine]);
}

/** Makes a screen log the impressions of its tracked elements while it is in focus. */
export const withPageTracker =
  ({ wrapperStyle, hasBottomNav = false }: PageTrackerOptions = {}) =>
  <P extends object>(Screen: ComponentType<P>) =>
    function TrackedPage(props: P) {
      const [context] = useState(() => ({ viewabilityHelper: new ViewabilityHelper() }));
      const engine = context.viewabilityHelper;
      const safeAreaBottom = useContext(SafeAreaInsetsContext)?.bottom ?? 0;
      const bottomInset = hasBottomNav ? BOTTOM_TAB_HEIGHT + safeAreaBottom : 0;

      usePauseWhileBlurred(engine);
      usePauseWhileAppIsAway(engine);
      useEffect(() => {
        engine.resumeTracking(RESET);
        return () => engine.pauseTracking(RESET);
      }, [engine]);

      const keepPage = useCallback((page: MeasuredView | null) => engine.addPageRef(page), [engine]);
      return (
        <TrackerContext.Provider value={context}>
          <View
            ref={keepPage}
            style={[{ flex: 1 }, wrapperStyle]}
            onLayout={(event) => engine.pageOnLayout(event, bottomInset)}
          >
            <Screen {...props} />
          </View>
        </TrackerContext.Provider>
      );
    };
