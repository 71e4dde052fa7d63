/*
 * Mounts the dev menu's navigator inside a test root, starts on the design-system index and
 * follows one link per test. A row pairs the link's accessible name with a text that has to appear
 * after the click.
 */
import { NavigationContainer } from '@react-navigation/native';
import { act, fireEvent, render, screen } from '@testing-library/react';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import { Provider } from 'react-redux';
import { expect, it } from 'vitest';
import { navigationRef } from '@/base/navigation-ref';
import { store } from '@/base/store';
import { createQelNavigator, NavigatorType } from './create-qel-navigator';
import { devMenuNavigator } from './dev-menu-stack';

/**
 * With initial metrics the provider renders its children at once instead of waiting for a native
 * measurement.
 */
const metrics = {
  frame: { x: 0, y: 0, width: 390, height: 844 },
  insets: { top: 0, left: 0, right: 0, bottom: 0 },
};

it.each([
  ['Labels', 'Text components'],
  ['Hero', 'Submission successful'],
  ['Forms', 'Textarea'],
  ['Card', 'Unclickable Card'],
  ['Buttons and Selectors', 'Yes/No Selector'],
  ['Views', 'Shadow View'],
  ['General Components', 'Accordion'],
  ['Carousel and Horizontal Slider', 'Hello item 5'],
])('the link "%s" of the design-system index opens its page', async (link, text) => {
  // The given name becomes the key in `navModule`. The second call nests the dev menu's navigator,
  // so the nested `initialState` below finds its routes.
  const { navModule } = createQelNavigator({ name: 'Root', type: NavigatorType.STACK })()(devMenuNavigator);
  const Root = navModule.Root?.component as () => React.ReactNode;
  render(
    <Provider store={store}>
      <SafeAreaProvider initialMetrics={metrics}>
        <NavigationContainer
          ref={navigationRef}
          initialState={{ routes: [{ name: 'DevMenuStack', state: { routes: [{ name: 'designSystemPage' }] } }] }}
        >
          <Root />
        </NavigationContainer>
      </SafeAreaProvider>
    </Provider>,
  );
  // The async `act` lets updates that follow the click finish before the text is looked up.
  await act(async () => void fireEvent.click(screen.getByRole('link', { name: link })));
  expect(screen.getByText(text)).toBeDefined();
});
