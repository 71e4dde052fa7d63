import { Component } from 'react';
import { View } from 'react-native';

interface LinearLoadingIndicatorProps {
  animating?: boolean;
  hidesWhenStopped?: boolean;
}

const refreshMs = 20;
const step = 0.05;
const barHeight = 2;
const DARK = '#4682b4';
const LIGHT = '#87cefa';

/** A thin bar with an endless animation in two colours, for work of unknown length. */
export default class LinearLoadingIndicator extends Component<LinearLoadingIndicatorProps, { progress: number }> {
  static readonly defaultProps = { animating: true, hidesWhenStopped: true };

  override state = { progress: 0 };
  private timer: ReturnType<typeof setInterval> | undefined;

  override componentDidMount(): void {
    if (this.props.animating) this.startTick();
  }

  override componentDidUpdate({ animating }: LinearLoadingIndicatorProps): void {
    if (animating === this.props.animating) return;
    if (this.props.animating) this.startTick();
    else this.clearTick();
  }

  override componentWillUnmount(): void {
    this.clearTick();
  }

  clearTick(): void {
    clearInterval(this.timer);
  }

  startTick(): void {
    this.clearTick();
    this.timer = setInterval(this.tick, refreshMs);
  }

  readonly tick = (): void => {
    this.setState(({ progress }) => ({ progress: progress + step > 1 ? 0 : progress + step }));
  };

  override render() {
    const { animating, hidesWhenStopped } = this.props;
    const { progress } = this.state;
    if (!animating && hidesWhenStopped) return <View style={{ height: 1 }} />;
    const [left, right, swept] = progress < 0.5 ? [DARK, LIGHT, progress * 2] : [LIGHT, DARK, (progress - 0.5) * 2];
    return (
      <View style={{ height: barHeight, flexDirection: 'row' }}>
        <View style={{ flex: swept, backgroundColor: left }} />
        <View style={{ flex: 1 - swept, backgroundColor: right }} />
      </View>
    );
  }
}
