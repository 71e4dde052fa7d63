import { Component } from 'react';
import type { ScreenNavigation } from '@/base/route-params';
import type { Unsubscribe } from '@/platform/types';

/** What the stack navigator gives every screen. `Params` is what the opener passes. */
export interface ScreenProps<Params extends object | undefined = object | undefined> {
  navigation: ScreenNavigation;
  route: { key: string; name: string; params?: Params };
}

/**
 * Base of the class screens: tells a screen when it gains and loses focus, and keeps the user on it when the route's
 * parameters hold `disableBackPress`. Derived screens with a mount or unmount step of their own call the base's too.
 */
export class ScreenComponent<P extends ScreenProps = ScreenProps, S = object> extends Component<P, S> {
  private readonly subscriptions: Unsubscribe[];

  constructor(props: P) {
    super(props);
    // Subscribed before the first drawing, so that the first showing counts as an appearance.
    this.subscriptions = [
      props.navigation.addListener('focus', () => this.componentDidAppear()),
      props.navigation.addListener('blur', () => this.componentDidDisappear()),
    ];
  }

  override componentDidMount(): void {
    const params: { disableBackPress?: boolean } | undefined = this.props.route.params;
    if (!params?.disableBackPress) {
      return;
    }
    const { navigation } = this.props;
    navigation.setOptions({ gestureEnabled: false });
    this.subscriptions.push(
      navigation.addListener('beforeRemove', (event) => {
        if (event.data.action.type === 'GO_BACK') {
          event.preventDefault();
        }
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
