import type { Page } from 'playwright-core';
import { test } from 'vitest';
import { navTree } from '@/base/route-table';
import { atHome, linkTo, openLink, phones } from './journey';

const phone = phones();

/** Navigators, what opens only with contents of its own, and what a link can't lead away from. */
const isNoPage = /Stack$|^MainBottomTab$|^basicModal|^webViewPage$|^appStart$|^underMaintenance$/;
const pages = Object.keys(navTree).filter((name) => !isNoPage.test(name));

interface Step {
  name?: string;
  screen?: string;
  params?: Step;
  navActionTimestamp?: number;
}

interface Navigation {
  /** React Navigation's own tools hear this way of every step, also of one to a page that gives way to another at once. */
  addListener(event: '__unsafe_action__', listener: (event: { data: { action: { payload?: Step } } }) => void): void;
}

interface Fiber {
  ref?: Partial<Navigation>;
  child?: Fiber;
  sibling?: Fiber;
}

/** Notes down every page that a link opens. */
const watchLinks = (page: Page) =>
  page.evaluate(() => {
    const root = document.getElementById('root') ?? document.body;
    const key = Object.keys(root).find((name) => name.startsWith('__reactContainer')) ?? '';
    const navigationIn = (fiber?: Fiber): Partial<Navigation> | undefined =>
      fiber && (fiber.ref?.addListener ? fiber.ref : (navigationIn(fiber.child) ?? navigationIn(fiber.sibling)));
    const navigation = navigationIn(Reflect.get(root, key).stateNode.current);
    if (!navigation?.addListener) throw new Error('The navigation was not found');
    const opened = new Set<string | undefined>();
    Object.assign(window, { opened });
    navigation.addListener('__unsafe_action__', ({ data }) => {
      for (let step = data.action.payload; step; step = step.params) {
        if (step.params?.navActionTimestamp) opened.add(step.screen ?? step.name);
      }
    });
  });

/** So many pages take their time on a machine that is busy with something else. */
const LONGEST_MS = 300_000;
const half = Math.ceil(pages.length / 2);
test.each([
  { part: 'first', names: pages.slice(0, half) },
  { part: 'second', names: pages.slice(half) },
])(
  'a link opens every page without its parameters, and none breaks: the $part half',
  async ({ names }) => {
    const journey = await phone({ as: 'parent' });
    const { page } = journey;
    await atHome(page);
    await watchLinks(page);
    for (const name of names) {
      await openLink(page, await linkTo(journey, encodeURIComponent(name)));
      await page.waitForFunction((it) => Reflect.get(window, 'opened').has(it), name);
    }
  },
  LONGEST_MS,
);
