import { createNavigationContainerRef, NavigationContainer, type ParamListBase } from '@react-navigation/native';
import { createStackNavigator } from '@react-navigation/stack';
import { act, render } from '@testing-library/react';
import { expect, it } from 'vitest';
import { ScreenComponent } from './screen-component';

const events: string[] = [];

class Page extends ScreenComponent {
  override componentDidMount(): void {
    super.componentDidMount();
    events.push(`${this.props.route.name} mounted`);
  }

  override componentDidAppear(): void {
    events.push(`${this.props.route.name} appeared ${this.isVisible()}`);
  }

  override componentDidDisappear(): void {
    events.push(`${this.props.route.name} disappeared`);
  }

  override render() {
    return null;
  }
}

it('tells a screen when it gains and loses the focus, and blocks going back with `disableBackPress`', async () => {
  const Stack = createStackNavigator();
  const ref = createNavigationContainerRef<ParamListBase>();
  render(
    <NavigationContainer ref={ref}>
      <Stack.Navigator screenOptions={{ animation: 'none' }}>
        <Stack.Screen name="first" component={Page} />
        <Stack.Screen name="second" component={Page} />
      </Stack.Navigator>
    </NavigationContainer>,
  );
  const eventsOf = async (step: () => void) => {
    events.length = 0;
    await act(async () => step());
    return [...events].sort();
  };
  expect(events).toEqual(['first mounted', 'first appeared true']);

  expect(await eventsOf(() => ref.navigate('second'))).toEqual([
    'first disappeared',
    'second appeared true',
    'second mounted',
  ]);
  expect(await eventsOf(() => ref.goBack())).toContain('first appeared true');

  await eventsOf(() => ref.navigate('second', { disableBackPress: true }));
  expect(await eventsOf(() => ref.goBack())).toEqual([]);
  expect(ref.getCurrentRoute()?.name).toBe('second');
  await eventsOf(() => ref.reset({ routes: [{ name: 'first' }] }));
  expect(ref.getCurrentRoute()?.name).toBe('first');
});
