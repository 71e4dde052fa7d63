import { describe, expect, it, vi } from 'vitest';
import { addOptionsToParams, addParamsToParam, addRouteToParam } from './navigation-path';
import { navTree } from './route-table';

const reported: string[] = [];
vi.mock('@/platform/analytics-service', () => ({
  logScreenView: ({ screen_name }: { screen_name: string }) => reported.push(screen_name),
}));
const { NavigationEvent, NavigationManager } = await import('./navigation-manager');

describe('NavigationManager', () => {
  it.each([
    ['the route name without a function', undefined, 'eventDetails'],
    ['the route name for an empty answer', () => '', 'eventDetails'],
    ['one _ for each run of white space', () => ' Two  words\tmore', '_Two_words_more'],
    ['100 characters whole', () => 'a'.repeat(100), 'a'.repeat(100)],
    ['the first 100 characters, cut before white space shrinks', () => `${'a'.repeat(98)}   b`, `${'a'.repeat(98)}_`],
  ])('reports %s', (_, screenName, expected) => {
    NavigationManager.addScreen('eventDetails');
    NavigationManager.setScreenNameFn('eventDetails', screenName);
    NavigationManager.logScreenName({ name: 'eventDetails' });
    expect(reported.at(-1)).toBe(expected);
  });

  it('knows only screens that were added', () => {
    expect(NavigationManager.screens.constructor).toBeUndefined();
    expect(NavigationManager.getScreenName({ name: 'toString' })).toBe('toString');
  });

  it('calls listeners in order, and those added with `once` only once', () => {
    const calls: string[] = [];
    NavigationManager.eventEmitter.once(NavigationEvent.SCREEN_CHANGE, () => calls.push('once'));
    const remove = NavigationManager.eventEmitter.addListener(NavigationEvent.SCREEN_CHANGE, (from, to) =>
      calls.push(`${from}-${to}`),
    );
    NavigationManager.updateScreenChange('a', 'b');
    NavigationManager.updateScreenChange('b', 'c');
    remove();
    NavigationManager.updateScreenChange('c', 'd');
    expect(calls).toEqual(['once', 'a-b', 'b-c']);
  });
});

describe('the route table', () => {
  const innermost = (nested: { screen?: string; params?: object } | undefined): string | undefined =>
    nested?.params ? innermost(nested.params) : nested?.screen;

  it('leads every name to the screen of that name', () => {
    const names = Object.keys(navTree);
    expect(names).toHaveLength(142);
    for (const name of names) {
      const [root, nested] = navTree[name] ?? [];
      expect(nested ? innermost(nested) : root).toBe(name);
    }
    expect(navTree.constructor).toBeUndefined();
  });

  const resolve = (name: string, params?: object) => {
    const path = addParamsToParam(params, navTree[name] ?? ['pageNotFound']);
    addOptionsToParams({ initial: false }, path);
    return path;
  };

  it.each([
    ['eventDetails', { id: 1 }, ['CommonStack', { screen: 'eventDetails', params: { id: 1 }, initial: false }]],
    [
      'citizenHomepage',
      undefined,
      [
        'CommonStack',
        {
          screen: 'MainBottomTab',
          params: { screen: 'HomeStack', params: { screen: 'citizenHomepage', initial: false } },
        },
      ],
    ],
    ['pageNotFound', undefined, ['pageNotFound', undefined]],
    ['basicModal', { title: 'x' }, ['basicModal', { title: 'x', initial: false }]],
    [
      'MainBottomTab',
      { screen: 'ExploreStack' },
      ['CommonStack', { screen: 'MainBottomTab', params: { screen: 'ExploreStack', initial: false } }],
    ],
  ])('resolves %s and leaves the table as it is', (name, params, expected) => {
    const before = JSON.stringify(navTree);
    expect(resolve(name, params)).toEqual(expected);
    expect(JSON.stringify(navTree)).toBe(before);
  });

  it('extends a path by one level', () => {
    expect(addRouteToParam('a')).toEqual(['a']);
    expect(addRouteToParam('b', addRouteToParam('a'))).toEqual(['a', { screen: 'b' }]);
    expect(addRouteToParam('c', ['a', { screen: 'b' }])).toEqual(['a', { screen: 'b', params: { screen: 'c' } }]);
  });
});
