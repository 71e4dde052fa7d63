import { Component } from 'react';
import type { ScreenNavigation } from '@/base/route-params';
import type { Unsubscribe } from '@/platform/types';

/** The props that the stack navigator passes to every screen. `Params` are the parameters of its route. */
export interface ScreenProps<Params extends object | undefined = object | undefined> {
  navigation: ScreenNavigation;
  route: { key: string; name: string; params?: Params };
}

/**
 * Base class of screens. Calls `componentDidAppear` and `componentDidDisappear` when the screen gains and loses the
 * focus. With the route parameter `disableBackPress`, the user can't go back. Subclasses that override
 * `componentDidMount` or `componentWillUnmount` must call the base method.
 */
export class ScreenComponent<P extends ScreenProps = ScreenProps, S = object> extends Component<P, S> {
  private readonly subscriptions: Unsubscribe[];

  constructor(props: P) {
    super(props);
    // Subscribes before the first render, so that the initial focus is counted too.
    this.subscriptions = [
      props.navigation.addListener('focus', () => this.componentDidAppear()),
      props.navigation.addListener('blur', () => this.componentDidDisappear()),
    ];
  }

  override componentDidMount(): void {
    const params: { disableBackPress?: boolean } | undefined = this.props.route.params;
    if (!params?.disableBackPress) return;
    const { navigation } = this.props;
    navigation.setOptions({ gestureEnabled: false });
    this.subscriptions.push(
      navigation.addListener('beforeRemove', (event) => {
        if (event.data.action.type === 'GO_BACK') event.preventDefault();
      }),
    );
  }

  override componentWillUnmount(): void {
    for (const unsubscribe of this.subscriptions.splice(0)) {
      unsubscribe();
    }
  }

  isVisible(): boolean {
    return this.props.navigation.isFocused();
  }

  componentDidAppear(): void {}

  componentDidDisappear(): void {}
}
