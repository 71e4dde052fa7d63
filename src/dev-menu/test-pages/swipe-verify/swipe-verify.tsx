import { Component, type ReactNode } from 'react';
import { Animated, Easing, PanResponder, StyleSheet, View } from 'react-native';
import { browserProps, browserStyle, swallowClickAfterDrag } from '@/platform/ui/browser-extras';
import { knobAt } from './knob-position';

interface SwipeVerifyProps {
  buttonWidth: number;
  /** The height of the knob and the track. */
  buttonHeight: number;
  /** The content of the knob. */
  icon: ReactNode;
  borderRadius?: number;
  /** The track's colour changes from the first to the second while the knob moves. */
  gradientBackground?: readonly [string, string];
  /** The colour of the track behind the knob. */
  successBackground: string;
  onVerified: () => void;
  /** Shown on the track, below the knob. Without children, there is no track. */
  children?: ReactNode;
  accessibilityLabel?: string;
}

interface State {
  /** True once the control has verified. Drags are ignored then, until a reset. */
  verify: boolean;
  dimensions: { width: number; height: number };
}

const RETURN_MS = 300;

/**
 * A knob on a track, which verifies once when the user releases it at the far end. With a screen reader or a keyboard,
 * the user presses the knob instead.
 */
export class SwipeVerify extends Component<SwipeVerifyProps, State> {
  override state: State = { verify: false, dimensions: { width: 0, height: 0 } };

  private readonly position = new Animated.Value(0);
  /** The knob's position, kept up to date while it slides back. */
  private current = 0;
  /** The knob's position when the drag began. */
  private start = 0;
  private onEndReached = false;

  private readonly responder = PanResponder.create({
    onStartShouldSetPanResponder: () => true,
    // Otherwise, a scrolling page would take the drag over.
    onPanResponderTerminationRequest: () => false,
    onPanResponderGrant: () => {
      this.position.stopAnimation();
      this.start = this.current;
      this.onEndReached = false;
    },
    onPanResponderMove: (_event, { dx }) => {
      if (this.state.verify) return;
      const { width } = this.state.dimensions;
      const { x, isAtEnd } = knobAt(this.start + dx, width - this.props.buttonWidth);
      this.onEndReached = isAtEnd;
      this.position.setValue(x);
    },
    onPanResponderRelease: (_event, { dx }) => {
      if (dx !== 0) swallowClickAfterDrag();
      if (this.state.verify) return;
      if (this.onEndReached) this.verify();
      else this.reset();
    },
    onPanResponderTerminate: () => {
      if (!this.state.verify) this.reset();
    },
  });

  override componentDidMount(): void {
    this.position.addListener(({ value }) => {
      this.current = value;
    });
  }

  override componentWillUnmount(): void {
    this.position.stopAnimation();
    this.position.removeAllListeners();
  }

  /** Moves the knob back to the start, from where it can verify again. */
  reset(): void {
    this.onEndReached = false;
    this.setState({ verify: false });
    Animated.timing(this.position, {
      toValue: 0,
      duration: RETURN_MS,
      easing: Easing.inOut(Easing.ease),
      // The native driver can't change the track's colour, which follows the knob.
      useNativeDriver: false,
    }).start();
  }

  private verify(): void {
    this.setState({ verify: true });
    this.props.onVerified();
  }

  private readonly press = (): void => {
    const { verify, dimensions } = this.state;
    if (verify) return;
    this.position.setValue(Math.max(0, dimensions.width - this.props.buttonWidth));
    this.verify();
  };

  private renderTrack(): ReactNode {
    const { borderRadius = 0, gradientBackground, successBackground, children } = this.props;
    const { width, height } = this.state.dimensions;
    const backgroundColor =
      gradientBackground &&
      this.position.interpolate({ inputRange: [0, Math.max(1, width)], outputRange: [...gradientBackground] });
    return (
      <Animated.View style={[styles.track, { width, height, borderRadius, backgroundColor }]}>
        <Animated.View
          style={[
            styles.fill,
            { width, height, left: -width, backgroundColor: successBackground },
            { transform: [{ translateX: this.position }] },
          ]}
        />
        {children}
      </Animated.View>
    );
  }

  private renderKnob(): ReactNode {
    const { buttonWidth, buttonHeight, icon, borderRadius = 0, accessibilityLabel } = this.props;
    return (
      <Animated.View
        {...this.responder.panHandlers}
        accessible
        accessibilityRole="button"
        accessibilityLabel={accessibilityLabel}
        accessibilityState={{ disabled: this.state.verify }}
        accessibilityActions={[{ name: 'activate' }]}
        onAccessibilityAction={this.press}
        {...browserProps({ onKeyDown: ({ key }) => key === 'Enter' && this.press() })}
        style={[
          styles.knob,
          browserStyle({ touchAction: 'pan-y', userSelect: 'none', cursor: 'grab' }),
          { width: buttonWidth, height: buttonHeight, borderRadius, transform: [{ translateX: this.position }] },
        ]}
      >
        {icon}
      </Animated.View>
    );
  }

  override render(): ReactNode {
    const { buttonHeight, children } = this.props;
    return (
      <View
        style={{ height: buttonHeight }}
        onLayout={({ nativeEvent: { layout } }) =>
          this.setState({ dimensions: { width: layout.width, height: layout.height } })
        }
      >
        {children ? this.renderTrack() : null}
        {this.state.dimensions.width > 0 && this.renderKnob()}
      </View>
    );
  }
}

const styles = StyleSheet.create({
  track: { position: 'absolute', overflow: 'hidden', justifyContent: 'center' },
  fill: { position: 'absolute', top: 0 },
  knob: { alignItems: 'center', justifyContent: 'center' },
});
