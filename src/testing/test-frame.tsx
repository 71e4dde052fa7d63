import type { ReactNode } from 'react';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import { Provider } from 'react-redux';
import { store } from '@/base/store';

const insets = { top: 0, left: 0, right: 0, bottom: 0 };

/** The providers that the app puts around everything. The DOM of the tests has no layout, so the size is fixed. */
export const TestFrame = ({ children }: { children: ReactNode }) => (
  <Provider store={store}>
    <SafeAreaProvider initialMetrics={{ frame: { x: 0, y: 0, width: 390, height: 844 }, insets }}>
      {children}
    </SafeAreaProvider>
  </Provider>
);
