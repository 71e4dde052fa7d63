import { expect, it, vi } from 'vitest';
import { defaultConfigCatKeys, updateConfigCatKeys } from '@/base/config-cat-slice';
import { NavigationEvent, NavigationManager } from '@/base/navigation-manager';
import { navigationRef } from '@/base/navigation-ref';
import { store } from '@/base/store';
import * as webView from '@/navigation/helpers/navigate-to-web-view';
import * as analyticsService from '@/platform/analytics-service';
import { segmentationManager } from '@/segmentation/segmentation-manager';
import { rememberFirstScreen, reportScreenChange } from './screen-changes';

const getCurrentRoute = vi.spyOn(navigationRef, 'getCurrentRoute');
const show = (name: string) => {
  getCurrentRoute.mockReturnValue({ key: name, name });
  reportScreenChange();
};

it('reports each change of the screen, and a basic modal every time', () => {
  const logged = vi.spyOn(analyticsService, 'logScreenView').mockImplementation(() => {});
  const changes: unknown[] = [];
  NavigationManager.eventEmitter.addListener(NavigationEvent.SCREEN_CHANGE, (...names) => changes.push(names));
  getCurrentRoute.mockReturnValue({ key: 'a', name: 'appStart' });
  rememberFirstScreen();
  for (const name of ['appStart', 'eventDetails', 'eventDetails', 'basicModal', 'basicModal']) show(name);
  expect(changes).toEqual([
    ['appStart', 'eventDetails'],
    ['eventDetails', 'basicModal'],
    ['basicModal', 'basicModal'],
  ]);
  expect(logged.mock.calls.map(([view]) => view.screen_name)).toEqual(['eventDetails', 'basicModal', 'basicModal']);
  expect(NavigationManager.previousScreen).toBe('basicModal');
});

it('opens the web page between two screens only if the flag is on', () => {
  const open = vi.spyOn(webView, 'navigateToWebView').mockReturnValue(undefined);
  const link = {
    prevScreen: 'explorePage',
    nextScreen: 'eventDetails',
    webviewTitle: '',
    webviewLink: 'https://a.example',
  };
  vi.spyOn(segmentationManager, 'segmentations', 'get').mockReturnValue({ NAV_WEBVIEW: [link] });
  show('explorePage');
  show('eventDetails');
  expect(open).not.toHaveBeenCalled();
  store.dispatch(updateConfigCatKeys({ ...defaultConfigCatKeys, NAV_WEBVIEW_TOGGLE: true }));
  show('explorePage');
  show('eventDetails');
  expect(open).toHaveBeenCalledExactlyOnceWith(null, 'https://a.example');
});
